/*
 * Names the icons of tabs, side buttons, buttons, settings and battle medallions, and pairs them
 * with drawings. Paint joins five private lists into one sequence, and the groups differ in how
 * they are passed on: two go through Apart, the options go on a sheet of their own, and Medallion
 * names the Battle sheet itself. The drawings come mainly from Motifs, so a change to a motif
 * there reaches whichever icons use it. Adding an icon means adding a line to the list whose
 * treatment it should share.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Picture;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The icons of tabs, side buttons, buttons and settings.</summary>
public sealed class SignIcons : IPainter
{
    /// <summary>
    /// Apart and OnSheet act on a whole list, so moving an entry from one list to another also
    /// changes how it is grouped.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
        [.. Tabs(), .. SideButtons().Apart(), .. Signs().Apart(), .. Options().OnSheet("Options"), .. Battle()];

    /// <summary>
    /// Hood serves the character tab and the costume icon here, and also icon_0 and the wave_hero
    /// medallion below, so a change to it shows in four places.
    /// </summary>
    private static Picture[] Tabs() =>
    [
        Icon("image_bottomtab_kingdom", Castle()),
        Icon("image_bottomtab_fairy", Fairy()),
        Icon("image_bottomtab_character", Hood()),
        Icon("image_bottomtab_dungeon", Gate()),
        Icon("image_bottomtab_shop", Stall()),
        Icon("icon_gear", Sword()),
        Icon("icon_skill", SkillStar()),
        Icon("icon_buddy", Paw()),
        Icon("icon_costume", Hood()),
        Icon("icon_treasure", Chest()),
    ];

    /// <summary>
    /// Marked shrinks the clock on the idle chest to .52, so its radius of 42 becomes about 22
    /// around (26, 26). The open and closed mail and gift icons are separate drawings and have to
    /// be kept alike by hand.
    /// </summary>
    private static Picture[] SideButtons() =>
    [
        Icon("icon_mail", Envelope()),
        Icon("icon_quest", Checklist()),
        Icon("icon_gift", Gift()),
        Icon("icon_settings", Cog()),
        Icon("icon_attendance", Calendar(Tick())),
        Icon("icon_event", Calendar(GoldStar())),
        Icon("icon_collection", Book(Teal, GoldStar())),
        Icon("icon_idle", Marked(Chest(), ClockFace())),
        Icon("icon_sleep", Crescent().At(-6, 6, .92) + Snores()),
        Icon("icon_meditation", Lotus()),
        Icon("icon_lab", Flask()),
        Icon("icon_alarm_battleacademy", Mortarboard()),
        Icon("image_button_battle_normalpass", Medal(Teal, GoldStar(Cream))),
        Icon("image_button_battle_vantorpass", Medal("#D23B6E", Crown())),
        Icon("image_mail_mail", Envelope()),
        Icon("image_mail_mail_open", OpenEnvelope()),
        Icon("image_mail_gift", Gift()),
        Icon("image_mail_gift_open", OpenGift()),
        Icon("panel_nextweek_icon", Calendar(Arrow(Lilac, 90))),
        Icon("panel_nextweek_off_icon", Calendar(Gift(Teal))),
    ];

    /// <summary>
    /// The power icon crosses a sword with its mirror image, which works because Sword is drawn
    /// aslant. The finger's density is set by a with on that one picture and leaves its neighbours
    /// alone.
    /// </summary>
    private static Picture[] Signs() =>
    [
        Icon("icon_lock", Padlock()),
        Icon("icon_lock_gold", Padlock(Gold)),
        Icon("icon_video", Clapper()),
        Icon("icon_clock", ClockFace()),
        Icon("icon_hourglass", Hourglass()),
        Icon("icon_info", Disc("#6FA8E8", Fill(Ellipse(0, -19, 7), White) + Line("M0 0V20", White, 12))),
        Icon("icon_help", Disc("#6FA8E8", Lettering(0, 0, "?", 64, White, title: true))),
        Icon("icon_check", Tick()),
        Icon("icon_plus", Plus()),
        Icon("icon_up", Arrow()),
        Icon("icon_down", Arrow("#FF7A5E", 180)),
        Icon("icon_left", Chevron(-1)),
        Icon("icon_right", Chevron(1)),
        Icon("icon_star", GoldStar()),
        Icon("icon_crown", Crown()),
        Icon("icon_power", Sword().Scaled(-1, 1) + Sword()),
        Icon("icon_auto", Cycle()),
        Icon("icon_sort", Sorting()),
        Icon("icon_sweep", Broom()),
        Icon("icon_lucky", Clover()),
        Icon("icon_merge", Merging()),
        Icon("icon_food", FoodBowl()),
        Icon("icon_blessing", WingedStar()),
        Icon("icon_chest_open", Chest(Coin().At(-20, -8, .4) + Coin().At(21, -8, .4) + Diamond("#FF6FA8").At(0, -16, .44))),
        Icon("icon_finger", PointingHand()) with { Density = 1.5 },
        Icon("icon_0", Hood()),
        Icon("icon_1", Lantern()),
    ];

    /// <summary>
    /// The stroke of the offline icon has to follow the signal to lie across it. The account key is
    /// put together lying flat, with the hole 3 off the bow's centre, and then turned by -35 as a
    /// whole.
    /// </summary>
    private static Picture[] Options() =>
    [
        Icon("icon_music", Note()),
        Icon("icon_sound", Speaker()),
        Icon("icon_vibration", Phone()),
        Icon("icon_shake", ShakingCamera()),
        Icon("icon_bell", Bell()),
        Icon("icon_language", Globe()),
        Icon("icon_copy", Copies()),
        Icon("icon_offline", Signal() + Stroke()),
        Icon("icon_terms", Page()),
        Icon("icon_privacy", Shield()),
        Icon("icon_signout", Exit()),
        Icon("icon_delete", Bin()),
        Icon("icon_person", Person()),
        Icon("icon_account", (Piece(Polygon("-4,-7 48,-7 48,22 37,22 37,7 29,7 29,18 18,18 18,7 -4,7", 3), Gold)
            + Piece(Ellipse(-26, 0, 26) - Ellipse(-29, 0, 10), Gold)).Turned(-35)),
        Icon("icon_device", Phone()),
    ];

    /// <summary>The medallions at the end of the wave track and on the boss's bar.</summary>
    private static Picture[] Battle() =>
    [
        Medallion("image_bosshp", "#D23B4E", "#8E2350", Crown().At(0, -2, .62)),
        Medallion("image_gold", "#B8602A", "#6D341A", Coin().Scaled(.72)),
        Medallion("image_jelly", "#8F6BE8", Plum, CaramelPudding().Scaled(.7)),
        Medallion("image_monsterwave", "#E08699", "#8F5DA6", Grump().Scaled(.76)),
        Medallion("wave_hero", "#4FB0C4", "#2A6E8E", Hood().At(-12, -3, .95)),
    ];

    /// <summary>
    /// Radii of 52 and 46 leave a gold rim 6 wide. The motif is clipped to the inner circle so that
    /// it can't spill over the rim: the glow of Hood's lamp, for one, would reach about x = -67 at
    /// the place and size used for wave_hero.
    /// </summary>
    private static Picture Medallion(string name, string top, string bottom, Drawing motif) => Icon(
        name, Fill(Ellipse(0, 0, 52), Trim.GoldRim)
            + Fill(Ellipse(0, 0, 46), Vertical(top, bottom)) + motif.Clipped(Ellipse(0, 0, 46)), "Battle");

    /// <summary>
    /// The dark opening comes first, and the box, starting at y = 0, covers its lower edge. The lid
    /// is drawn about its own centre so that At can lift it to (6, -27) and tilt it there; its
    /// ribbon, like the box's, is overlong and trimmed by Piece.
    /// </summary>
    private static Drawing OpenGift() => Piece(Polygon("-26,-10 26,-10 34,2 -34,2", 3), "#8E3148")
        + Piece(RoundBox(-34, 0, 68, 42, 6), Coral, Fill(RoundBox(-8, -60, 16, 120), "#FFD766"))
        + Piece(RoundBox(-38, -10, 76, 20, 7), "#F5705E", Fill(RoundBox(-9, -60, 18, 120), PaleGold)).At(6, -27, turn: 18)
        + Sparkle(-36, -20, 9);
}

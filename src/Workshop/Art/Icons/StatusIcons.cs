/*
 * Lists the icons of statuses, elements and fairy statuses under fixed names, most of them a motif
 * used whole or joined to a second one. Blows makes the pairs for multiple hits and Winged the
 * fairy versions, so a change to a shared motif such as Sword shows in several icons at once.
 * Paint passes the whole list through Apart.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Picture;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Statuses and elements. A chance bears a clover, the damage that goes with it an arrow.</summary>
public sealed class StatusIcons : IPainter
{
    public IEnumerable<Picture> Paint() => Icons().Apart();

    private static IEnumerable<Picture> Icons() =>
    [
        Icon("icon_status_attack", Sword()),
        Icon("icon_status_hp", Heart()),
        Icon("icon_status_hprecover", HealingDrop()),
        Icon("icon_status_target", Target()),
        Icon("icon_status_attackspeed", Cord("M-44 -12H-24M-38 -28H-10M-22 -42H4", "#8FE6F5", 5, 2.4) + Sword().At(5, 4, .92)),
        Icon("icon_status_fatalchance", Burst()),
        Icon("icon_status_fataldamage", Marked(Burst("#F0503F"), Arrow(PaleGold))),
        .. Blows("double", 2, "#8FDCFA"),
        .. Blows("triple", 3, "#FFD34E"),
        .. Blows("quadruple", 4, "#FF8FC0"),

        Icon("icon_attribute_physics", Fist()),
        Icon("icon_attribute_fire", Flame()),
        Icon("icon_attribute_ice", Snowflake()),
        Icon("icon_attribute_lightning", Bolt()),
        Icon("icon_attribute_darkness", Crescent("#8F6BE8") + Sparkle(20, -12, 15, "#E3D2FF") + Sparkle(38, -34, 8, "#E3D2FF")),
        Icon("icon_attribute_mystic", CrystalBall()),

        Icon("icon_fairy_status_attack", Winged(Sword())),
        Icon("icon_fairy_status_hp", Winged(Heart())),
        Icon("icon_fairy_status_critical", Winged(Burst())),
    ];

    /// <summary>
    /// Gives two icons per call: "double" yields icon_status_doublechance and
    /// icon_status_doubledamage. The number of slashes comes from hits alone, so name and hits must
    /// be kept in step by the caller.
    /// </summary>
    private static Picture[] Blows(string name, int hits, string colour) =>
    [
        Icon($"icon_status_{name}chance", Marked(Slashes(hits, colour), Clover())),
        Icon($"icon_status_{name}damage", Marked(Slashes(hits, colour), Arrow("#FF7A5E"))),
    ];

    /// <summary>
    /// The wings come first, so the motif, shrunk to .72, lies over them.
    /// </summary>
    private static Drawing Winged(Drawing motif) => Wings().At(0, -3, 1.04) + motif.At(0, 8, .72);
}

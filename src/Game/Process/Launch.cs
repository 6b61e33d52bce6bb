namespace Quorvan;

/// <summary>The one door through which a host starts the game on its stage.</summary>
public static class Launch
{
    /// <summary>What is drawn on the way into the game, in that order: for a host that can read ahead.</summary>
    public static IEnumerable<TexturePage> FirstPages =>
        PagesOf("Common", "Title", "title_lamplighter", "buddy_Ember", "monster_Bramble", "Loading");

    /// <summary>
    /// What every battle shows: for a host that can read it while the player looks at the title. Of the interface's sheets that is the
    /// one with the tabs.
    /// </summary>
    public static IEnumerable<TexturePage> BattlePages =>
        [Sprite.Parse("tab_slice_marker").Page, .. PagesOf("Battle", "Effects", "TimeBoxShelf", "drone", "hero_lamplighter")];

    /// <summary>The scenes on the way into the game, then all that opens above them: for a host that can plan it ahead.</summary>
    public static IEnumerable<string> FirstLayouts =>
    [
        "Title", "Loading", "Game", .. AssetLibrary.Current.Keys(Template.Kind).Where(key => key is ['U', 'I', ..]),
        .. HouseFilms.Films, "Story_Prologue",
    ];

    /// <summary>Why the title will never lead into the game. The host has to say so: there may be nothing to draw words with.</summary>
    public static Exception? Failure => TitleProcess.Existing?.StartUpFailure;

    /// <summary>Lets layouts name the game's classes, for hosts that build single screens.</summary>
    public static void Prepare() => AuthoredClass.Register(typeof(Launch).Assembly);

    /// <param name="language">Wins over the player's choice, for this run alone.</param>
    public static void Title(string? language = null)
    {
        Prepare();
        Localization.Locale = language ?? Localizing.Preferred;
        Scenes.Load("Title");
    }

    private static IEnumerable<TexturePage> PagesOf(params string[] atlases) =>
        atlases.SelectMany(atlas => Sprites.All.Where(sprite => sprite.Atlas == atlas)).Select(sprite => sprite.Page).Distinct();
}

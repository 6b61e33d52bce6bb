namespace Quorvan;

/// <summary>The one door through which a host starts the game on its stage.</summary>
public static class Launch
{
    /// <summary>What the first picture shows: for a host that can read it while its window opens.</summary>
    public static IEnumerable<TexturePage> TitlePages =>
        [Sprite.Parse("Common/glow").Page, .. PagesOf("Title", "title_lamplighter", "title_Wickmoth", "buddy_Ember", "monster_Bramble")];

    /// <summary>The title has loaded the save, and the player may start.</summary>
    public static bool IsReady => UserContainer.I.IsGameStarted;

    /// <summary>
    /// What the way into the battle shows, and then the battle in the player's land: for a host that can read it once the game is ready.
    /// Of the interface's sheets that is the one with the tabs.
    /// </summary>
    public static IEnumerable<TexturePage> BattlePages
    {
        get
        {
            string land = StageInfo.GetLand(UserContainer.Basic.Stage).MapPrefabName["Map_".Length..];
            return
            [
                .. PagesOf("Loading"), Sprite.Parse("tab_slice_marker").Page,
                .. PagesOf(land, "Battle", "Effects", "TimeBoxShelf", "drone", "hero_lamplighter"),
            ];
        }
    }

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

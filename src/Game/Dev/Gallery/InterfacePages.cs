namespace Quorvan;

/// <summary>The gallery's pages of controls and texts.</summary>
public sealed class InterfacePages : IGalleryChapter
{
    public IEnumerable<GalleryPage> Pages() =>
    [
        new("Controls", "Buttons, choices, fills and lists", FillControls) { Icon = Sprites.Find("button_plus") },
        new("Texts", "Styles, tags, wrapping and shrinking", "GalleryTexts") { Icon = Sprites.Find("icon_language") },
    ];

    private static void FillControls(Node room)
    {
        var page = Gallery.Create("GalleryControls", room);
        page.GetBelow<UITabGroup>()!.Select(0);
        page.GetBelow<LoopScrollCellSource>()!.SetTotalCount(10_000);

        var count = page.Find("Small/Count")!.Get<Text>()!;
        var repeats = 0;
        page.GetBelow<UILongPressButton>()!.OnUpdate = () => count.Content = $"{++repeats}";
        PrepareOverlay(room);
    }

    /// <summary>Gives the gallery the overlay and the layers that the game scene would bring, and a new player who is never saved.</summary>
    private static void PrepareOverlay(Node room)
    {
        if (UI.Existing is not null)
            return;

        var ui = Gallery.Create(nameof(UI), Scenes.Root).Get<UI>()!;
        ui.Node.Get<QuitChecker>()!.IsEnabled = false;
        Preferences.Use(new MemoryStore());
        ui.Run(UserContainer.I.CoLoad());
        ui.Run(Front.I.CoInit(Front.eScene.Title, room));
    }
}

/// <summary>A row of the gallery's recycling list.</summary>
public sealed class GalleryListRow : Component, IScrollCell
{
    [Bind] private readonly Text Label = null!;

    public void ScrollCellIndex(int index) => Label.Content = $"Row {index + 1}";
}

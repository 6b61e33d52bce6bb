/*
 * Shows either a list of cards or one page, switching between them inside a single component. Open
 * is the way in: it prepares the launch, collects the pages from the IGalleryChapter classes found
 * by reflection, and creates the gallery, or falls back to a lone layout. Show then swaps the two
 * scroll views and lets the page's Fill build its content in a fresh room. While a page is open,
 * Update keeps that room and the scroll height fitted.
 */
namespace Quorvan;

/// <summary>The developers' showroom: a list of pages, each with one kind of thing that the game is made of.</summary>
public sealed class Gallery : Component
{
    [Bind] private readonly Text Title = null!;
    [Bind] private readonly Button BackButton = null!;
    [Bind] private readonly Button LanguageButton = null!;
    [Bind] private readonly ScrollView List = null!;
    [Bind] private readonly ScrollView Page = null!;

    private GalleryPage[] pages = [];

    /// <summary>
    /// False sorts before true, so SpritePages comes last; the sort is stable and leaves the other
    /// chapters in name order.
    /// </summary>
    public static GalleryPage[] FindPages() =>
        [.. AllOf<IGalleryChapter>().OrderBy(chapter => chapter is SpritePages).SelectMany(chapter => chapter.Pages())];

    /// <summary>One instance of each of the game's classes that is a <typeparamref name="T"/>, by name.</summary>
    public static IEnumerable<T> AllOf<T>() => typeof(Gallery).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(T)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type)!);

    /// <summary>Shows the page of that name, else the layout of that key alone; for no name the list. False if there is neither.</summary>
    public static bool Open(string name)
    {
        Launch.Prepare();
        var pages = FindPages();
        var page = Array.Find(pages, page => page.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (page is null && name != "")
            return ShowAlone(name);

        // The pages must be assigned before Show, which builds the cards from them when the list
        // is first shown.
        var gallery = Create(nameof(Gallery), Scenes.Root).Get<Gallery>()!;
        gallery.pages = pages;
        gallery.Show(page);
        return true;
    }

    /// <summary>Builds a layout inside the call, as pages do with their cells.</summary>
    public static Node Create(string layout, Node parent) =>
        (Assets.FindTemplate(layout) ?? throw new FileNotFoundException($"There is no layout '{layout}'.")).Create(parent);

    protected override void OnCreated()
    {
        BackButton.Clicked += () => Show(null);
        // From the first locale this goes to the second, from any other back to the first.
        LanguageButton.Clicked += () => Localization.Locale = Localization.Locales.First(locale => locale != Localization.Locale);
    }

    protected override void Update()
    {
        if (Input.IsBackPressed)
            Show(null);
        if (Page.IsActive)
            FitPage();
    }

    private static bool ShowAlone(string key)
    {
        // A missing layout and one that has Settings are both refused.
        if (Assets.FindTemplate(key) is not { Settings: null } layout)
            return false;

        var backdrop = Create("GalleryBackdrop", Scenes.Root);
        layout.Create(layout.NeedsCanvas ? backdrop.Find("Canvas")! : Scenes.Root).SetActive(true);
        return true;
    }

    private void Show(GalleryPage? page)
    {
        Title.Content = page?.Name ?? nameof(Gallery);
        BackButton.SetActive(page is not null);
        List.SetActive(page is null);
        Page.SetActive(page is not null);
        // The old page is released on each switch, while the cards in the list are built once and
        // kept.
        Page.Content.ReleaseChildren();
        Page.Offset = 0;

        if (page is not null)
        {
            var room = Create("GalleryRoom", Page.Content);
            room.Size = Page.Node.Size;
            page.Fill(room);
        }
        else if (List.Content.Children.Count == 0)
        {
            Array.ForEach(pages, AddCard);
        }
    }

    private void AddCard(GalleryPage page)
    {
        var card = Create("GalleryCard", List.Content);
        card.Name = page.Name;
        card.Find("Name")!.Get<Text>()!.Content = page.Name;
        card.Find("Summary")!.Get<Text>()!.Content = page.Summary;
        card.Find("Icon")!.Get<Image>()!.Sprite = page.Icon ?? Sprites.Find("app_icon");
        card.Get<Button>()!.Clicked += () => Show(page);
    }

    private void FitPage()
    {
        // Relies on Show having put the room in as the only child whenever Page is active.
        var room = Page.Content.Children[0];
        room.Size = Page.Node.Size;
        // Y grows upwards, so the lowest child has the smallest Y. Starting from the room's own
        // edge keeps the content at least as high as the room: for a room from -1500 to 0, a child
        // reaching down to -2000 makes it 2000 high, and children within the room leave it at
        // 1500.
        float bottom = room.Rect.Min.Y;
        for (int i = 0; i < room.Children.Count; i++)
            bottom = Math.Min(bottom, room.Children[i].RectIn(room).Min.Y);
        Page.Content.Size = room.Size with { Y = room.Rect.Max.Y - bottom };
    }
}

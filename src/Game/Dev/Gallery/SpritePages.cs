namespace Quorvan;

/// <summary>The gallery's pages of pictures: how they can be painted, then the atlases, those of all lands together on one page.</summary>
public sealed class SpritePages : IGalleryChapter
{
    /// <summary>Small pictures are enlarged no further, so that a page shows how large things are.</summary>
    private const float MostEnlargement = 1.6f;

    public IEnumerable<GalleryPage> Pages() =>
    [
        new("Paints", "The ways to draw one picture", "GalleryPaints") { Icon = Sprites.Find("app_icon") },
        .. Sprites.All.Where(sprite => !IsOfFigure(sprite)).GroupBy(FamilyOf)
            .OrderBy(family => family.Key != "Main").ThenByDescending(family => family.Count()).Select(PageOf),
    ];

    /// <summary>Figures have pages of their own, on which their parts are put together.</summary>
    private static bool IsOfFigure(Sprite sprite) => AssetLibrary.Current.Has(SkeletonData.Kind, sprite.Atlas + SkeletonData.KeyEnding);

    /// <summary>Icons that a player must tell apart get a page to be compared on.</summary>
    private static string FamilyOf(Sprite sprite) => sprite.Name.Split('_') switch
    {
        ["icon", "skill", _] => "Skill icon",
        ["icon", "passive", _] => "Passive",
        ["icon", "treasure", _] => "Treasure",
        _ => Assets.Exists($"Map_{sprite.Atlas}") ? "Land" : sprite.Atlas,
    };

    private static GalleryPage PageOf(IGrouping<string, Sprite> family) =>
        new($"{family.Key} art", family.Count() == 1 ? "One picture" : $"{family.Count():N0} pictures", page => Fill(page, family))
        {
            Icon = family.FirstOrDefault(sprite => sprite.Name.StartsWith("icon_", StringComparison.Ordinal))
                ?? family.MaxBy(sprite => Math.Min(sprite.Size.X, sprite.Size.Y)),
        };

    private static void Fill(Node page, IEnumerable<Sprite> sprites)
    {
        var atlases = Gallery.Create("GalleryAtlases", page);
        foreach (var atlas in sprites.GroupBy(sprite => sprite.Atlas))
        {
            var grid = Gallery.Create("GalleryAtlas", atlases);
            grid.Find("Name")!.Get<Text>()!.Content = atlas.Key;
            foreach (var sprite in atlas.OrderBy(sprite => sprite.Name, StringComparer.Ordinal))
                Show(sprite, Gallery.Create("GallerySprite", grid));
        }
    }

    private static void Show(Sprite sprite, Node cell)
    {
        cell.Find("Name")!.Get<Text>()!.Content = sprite.Name;

        var picture = cell.Find("Picture")!;
        var fit = picture.Size / sprite.Size;
        picture.Get<Image>()!.Sprite = sprite;
        picture.Size = sprite.Size;
        picture.Scale = new Vector2(Math.Min(MostEnlargement, Math.Min(fit.X, fit.Y)));
    }
}

namespace Quorvan;

/// <summary>The gallery's pages of pictures: how they can be painted, then one for each atlas.</summary>
public sealed class SpritePages : IGalleryChapter
{
    /// <summary>Small pictures are enlarged no further, so that a page shows how large things are.</summary>
    private const float MostEnlargement = 1.6f;

    public IEnumerable<GalleryPage> Pages() =>
    [
        new("Paints", "The ways to draw one picture", "GalleryPaints") { Icon = Sprites.Find("app_icon") },
        .. Sprites.All.GroupBy(sprite => sprite.Atlas).OrderByDescending(atlas => atlas.Count()).Select(PageOf),
    ];

    private static GalleryPage PageOf(IGrouping<string, Sprite> atlas) =>
        new(atlas.Key, atlas.Count() == 1 ? "An atlas of one picture" : $"An atlas of {atlas.Count()} pictures", page => Fill(page, atlas))
        {
            Icon = atlas.MaxBy(sprite => sprite.Border == default ? Math.Min(sprite.Size.X, sprite.Size.Y) : 0),
        };

    private static void Fill(Node page, IEnumerable<Sprite> sprites)
    {
        var grid = Gallery.Create("GallerySprites", page);
        foreach (var sprite in sprites.OrderBy(sprite => sprite.Name, StringComparer.Ordinal))
        {
            var cell = Gallery.Create("GallerySprite", grid);
            cell.Find("Name")!.Get<Text>()!.Content = sprite.Name;

            var picture = cell.Find("Picture")!;
            var fit = picture.Size / sprite.Size;
            picture.Get<Image>()!.Sprite = sprite;
            (picture.Size, picture.Scale) = (sprite.Size, new Vector2(Math.Min(MostEnlargement, Math.Min(fit.X, fit.Y))));
        }
    }
}

/*
 * Groups the keys of all skeletons into families by their prefix and makes one gallery page of
 * each. Opening a page parses its skeletons and adds a cell for each skin shown. A tap empties the
 * grid and refills it with one cell per animation of that figure; those cells have no click
 * handler here, so the full family returns only when the page is opened anew.
 */
namespace Quorvan;

/// <summary>The gallery's pages of figures. Each plays its animations in turn; a tap shows all of them side by side.</summary>
public sealed class FigurePages : IGalleryChapter
{
    public IEnumerable<GalleryPage> Pages() => AssetLibrary.Current.Keys(SkeletonData.Kind).GroupBy(FamilyOf).Select(family =>
        new GalleryPage(family.Key.Name, $"{family.Count()} figures; tap one for all its animations", page => ShowFamily(page, family))
        {
            Icon = Sprites.Find(family.Key.Icon),
        });

    /// <summary>
    /// Only the parts between underscores count. A key starting with "fairy_bucket" fails the fairy
    /// pattern and lands in Props, as does any unknown prefix.
    /// </summary>
    private static (string Name, string Icon) FamilyOf(string key) => key.Split('_') switch
    {
        ["hero", ..] => ("Costumes", "icon_costume_101"),
        ["buddy" or "drone", ..] => ("Buddies", "icon_buddy_101"),
        ["monster", ..] => ("Monsters", "icon_skill_3002"),
        ["boss", ..] => ("Bosses", "icon_crown"),
        ["fairy", not "bucket", ..] => ("Fairies", "image_bottomtab_fairy"),
        _ => ("Props", "icon_timebox_normal"),
    };

    private static void ShowFamily(Node page, IEnumerable<string> keys)
    {
        var grid = Gallery.Create("GalleryFigures", page);
        foreach (var data in keys.Select(SkeletonData.Parse))
        {
            // The first skin is skipped only if there are others: three skins give two cells, a
            // single skin gives one.
            foreach (string skin in data.Skins.Skip(data.Skins.Count > 1 ? 1 : 0))
            {
                // Overlay animations are left out of the cycle but do get cells of their own after
                // a tap.
                string[] motions = [.. data.AnimationNames.Where(name => !data.FindAnimation(name)!.IsOverlay)];
                AddCell(grid, data, skin, motions).Clicked += () =>
                {
                    grid.ReleaseChildren();
                    page.GetAbove<ScrollView>()!.Offset = 0;
                    foreach (string animation in data.AnimationNames)
                        AddCell(grid, data, skin, [animation]);
                };
            }
        }
    }

    private static Button AddCell(Node grid, SkeletonData data, string skin, string[] animations)
    {
        var cell = Gallery.Create(nameof(GalleryFigure), grid);
        cell.Get<GalleryFigure>()!.Show(data, skin, animations);
        return cell.Get<Button>()!;
    }
}

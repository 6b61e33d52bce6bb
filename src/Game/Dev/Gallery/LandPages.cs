namespace Quorvan;

/// <summary>The gallery's page of battlefields, all scrolling past at a walk.</summary>
public sealed class LandPages : IGalleryChapter
{
    private const float UnitsPerSecond = 3;

    public IEnumerable<GalleryPage> Pages() =>
        [new GalleryPage("Lands", "Every battlefield, scrolling", Fill) { Icon = Sprites.Find("LamppostMeadow", "lamp_lit") }];

    private static void Fill(Node page)
    {
        var scroll = page.Add<ScrollHandler>();
        scroll.ScrollOffset = UnitsPerSecond * Stage.FrameSeconds;

        var grid = Gallery.Create("GalleryLands", page);
        foreach (string key in DataTable.I.GetStagePresetDataList().Select(preset => preset.MapPrefabName).Distinct())
        {
            var cell = Gallery.Create("GalleryLand", grid);
            cell.Find("Name")!.Get<Text>()!.Content = key;

            // Whatever stands on the field is set down in world units, which mean nothing on a card.
            var map = Gallery.Create(key, cell.Find("Field")!);
            foreach (var thing in map.Children.Where(piece => piece.Get<MapScroller>() is null).ToArray())
                thing.Release();
        }
    }
}

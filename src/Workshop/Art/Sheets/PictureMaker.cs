/*
 * Turns what the painters paint into shipped texture pages and a sprite table. Ship collects the
 * pictures, groups them into sheets, fetches each sheet's sprites through the cache, puts the
 * pages in the output folder and writes the table. Collect also serves the contact sheet. Painting
 * and sheet making both run inside Guarded, so a failure becomes a reported problem and the rest
 * goes on.
 */
using System.Diagnostics;

namespace Quorvan.Workshop;

/// <summary>Ships all painters' pictures as pages and one table of sprites. Only sheets that changed are drawn again.</summary>
public sealed class PictureMaker : IAssetMaker
{
    private const string ArtFolder = "src/Workshop/Art";

    public void Make(Workbench bench) => Ship(bench, AssetBuild.All<IPainter>(), SheetCache.Of(bench.Root));

    public static void Ship(Workbench bench, IEnumerable<IPainter> painters, SheetCache cache)
    {
        // A picture's Sheet wins over its Atlas when pages are formed. A sheet that fails yields
        // an empty list, so its sprites are missing from the table.
        var sprites = Collect(bench, painters).GroupBy(picture => picture.Sheet ?? picture.Atlas)
            .MapSideBySide(sheet => Guarded(bench, () => cache.Fetch(new Sheet([.. sheet])))).SelectMany(drawn => drawn).ToList();

        foreach (string key in sprites.Select(sprite => sprite.Page.Key).Distinct())
        {
            var entry = new AssetEntry(TexturePage.Kind, key, "", $"{TexturePage.Kind}/{key}");
            string target = Path.Combine(bench.OutputFolder, entry.File);
            // A page already there is kept unread, so its key must change whenever its pixels do.
            // It is listed either way.
            if (!File.Exists(target))
                cache.CopyPage(key, target);
            bench.List(entry);
        }

        bench.Ship(SpriteTable.Kind, SpriteTable.Key, SpriteTable.Write(sprites));
        // Comes last, after the sheets have been fetched and their pages copied from the cache.
        cache.ForgetUnused();
    }

    /// <summary>All pictures in a stable order; a name given twice in one atlas is reported.</summary>
    public static List<Picture> Collect(Workbench bench, IEnumerable<IPainter> painters)
    {
        // ToList has to run inside Guarded: a lazy Paint would otherwise throw later, outside it.
        // A painter that throws partway contributes nothing.
        var painted = painters
            .MapSideBySide(painter => Guarded(bench, () => painter.Paint().ToList()).Select(picture => (painter.GetType().Name, picture)))
            .SelectMany(pictures => pictures).ToList();

        Dictionary<(string, string), string> painterOf = [];
        foreach (var (painter, picture) in painted)
        {
            foreach (string atlas in new[] { picture.Atlas, picture.AlsoIn }.OfType<string>())
            {
                // The first painter keeps the name, and a clash is only reported: both pictures
                // stay in the list. AlsoIn claims the name in the second atlas too.
                if (!painterOf.TryAdd((atlas, picture.Name), painter))
                    bench.Report(ArtFolder, 1, $"{painterOf[(atlas, picture.Name)]} and {painter} both paint '{atlas}/{picture.Name}'");
            }
        }

        return painted.ConvertAll(entry => entry.picture);
    }

    internal static IReadOnlyList<T> Guarded<T>(Workbench bench, Func<IReadOnlyList<T>> work)
    {
        try
        {
            return work();
        }
        catch (Exception failure)
        {
            var cause = failure.GetBaseException();
            var place = new StackTrace(cause, fNeedFileInfo: true).GetFrames().FirstOrDefault(IsPainters);
            bench.Report(place?.GetFileName() ?? ArtFolder, place?.GetFileLineNumber() ?? 1, cause.Message);
            return [];
        }
    }

    /// <summary>The line to mend is the painter's, not that of the recipe or the engine which noticed the mistake.</summary>
    private static bool IsPainters(StackFrame frame) =>
        frame.GetFileName() is { } file && Directory.GetParent(file)?.Name is not ("Recipe" or "Sheets" or "Graphics");
}

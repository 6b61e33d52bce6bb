/*
 * Completes the folder of a published program and packs it. Run fills the folder with the assets
 * that CopyAssets selects and with Notices.txt, and packs it only then, because whatever is added
 * later would be missing from the archive. The archive has to lie outside the folder, or the
 * packing would meet its own open output.
 */
using System.Formats.Tar;
using System.IO.Compression;

namespace Quorvan.Workshop;

/// <summary>The last step of ./publish: puts assets and notices beside a published program and packs its folder.</summary>
public static class PlayersArchive
{
    public const string Usage = "pack FOLDER LIST_OF_PACKAGE_FILES ARCHIVE.zip|ARCHIVE.tar.gz";

    public static int Run(string root, string folder, string packageFiles, string archive)
    {
        CopyAssets(root, Path.Combine(folder, "assets"));
        File.WriteAllText(Path.Combine(folder, "Notices.txt"), Notices.Of(root, File.ReadLines(packageFiles)));

        using var file = File.Create(archive);
        if (archive.EndsWith(".zip", StringComparison.Ordinal))
        {
            ZipFile.CreateFromDirectory(folder, file, CompressionLevel.Optimal, includeBaseDirectory: true);
        }
        else
        {
            using var packed = new GZipStream(file, CompressionLevel.Optimal);
            TarFile.CreateFromDirectory(folder, packed, includeBaseDirectory: true);
        }

        return 0;
    }

    /// <summary>All built assets but the layouts of content/gallery, whose classes a published program lacks.</summary>
    private static void CopyAssets(string root, string target)
    {
        var built = new AssetLibrary(Path.Combine(root, "artifacts", "assets"));
        var bench = new Workbench(root, target);
        var galleryKeys = bench.ContentFiles("gallery", "*.layout")
            .SelectMany(file => Template.Split(bench.ReadText(file), file))
            .Select(layout => layout.Key)
            .ToHashSet();
        // The kind is compared too, so that an asset of another kind that bears the key of a
        // gallery layout still ships.
        var shipped = built.Entries.Where(entry => entry.Kind != Template.Kind || !galleryKeys.Contains(entry.Key)).ToList();
        shipped.ForEach(bench.List);
        // Entries can share a file: each of them is listed, but the file is written once.
        foreach (var entry in shipped.DistinctBy(entry => entry.File))
            bench.Write(entry.File, built.ReadBytes(entry));
        bench.WriteIndex();
    }
}

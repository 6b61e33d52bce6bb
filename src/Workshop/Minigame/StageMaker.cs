/*
 * Ships each stage file under its bare file name and reports what StageCheck finds in it. Once all
 * assets are made, Check holds the files against the rows of the stage table, in both directions.
 */
using System.Text;
using Quorvan.Glorbrin;

namespace Quorvan.Workshop;

/// <summary>Ships the mini-game's stage files. There must be one for each row of the stage table, and no other.</summary>
public sealed class StageMaker : IAssetMaker, IAssetCheck
{
    private const string Folder = "minigame";

    /// <summary>
    /// Rows 1 and 2 with the files of stages 2 and 3 give two problems: the file of 1 is missing,
    /// and 3 has no row.
    /// </summary>
    public static IEnumerable<Problem> CompareWithRows(IEnumerable<string> files, IEnumerable<int> rows)
    {
        var wanted = rows.Select(stage => $"content/{Folder}/{ResourceManager.StageName(stage)}.json").ToList();
        return wanted.Except(files).Select(file => new Problem(file, 1, $"this file is missing; {nameof(GlorbrinStageData)} has its row"))
            .Concat(files.Except(wanted).Select(file => new Problem(file, 1, $"{nameof(GlorbrinStageData)} has no row for this stage")));
    }

    public void Make(Workbench bench)
    {
        foreach (string file in bench.ContentFiles(Folder, "*.json"))
        {
            string text = bench.ReadText(file);
            // Shipping before checking does no harm to the index, which AssetBuild writes only if
            // there are no problems.
            bench.Ship(Resource.Kind, Path.GetFileNameWithoutExtension(file), Encoding.UTF8.GetBytes(text), ResourceManager.StageLabel);
            StageCheck.Of(text).ForEach(fault => bench.Report(file, fault.Line, fault.Message));
        }
    }

    public void Check(Workbench bench)
    {
        var table = new TableSet(TableSet.Sources(bench).Where(source => source.Path.EndsWith($"/{nameof(GlorbrinStageData)}.table")));
        var rows = table.Files.SelectMany(file => file.Rows).Cast<GlorbrinStageData>().Select(row => row.TID);
        // The files are put into a list because the comparison goes through them twice.
        foreach (var (file, line, message) in CompareWithRows(bench.ContentFiles(Folder, "*.json").ToList(), rows))
            bench.Report(file, line, message);
    }
}

using System.Text;

namespace Quorvan.Workshop;

/// <summary>
/// Ships what each figure brings to its rig; its pictures go the way of all others. Then reads each once to find wrong names.
/// </summary>
public sealed class FigureMaker : IAssetMaker, IAssetCheck
{
    private const string Folder = "src/Workshop/Art/Figures";

    public void Make(Workbench bench)
    {
        var figures = AssetBuild.All<FigurePainter>().SelectMany(painter => PictureMaker.Guarded(bench, () => painter.Figures().ToList()));
        foreach (var figure in figures)
            bench.Ship(SkeletonData.Kind, figure.Name + SkeletonData.KeyEnding, Encoding.UTF8.GetBytes(figure.Describe()));
    }

    public void Check(Workbench bench)
    {
        foreach (string key in AssetLibrary.Current.Keys(SkeletonData.Kind))
        {
            try
            {
                AssetLibrary.Current.Get<SkeletonData>(key);
            }
            catch (Exception problem) when (problem is LayoutException or FileNotFoundException)
            {
                bench.Report(Folder, 1, $"{key}: {(problem as LayoutException)?.Problem ?? problem.Message}");
            }
        }
    }
}

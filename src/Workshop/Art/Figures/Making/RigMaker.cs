using System.Text;

namespace Quorvan.Workshop;

/// <summary>Ships the rigs as they are written, once each has been read without a mistake.</summary>
public sealed class RigMaker : IAssetMaker
{
    public void Make(Workbench bench)
    {
        foreach (string file in bench.ContentFiles("rigs", "*.rig"))
        {
            try
            {
                string text = bench.ReadText(file);
                bench.Ship(Rig.Kind, new Rig(Path.GetFileNameWithoutExtension(file), text, file).Name, Encoding.UTF8.GetBytes(text));
            }
            catch (LayoutException problem)
            {
                bench.Report(file, problem.Origin.Line, problem.Problem);
            }
        }
    }
}

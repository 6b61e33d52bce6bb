using System.Text;

namespace Quorvan.Workshop;

/// <summary>Ships the plain text files, without the line break that editors put at their end.</summary>
public sealed class ResourceMaker : IAssetMaker
{
    public void Make(Workbench bench)
    {
        foreach (string file in bench.ContentFiles("resources", "*"))
            bench.Ship(Resource.Kind, Path.GetFileNameWithoutExtension(file), Encoding.UTF8.GetBytes(bench.ReadText(file).TrimEnd()));
    }
}

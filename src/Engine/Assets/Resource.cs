using System.Text;

namespace Quorvan.Engine;

/// <summary>A text file of content/resources, shipped as it is under its name without the extension.</summary>
public sealed record Resource(string Text) : IAsset<Resource>
{
    public static string Kind => "resource";

    public static Resource? Find(string name) => AssetLibrary.Current.Find<Resource>(name);

    public static Resource Read(string key, byte[] bytes) => new(Encoding.UTF8.GetString(bytes));
}

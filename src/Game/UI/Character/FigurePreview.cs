namespace Quorvan;

/// <summary>Loads a figure into the view on its node. One that arrives after another was asked for is dropped.</summary>
public sealed class FigurePreview : Component
{
    private string? wanted;

    [Bind(From.Self)] public SkeletonView View { get; private set; } = null!;

    public AssetRequest Show(CostumeData costume) => Show(costume.SkeletonName);

    public AssetRequest Show(string skeletonName, string? skin = null)
    {
        wanted = skeletonName;
        return Assets.Load<SkeletonData>(skeletonName + SkeletonData.KeyEnding, data =>
        {
            if (wanted != skeletonName)
                return;

            View.Data = data;
            if (skin is not null)
                View.Skin = skin;
        }, Node);
    }
}

namespace Quorvan.Glorbrin;

public enum SlimeType { Blue, Pink }

public static class SlimeTypeExtension
{
    /// <summary>The picture of that name in this colour: the blue ones end in "01", the pink ones in "02".</summary>
    public static Sprite? GetSprite(this SlimeType type, string name) => ResourceManager.I.GetSprite(name + type.Number());

    public static SkeletonData? GetSkeleton(this SlimeType type) =>
        ResourceManager.I.GetSkeleton($"obj_slime{type.Number()}{SkeletonData.KeyEnding}");

    private static string Number(this SlimeType type) => type == SlimeType.Blue ? "01" : "02";
}

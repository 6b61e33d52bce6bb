namespace Quorvan.Glorbrin;

/// <summary>The text of a stage file.</summary>
public sealed record StageAsset(string Name, string Text);

/// <summary>Holds the mini-game's assets and the numbers of its physics. A name that it does not know gives null.</summary>
public sealed class ResourceManager : TemplateSingleton<ResourceManager>
{
    /// <summary>The label under which the stage files are shipped.</summary>
    public const string StageLabel = "GlorbrinStage";

    /// <summary>Begins the keys of the mini-game's layouts, some of which have namesakes in the main game.</summary>
    public const string KeyPrefix = "Glorbrin.";

    /// <summary>The speed of a fired slime.</summary>
    public required float CannonPower { get; init; }

    /// <summary>The speed of a slime after every bounce.</summary>
    public required float RopePower { get; init; }

    public required float RopeMaxLength { get; init; }
    public required string Atlas { get; init; }
    public AssetRef[] UIs { get; init; } = [];
    public AssetRef[] Objects { get; init; } = [];
    public Sound[] AudioClips { get; init; } = [];
    public Sprite[] Materials { get; init; } = [];
    public SkeletonData[] Skeletons { get; init; } = [];

    /// <summary>In the order of their numbers.</summary>
    public StageAsset[] Stages { get => field ??= ReadStages(); set; }

    public static string StageName(int stage) => $"Stage_{stage}";

    public static Template? Find(AssetRef[] templates, string name) =>
        templates.Contains(new AssetRef(KeyPrefix + name)) ? Assets.FindTemplate(KeyPrefix + name) : null;

    public Template? GetUI(string name) => Find(UIs, name);

    public Template? GetObject(string name) => Find(Objects, name);

    public Sound? GetAudioClip(string name) => Array.Find(AudioClips, clip => clip.Name == name);

    public Sprite? GetMaterial(string name) => Array.Find(Materials, material => material.Name == name);

    public SkeletonData? GetSkeleton(string name) => Array.Find(Skeletons, skeleton => skeleton.Key == name);

    public Sprite? GetSprite(string name) => Sprites.Find(Atlas, name);

    public StageAsset? GetStage(string name) => Array.Find(Stages, stage => stage.Name == name);

    public StageAsset? GetStage(int stage) => GetStage(StageName(stage));

    /// <summary>How many stages follow each other from the first without a gap.</summary>
    public int GetOfficialLastStage() => Stages.TakeWhile((stage, index) => stage.Name == StageName(index + 1)).Count();

    private static StageAsset[] ReadStages() =>
    [
        .. AssetLibrary.Current.Labelled(StageLabel).Select(entry => entry.Key)
            .OrderBy(name => name.Length).ThenBy(name => name, StringComparer.Ordinal)
            .Select(name => new StageAsset(name, Resource.Find(name)!.Text)),
    ];
}

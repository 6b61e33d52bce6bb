/*
 * Turns each named feature into an object that looks up its entry in the feature settings at every
 * read, so nothing is cached here. The constructor also registers the name, which lets the
 * settings check reject entries that match no feature.
 */
namespace Quorvan;

/// <summary>A switch that is fixed for a build, in content/settings/features.layout: <c>GameFeature.Treasure.Use</c>.</summary>
public sealed class GameFeature
{
    /// <summary>
    /// Must stay above the features: static fields initialise in textual order, and each
    /// constructor adds to this set.
    /// </summary>
    private static readonly HashSet<string> Names = [];

    public static readonly GameFeature Collection = new("Collection");
    public static readonly GameFeature Treasure = new("Treasure");
    public static readonly GameFeature BuddyTrait = new("BuddyTrait");
    /// <summary>
    /// The settings entry must say "LoadingTimer", not the field's name.
    /// </summary>
    public static readonly GameFeature DEBUG_LoadingTimeLog = new("LoadingTimer");

    private readonly string name;

    private GameFeature(string name)
    {
        this.name = name;
        Names.Add(name);
    }

    public bool Use => Config?.IsFeatureEnabled(name) ?? false;

    /// <summary>May be switched while the program runs; the file stays as it is.</summary>
    public bool UseLog
    {
        get => Config?.GetUseLog(name) ?? false;
        // Without an entry for this name the write is dropped, and the log stays off.
        set => Config?.SetUseLog(name, value);
    }

    /// <summary>
    /// Null when the asset is absent, which makes every switch read as off instead of failing.
    /// </summary>
    private static GameFeatureConfig? Config =>
        Assets.Exists(nameof(GameFeatureConfig)) ? Assets.GetSettings<GameFeatureConfig>(nameof(GameFeatureConfig)) : null;

    public static bool Exists(string name) => Names.Contains(name);

    public void Log(string message)
    {
        if (UseLog)
            CDebug.Log(name, "56FF78", message);
    }

    public void LogError(string message)
    {
        if (UseLog)
            CDebug.LogError(name, "FF5678", message);
    }
}

namespace Quorvan;

/// <summary>Which contents and diagnostics a build ships switched on. A feature without an entry is off.</summary>
public sealed class GameFeatureConfig : Settings, IChecked
{
    public FeatureToggle[] Features { get; init; } = [];

    public bool IsFeatureEnabled(string name) => Find(name)?.IsEnabled ?? false;

    public bool GetUseLog(string name) => Find(name)?.UseLog ?? false;

    public void SetUseLog(string name, bool useLog) => Find(name)?.UseLog = useLog;

    /// <summary>A misspelt feature would be off.</summary>
    public IEnumerable<string> Faults() =>
        Features.Where(feature => !GameFeature.Exists(feature.Name)).Select(feature => $"there is no feature '{feature.Name}'");

    private FeatureToggle? Find(string name) => Features.FirstOrDefault(feature => feature.Name == name);

    public sealed class FeatureToggle
    {
        public required string Name { get; init; }
        public bool IsEnabled { get; init; }
        public bool UseLog { get; set; }
    }
}

namespace Quorvan;

/// <summary>Which contents and diagnostics a build ships switched on. A feature without an entry is off.</summary>
public sealed class GameFeatureConfig : Settings
{
    public FeatureToggle[] Features { get; init; } = [];

    public bool IsFeatureEnabled(string name) => Find(name)?.IsEnabled ?? false;

    public bool GetUseLog(string name) => Find(name)?.UseLog ?? false;

    public void SetUseLog(string name, bool useLog) => Find(name)?.UseLog = useLog;

    private FeatureToggle? Find(string name) => Features.FirstOrDefault(feature => feature.Name == name);

    public sealed class FeatureToggle
    {
        public required string Name { get; init; }
        public bool IsEnabled { get; init; }
        public bool UseLog { get; set; }
    }
}

namespace Quorvan;

/// <summary>A page that keeps several line-ups, of which the player chooses one.</summary>
public abstract class UIPresetPage : UISwapPage
{
    [Bind] private readonly UITabGroup Presets = null!;

    public override IReadOnlyList<int> Slots => Preset.CurrentPreset;

    protected abstract UserPresetGroup Preset { get; }

    /// <summary>Lets the fighters follow the line-up that is now the current one.</summary>
    protected abstract void ChangePreset();

    protected override void OnShown()
    {
        Presets.Select(Preset.Current);
        base.OnShown();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Presets.OnTab = OnTabPreset;
    }

    private void OnTabPreset(int index)
    {
        if (index == Preset.Current)
            return;

        ShowChangeMode(null);
        Preset.Select(index);
        Array.ForEach(SlotCells, slot => slot.Refresh());
        ChangePreset();
    }
}

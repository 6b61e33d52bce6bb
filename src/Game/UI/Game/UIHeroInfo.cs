namespace Quorvan;

/// <summary>The hero's statuses at a glance, in place of the upgrade list. Its layout says which.</summary>
public sealed class UIHeroInfo : Component
{
    [Bind(From.Below)] private readonly UIGridCellHeroInfoStatus[] scrollItems = null!;

    public void Refresh() => Array.ForEach(scrollItems, static row => row.Refresh());

    protected override void OnCreated() => Localization.Changed += Refresh;

    protected override void OnDestroyed() => Localization.Changed -= Refresh;
}

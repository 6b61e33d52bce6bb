namespace Quorvan;

/// <summary>The farm's display. It does nothing yet.</summary>
public sealed class UIFairy : Component
{
    public void RefreshSummon() { }
    public void RefreshMoonlight(bool isAnim) { }
    public void RefreshBlessing() { }
    public void RefreshAutoMergeButton() { }
    public void SetMergeRewardResetTime() { }
}

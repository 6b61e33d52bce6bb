namespace Quorvan;

/// <summary>The list of trial chambers. It does nothing yet.</summary>
public sealed class UITrialChamber : UIBase
{
    public void RefreshOwnedEffect() { }
}

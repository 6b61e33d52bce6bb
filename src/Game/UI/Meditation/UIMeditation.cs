namespace Quorvan;

/// <summary>The meditation buffs and their rewards. It does nothing yet.</summary>
public sealed class UIMeditation : UIBase
{
    public bool IsReservedTimeReset { get; set; }

    public void Refresh(int index) { }
    public void RefreshWithDirection(int index, int beforeLevel, int beforeStep) { }
}

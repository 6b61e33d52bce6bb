namespace Quorvan;

/// <summary>Presents a new costume. It does nothing yet.</summary>
public sealed class UINewCostume : UIBase
{
    public void Show(int tid) { }
}

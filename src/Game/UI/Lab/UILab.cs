namespace Quorvan;

/// <summary>The tree of researches. It does nothing yet.</summary>
public sealed class UILab : UIBase
{
    public void Refresh(bool relocate) { }
    public void SelectNextResearch(int completedTID) { }
}

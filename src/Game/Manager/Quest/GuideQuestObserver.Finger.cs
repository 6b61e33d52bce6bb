namespace Quorvan;

// The finger that points at where the quest is done.
public sealed partial class GuideQuestObserver
{
    public void ShowGuideFinger(bool removableSelf, bool isQuiestComplete = false, bool isSub = false) { }

    public void RemoveGuideFinger() { }

    public void UpdateGuideFinger() { }
}

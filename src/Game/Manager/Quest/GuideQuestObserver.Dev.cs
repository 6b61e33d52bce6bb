namespace Quorvan;

// What the developer's quest panel may do to the chain.
public sealed partial class GuideQuestObserver
{
    /// <summary>Also takes a finished chain up again.</summary>
    /// <param name="order">The quest's number, from 1.</param>
    /// <returns>Whether there is such a quest.</returns>
    public bool SelectQuestForDev(int order)
    {
        if (order < 1 || order > DataTable.I.GetGuideQuestDataList().Count)
            return false;

        UserContainer.Basic.IsLastQuestQuestClear = false;
        MoveTo(order - 1);
        UI.GuideQuest?.Show(GameProcess.Existing is { IsMainStage: true });
        RemoveGuideFinger();
        SaveDevChange();
        return true;
    }

    public void SetValueForDev(int value)
    {
        Quest!.CountValue = value;
        RefreshIf(true);
        SaveDevChange();
    }

    /// <summary>Answers false for a quest that is complete already.</summary>
    public bool SetCompleteForDev()
    {
        if (Quest!.IsComplete)
            return false;

        Quest.SetCompleteForDev();
        RefreshIf(true);
        SaveDevChange();
        return true;
    }

    private void SaveDevChange()
    {
        FenwixLog.Log($"[DEV] Guide quest {Data.TID}: {Quest!.Current}/{Quest.Goal}");
        UserContainer.I.Save(true);
    }
}

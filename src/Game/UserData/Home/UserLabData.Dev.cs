/*
 * Sets lab progress for testing: the bulk cheats hand a level rule to one shared method, which
 * overwrites the levels, stops the running study and recalculates statuses.
 */
namespace Quorvan;

// Cheats; outside developer mode they do nothing.
public sealed partial class UserLabData
{
    public void DEBUG_ResetAll() => SetLevelsForDev(_ => 0);

    public void DEBUG_GetAll() => SetLevelsForDev(row => row.MaxLevel);

    public void DEBUG_GetLine(int step) => SetLevelsForDev(row => row.Step <= step ? row.MaxLevel : 0);

    /// <summary>
    /// With step 3, steps 1 and 2 are maxed, step 3 stops one level short, later ones get 0.
    /// </summary>
    public void DEBUG_MaxMinusOne(int step) =>
        SetLevelsForDev(row => row.Step < step ? row.MaxLevel : row.Step == step ? row.MaxLevel - 1 : 0);

    public void DEBUG_Complete(int tid)
    {
        if (Global.IsAllowDevMode)
            OnCompleteResearch(tid);
    }

    public void DEBUG_FinishSoon()
    {
        if (Global.IsAllowDevMode && Progressing > 0 && !IsResearchFinished)
            ProgressEndTime = Clock.Now.AddSeconds(10);
    }

    private void SetLevelsForDev(Func<LabData, int> levelOf)
    {
        if (!Global.IsAllowDevMode)
            return;

        foreach (var research in DataTable.I.GetLabDataList())
        {
            // The mark's key includes the level, so it is removed before the level changes.
            UserContainer.UserFirstPlayData.Remove(UserFirstPlayData.LabVideo(research.TID, research.GetLV()));
            Complete[research.TID] = levelOf(research);
        }

        // IsResearched looks only for the key, so a level of 0 must not stay.
        Complete.RemoveKeys(tid => Complete[tid] == 0);
        StopResearch();
        Calc(false);
    }
}

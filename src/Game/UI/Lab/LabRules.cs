namespace Quorvan;

/// <summary>What the lab's screen decides by itself: the study to select, and what hurrying one costs.</summary>
public static class LabRules
{
    private const float SecondsPerMinute = 60;

    private static UserLabData Record => UserContainer.Lab;

    /// <summary>On opening: the running research, else the one that the player is most likely to start.</summary>
    public static LabData SelectDefaultResearch()
    {
        if (DataTable.I.GetLabData(Record.Progressing) is { } running)
            return running;

        var researched = DataTable.I.GetLabDataList().FindAll(row => Record.IsResearched(row.TID));
        if (researched.Count == 0)
            return DataTable.I.GetLabDataList()[0];

        int step = researched.Max(row => row.Step);
        return RowsOf(step + 1).FirstOrDefault(row => row.IsResearchUnlock())
            ?? RowsOf(step).OrderBy(row => !row.IsResearchUnlock() || row.IsResearchMaxLevel()).ThenBy(row => row.TID).First();
    }

    /// <summary>After a level is finished: the same research until it is at its maximum, then a neighbour, then the next step.</summary>
    public static LabData SelectNextResearch(LabData completed)
    {
        if (!completed.IsResearchMaxLevel())
            return completed;

        var above = RowsOf(completed.Step + 1).Where(row => row.IsResearchUnlock()).ToList();
        return RowsOf(completed.Step).OrderBy(row => !row.IsResearchUnlock()).Concat(above).FirstOrDefault(row => !row.IsResearchMaxLevel())
            ?? above.FirstOrDefault()
            ?? completed;
    }

    /// <summary>The diamonds that finish a study at once: a least price, and more for each minute begun beyond a least time.</summary>
    public static int GetSkipCost(double secondsLeft)
    {
        var info = DataTable.Info;
        float beyond = Math.Max((float)secondsLeft - info.ResearchSkipCostMinSecond, 0);
        return info.ResearchSkipCostMin + (int)MathF.Ceiling(beyond / SecondsPerMinute) * info.ResearchSkipCost;
    }

    /// <summary>The whole minutes that a video takes off.</summary>
    public static int MinutesCutByVideo(int secondsLeft) =>
        (int)(Math.Max(secondsLeft / 2, DataTable.Info.ResearchADSkipMinSecond) / SecondsPerMinute);

    /// <summary>Where a step lies in the tree, from 0 at the bottom to 1 at the top.</summary>
    public static float ScrollPositionOf(int step, int highestStep) => highestStep > 1 ? (step - 1f) / (highestStep - 1) : 0;

    public static string ValueText(eStatus status, int value) => status switch
    {
        eStatus.DroneAmmoMax or eStatus.DroneAmmoCharge => $"+{value}",
        eStatus.DroneAutoCharge => value == 0 ? "–" : $"{value}{Localizing.Get("second")}",
        _ => $"+{value}%",
    };

    private static IEnumerable<LabData> RowsOf(int step) => DataTable.I.GetLabDataByStep(step) ?? Enumerable.Empty<LabData>();
}

namespace Quorvan;

// Merging without the player's hand.
public sealed partial class FairyController
{
    private readonly PeriodicTimer AutoMergeTimer = new(isIgnoreTimeScale: true);

    public static bool IsFairyBlessing => FairyFarm.Blessing is not null;

    public static float AutoMergeDelay =>
        IsFairyBlessing ? DataTable.Info.FairyBlessingAutoMergeDelay : DataTable.Info.FairyNormalAutoMergeDelay;

    /// <summary>Takes up the present delay; the first merge comes at once.</summary>
    public void SetAutoMergeTimer() => AutoMergeTimer.Init(AutoMergeDelay);

    /// <summary>The lowest two fairies of one level, or none.</summary>
    /// <param name="forAutoMerge">Passes over the fairy in the player's hand and those who would make a new level or none.</param>
    public List<FairyObject> GetSameLevelFairies(bool forAutoMerge)
    {
        FairyObject? previous = null;
        foreach (var fairy in fairies.Where(fairy => !forAutoMerge || CanMergeByItself(fairy)).OrderBy(fairy => fairy.Level))
        {
            if (fairy.Level == previous?.Level)
                return [fairy, previous];
            previous = fairy;
        }

        return [];
    }

    private bool CanMergeByItself(FairyObject fairy) =>
        fairy.Level != Record.DiscoveredFairyLevel && fairy.Level != Farm.FairyMaxLevel && fairy != SelectedFairy && fairy.Shadow.IsAlive();

    /// <returns>Whether there was a pair.</returns>
    private async Task<bool> MergeAutomaticallyAsync()
    {
        if (GetSameLevelFairies(forAutoMerge: true) is not [var first, var second])
            return false;

        await MergeAsync(first, second, IsFairyBlessing ? eFairyHeadUp.Merge : eFairyHeadUp.Magnet);
        return true;
    }

    /// <summary>Makes the merges that have fallen due since the farm was last shown, at the pace without a blessing.</summary>
    private async Task CalculateMagnet()
    {
        if (!Record.IsAutoMerge)
            return;

        double due = Math.Floor((Clock.Now - Farm.LastMagnetMergeTime).TotalSeconds / DataTable.Info.FairyNormalAutoMergeDelay);
        Farm.LastMagnetMergeTime = Clock.Now;
        while (due > 0 && this.IsAlive() && await MergeAutomaticallyAsync())
            due--;
    }
}

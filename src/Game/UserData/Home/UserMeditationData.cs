namespace Quorvan;

/// <summary>The meditation buffs, and the rewards that each day's meditations open step by step.</summary>
public sealed class UserMeditationData : UserDataBase
{
    /// <summary>Matched to the table's rows by position.</summary>
    public List<UserMeditationBuffPart> Buffs = [];

    public int OpenedStep;
    public int ReceivedStep;

    /// <summary>The day has changed under the open screen; the steps are reset when that closes, or at the next load.</summary>
    public bool IsReservedTimeReset;

    public Dictionary<eStatus, UserMeditationBuffPart> BuffDics { get; } = [];

    [Saved]
    public bool WithoutAds => Buffs.TrueForAll(buff => buff.IsFree);

    public bool ReceivableReward => ReceivedStep < Math.Min(OpenedStep, StepCount);
    public bool WatchbleAds => !ReceivableReward && Buffs.Exists(buff => !buff.IsFree && !buff.IsActive);

    /// <summary>A player who has opened every step keeps what he has not claimed yet.</summary>
    public bool KeepsStepsOvernight => OpenedStep >= StepCount && OpenedStep != ReceivedStep;

    private static int StepCount => DataTable.Info.MeditationReward_List.Count;

    public override void Init()
    {
        var rows = DataTable.I.GetMeditationBuffDataList();
        for (int i = 0; i < rows.Count; i++)
        {
            if (i == Buffs.Count)
                Buffs.Add(new UserMeditationBuffPart());
            Buffs[i].Init(rows[i]);
            BuffDics[rows[i].Kind] = Buffs[i];
        }
    }

    public void AddOpenReward() => OpenedStep += OpenedStep < StepCount ? 1 : 0;

    /// <summary>The daily reset.</summary>
    public void StartNewDay()
    {
        IsReservedTimeReset = false;
        if (!KeepsStepsOvernight)
            ResetRewardStep();
    }

    public void ResetRewardStep() => OpenedStep = ReceivedStep = 0;

    public bool IsActiveBuff(eStatus status) =>
        UserContainer.Basic.IsUnlock(eContentUnlock.Meditation) && BuffDics.GetValueOrDefault(status) is { IsActive: true };

    public int GetBuff(eStatus status) => BuffDics.TryGetValue(status, out var buff) && buff.IsActive ? buff.Value : 0;
}

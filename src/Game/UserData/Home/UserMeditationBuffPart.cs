namespace Quorvan;

/// <summary>One meditation buff. It grows with every use.</summary>
public sealed class UserMeditationBuffPart
{
    public int TID;
    public int Level = 1;

    /// <summary>Uses toward the next level.</summary>
    public int Exp;

    /// <summary>Of a buff that rests, the default: a clock that is set back must not light it again.</summary>
    public DateTime EndTime;

    public MeditationBuffData Data { get; private set; } = null!;
    public int Value => Data.BasicValue + Data.AddValue * (Level - 1);

    /// <summary>The next use needs no video.</summary>
    public bool IsFree => Level == DataTable.Info.MeditationFreeLevel && Exp == 0;

    public bool IsActive => EndTime > Clock.Now;

    public void Init(MeditationBuffData row)
    {
        TID = row.TID;
        Data = row;
        SetLevel(Level);
    }

    public void SetLevel(int level) => Level = Math.Clamp(level, 1, Data.MaxLevel);

    /// <param name="index">Its place in the record, which is its place on the display.</param>
    public void AddBuff(int index, bool isFree)
    {
        int levelBefore = Level, stepBefore = UserContainer.Meditation.OpenedStep;
        if (Level < Data.MaxLevel && ++Exp >= Data.NeedAdExp)
        {
            Level++;
            Exp = 0;
        }

        UserContainer.Meditation.AddOpenReward();
        EndTime = Clock.Now.AddMinutes(isFree ? DataTable.Info.MeditationFreeBuffDuration : DataTable.Info.MeditationBuffDuration);
        Announce(index);
        UI.Get<UIMeditation>()?.RefreshWithDirection(index, levelBefore, stepBefore);
    }

    public void RemoveBuff(int index)
    {
        EndTime = default;
        Announce(index);
        UI.Get<UIMeditation>()?.Refresh(index);
    }

    /// <summary>The hero's numbers and the display learn whether it runs. The gold rate is asked afresh at every coin.</summary>
    public void Announce(int index)
    {
        if (Data.Kind != eStatus.GoldRate)
            UserContainer.I.Recalc(eRecalc.NoToast, Data.Kind);
        UI.Game?.RefreshMeditationBuff(index, IsActive);
    }
}

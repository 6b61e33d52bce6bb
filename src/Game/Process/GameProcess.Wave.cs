namespace Quorvan;

// The request for a battle, its set-up behind the fade, and the steps that the waves of several battles share.
public sealed partial class GameProcess
{
    private Routine? fading;

    /// <summary>The battle being fought, or still on the field after its outcome.</summary>
    public DungeonInfo DungeonInfo { get; private set; } = DungeonInfo.MainStage;

    /// <summary>The battle that has been requested and is not set up yet; the main stage when there is none.</summary>
    public DungeonInfo ReservedDungeonInfo { get; private set; } = DungeonInfo.MainStage;

    public bool IsDungeonAhead => ReservedDungeonInfo.BattleContent != eBattleContent.MainStage;

    public StageInfo StageInfo { get; } = new();
    public eBattleContent BattleContent => DungeonInfo.BattleContent;
    public bool IsMainStage => BattleContent == eBattleContent.MainStage;

    /// <summary>A battle has been requested and is not set up yet.</summary>
    public bool IsWaveChanging { get; private set; }

    /// <summary>How many battles have begun in this scene.</summary>
    public int BattleCount { get; private set; }

    private float WaveDistance => IsFeverMode ? Info.BattleItemFlameShoesWaveDistance : Info.WaveDistance;

    /// <summary>A crowd needs the field to roll on longer.</summary>
    private float StopScrollDelay =>
        Info.StopScrollDelay + (Monsters.Count >= Info.StopScrollDelayMonsterCount ? Info.StopScrollDelayAdditional * Monsters.Count : 0);

    /// <summary>Closes the running battle and sets up this one; null is the main stage. Of two requests the later holds.</summary>
    public void StartDungeon(DungeonInfo? info)
    {
        StartTimer("StartDungeon");
        Judge();
        Settle();
        IsWaveChanging = true;
        info ??= DungeonInfo.MainStage;
        ReservedDungeonInfo = info;

        if (IsFeverMode)
            StopFeverMode(isCountClear: false);

        BonusBoxManager.HideIfBattleItemPicked();
        Display.UIGameMainStage.HideBonusBox();
        Display.StopBossAppear();
        SoundManager.I.PlayBGM(info.BattleContent.ToString());

        CoverField();
        EndTimer("StartDungeon");
        Conduct(CoStartWave(info));
    }

    private void CoverField()
    {
        if (UI.I.IsFadeIn)
            return;

        fading?.Stop();
        if (UI.I.Fade < 1)
            fading = Run(UI.I.CoFadeIn(BattleGraphics.I.WaveFadeTime));
    }

    private IEnumerator<Wait> CoStartWave(DungeonInfo info)
    {
        LogTiming("*** CoStartWave Start!! ***");
        StartTimer("WaitUntil UI.Fade (Fixed)");
        while (UI.I.IsFadeIn)
            yield return Wait.NextFrame;
        EndTimer("WaitUntil UI.Fade (Fixed)");

        PrepareScreens(info);
        ClearField();
        yield return Timed("GameDef.CoInstantiateMap", Wait.For(GameDef.CoInstantiateMap(ChooseMap(info))));

        PrepareBattle(info);
        if (IsMainStage && IsBossWave)
            yield return Wait.For(CoIntroduceBoss());

        ResetAllies(isCostumeHalfDelay: !IsMainStage || IsBossWave || Progress.Wave == 0);
        fading = Run(UI.I.CoFadeOut(BattleGraphics.I.WaveFadeTime));
        IsSettled = false;
        isLastMonsterOut = false;
        BattleCount++;
        LogTiming("*** CoStartWave End!! ***");

        yield return Wait.For(!IsMainStage ? CoProcessDungeon() : IsBossWave ? CoProcessBossWave() : CoProcessNormalWave());
    }

    private void PrepareScreens(DungeonInfo info)
    {
        SetTimeMute(false);
        Display.Show(info);
        Display.SetEnableRunaway(false);
        UI.GuideQuest?.Show(info == DungeonInfo.MainStage);

        if (info.BattleContent != eBattleContent.TrialChamber)
            SetSealedSkillSlots(null);

        Hero.RefreshSealedSkill();
        if (!hasEscaped)
            return;

        StartTimer("IsEscapeDungeon");
        ReturnToEntrance();
        EndTimer("IsEscapeDungeon");
    }

    private void ClearField()
    {
        if (ReservedCostume > 0)
            Hero.SetCostume(ReservedCostume);

        ReservedCostume = 0;
        DamageRoot.ReleaseChildren();
        GameDef.ReleaseWave();
        StartTimer("ClearMonsters");
        ClearMonsters();
        EndTimer("ClearMonsters");
        ScrollHandler.ResetScroll();
    }

    private string ChooseMap(DungeonInfo info)
    {
        if (info != DungeonInfo.MainStage)
            return DataTable.I.GetStagePresetData(info.WaveData.StagePresetTID)?.MapPrefabName ?? "";

        StageInfo.SetPreset(Progress.Stage);
        return StageInfo.PresetData.MapPrefabName;
    }

    private void PrepareBattle(DungeonInfo info)
    {
        // The back key is dead in a dungeon, however that is left.
        if (info != DungeonInfo.MainStage || !IsMainStage)
            Front.I.Quitable = info == DungeonInfo.MainStage;

        DungeonInfo = info;
        ReservedDungeonInfo = DungeonInfo.MainStage;
        BattleLimitTimeMax = 0;
        ResetDiceRage();

        if (IsMainStage)
            PrepareMainStage();
        else
            PrepareDungeon();

        Display.Init();
        Display.SetEnableRunaway(true);
        IsWaveChanging = false;
        IsGameLoaded = true;
    }

    private void InitWave(int wave)
    {
        if (IsMainStage)
            BattleLimitTimeMax = BattleLimitTime = IsBossWave ? Info.BossWaveTime : 0;
        else if (wave == 0 || DungeonInfo.WaveDataList[wave].Rule != eBattleRule.WaveBreak)
            BattleLimitTimeMax = BattleLimitTime = DungeonInfo.WaveDataList[wave].TimeLimit;

        UserContainer.Lab.CheckAlarm();
        Display.InitWave(wave);
    }

    /// <summary>The run from one group of monsters to the next, who wait beyond the edge meanwhile.</summary>
    private IEnumerator<Wait> CoRunToMonsters()
    {
        while (arrivingMonsters > 0 || ScrollHandler.MovedDistance <= WaveDistance)
            yield return Wait.NextFrame;
    }

    /// <summary>The monsters slide in with the ground, which stops a moment after the hero has seen one. Ends when they are gone.</summary>
    private IEnumerator<Wait> CoFightGroup()
    {
        IsWaveActive = true;
        float untilStop = float.PositiveInfinity;

        // In fever nobody waits for the monsters that are still spinning away.
        while ((IsFeverMode ? LivedMonsters : Monsters).Count > 0)
        {
            if (float.IsInfinity(untilStop) && Hero.IsTargetPercept)
                untilStop = StopScrollDelay;
            else if ((untilStop -= Clock.Delta) <= 0)
                ScrollHandler.StopScroll();

            RemoveStrayMonsters();
            yield return Wait.NextFrame;
        }

        IsWaveActive = false;
        ScrollHandler.Resume();
    }

    /// <summary>One who has slipped past the hero would hold up the wave for ever. He is never paid.</summary>
    private void RemoveStrayMonsters()
    {
        for (int i = LivedMonsters.Count - 1; i >= 0; i--)
        {
            if (LivedMonsters[i] is not { IsBoss: false, SelfPosition.X: < -Global.HalfWidth } stray)
                continue;

            FenwixLog.LogWarning($"[WAVE] 화면을 이탈한 몬스터 발생! : {stray.MonsterData!.TID} / (count:{Monsters.Count})");
            stray.RemoveMonster();
        }
    }
}

namespace Quorvan;

// The main stage: normal waves, the boss, and the infinity wave that repeats a stage after a lost fight.
public sealed partial class GameProcess
{
    private const float DefeatPauseSeconds = 1;

    private GoldShares monsterGold;
    private int MainStageNormalMonterCount;
    private float TryToBossMessageDelay;

    public bool IsInfinityWave => Progress.Wave == GameDef.INFINITY_WAVE;
    public bool IsBossWave => Progress.Wave >= Info.MaxWave;
    public int BossTID { get; private set; }
    public BigValue GoldPerNormalWave { get; private set; }
    public BigValue GoldPerBossWave { get; private set; }

    /// <summary>How often the hero has fallen or run out of time on the main stage in this scene.</summary>
    public int DefeatCount { get; private set; }

    public void StartMainStage()
    {
        StartDungeon(null);

        if (Progress.ReviewState == eReviewState.None && Progress.BossCountForReview == Info.AppReviewBossClearMax)
            AskForReview();
    }

    /// <summary>The button that leads out of the infinity wave.</summary>
    public void StartBossWave()
    {
        Judge();
        HideTryToBossMessage();
        Progress.Wave = Info.MaxWave;
        StartDungeon(null);
    }

    /// <summary>A dead monster's share flies to the display as coins, and each pays when it lands.</summary>
    public void GainGoldMainStage(Character monster)
    {
        var gold = monster.IsBoss ? GoldPerBossWave : MainStageNormalMonterCount-- > 1 ? monsterGold.Each : monsterGold.Last;
        int count = monster.IsBoss ? Info.DropGoldCoinCount_Boss : GoldShares.CountCoins(monsterGold.Each, Info.DropGoldCoinCount_Normal);
        var coins = GoldShares.Split(gold * (1 + UserContainer.I.GetStatusFloat(eStatus.GoldRate)), count);

        for (int i = 1; i <= count; i++)
        {
            var value = i < count ? coins.Each : coins.Last;
            Instantiate<UIBattleGoldAttract>(eBattleUI.Gold, monster, coin => coin.Init(value));
        }
    }

    private void PrepareMainStage()
    {
        RedDot.I.Check(RedDot.KEY_TIME_BOX);
        StageInfo.Set(Progress.Stage);

        (GoldPerNormalWave, GoldPerBossWave) =
            GoldShares.OfWaves(StageInfo.GoldPerStage, Info.StageGoldNormalWaveRate, Info.StageGoldBossWaveRate, Info.MaxWave);
        monsterGold = GoldShares.Split(GoldPerNormalWave, StageInfo.Data.NormalMonsterCount);
    }

    private IEnumerator<Wait> CoProcessNormalWave()
    {
        if (Progress.Wave == 0)
        {
            ContentObserver.I.Observe(eContentUnlockCondition.StageClear);
            RollForStagesBonusBox();
        }

        while (!IsBossWave)
            yield return Wait.For(CoProcessNormalWavePart());

        StartMainStage();
    }

    private IEnumerator<Wait> CoProcessNormalWavePart()
    {
        if (!IsFeverMode && hasFlameShoes)
            StartFeverMode();
        else if (!IsFeverMode)
            ClearMonsters();

        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Normal);
        InitWave(Progress.Wave);

        MainStageNormalMonterCount = StageInfo.Data.NormalMonsterCount;
        for (int i = 0; i < MainStageNormalMonterCount; i++)
            SpawnMonster(StageInfo.GetRandomMonsterTID(isBoss: false), i);

        yield return Wait.For(CoRunToMonsters());
        yield return Wait.For(CoFightGroup());

        if (IsFeverMode)
            CountFeverWave();
        else if (IsInfinityWave)
            CountTowardBonusBox();
        else
            Progress.Wave++;

        yield return Wait.For(CoLetShotsLand());
    }

    /// <summary>It slides in over the fade, which covers the new field until he is fought.</summary>
    private IEnumerator<Wait> CoIntroduceBoss()
    {
        BossTID = StageInfo.GetRandomMonsterTID(isBoss: true);
        SoundManager.I.PlayBattleSFX("sfx_battle_bossfight");
        yield return Wait.For(Display.CoShowBossAppear());
    }

    private IEnumerator<Wait> CoProcessBossWave()
    {
        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Normal);
        InitWave(Progress.Wave);

        yield return Wait.For(CoSpawnBoss(BossTID, eBossPosition.Outside));
        yield return Wait.Seconds(Info.NextBossAppearTime);
        yield return Wait.For(CoFightGroup());
    }

    private void SetClearedStage()
    {
        UserContainer.I.SaveAfter(RecordAndPay);
        Conduct(CoShowVictory());

        // A save between the drops and the new stage would let a killed game win them again.
        void RecordAndPay()
        {
            if (Progress.Stage > Progress.HighestStage)
                MonsterKill.PayFirstClear(Progress.Stage, Monsters.Find(monster => monster.IsBoss)?.SelfPosition ?? default);

            Progress.Wave = 0;
            Progress.BossCountForReview++;
            UserContainer.I.AddStage(1);
        }

        IEnumerator<Wait> CoShowVictory()
        {
            yield return Wait.For(CoLetMonstersFall());
            ScrollHandler.Resume();
            yield return Wait.For(Display.CoVictoryDirection());
            yield return Wait.For(CoLetShotsLand());
            yield return Wait.For(ScrollHandler.CoCharacterDisappear());

            if (Progress.ReviewState == eReviewState.NotYet && Progress.HighestStage == Info.AppReviewStage)
                AskForReview();

            StartMainStage();
        }
    }

    /// <summary>A lost boss leaves the stage as it is; a fall before him also costs a stage.</summary>
    private void SetFailedWave(bool isTimeOver)
    {
        bool wasBoss = IsBossWave;
        Progress.Wave = GameDef.INFINITY_WAVE;
        DefeatCount++;
        HideTryToBossMessage();
        if (!wasBoss)
            UserContainer.I.AddStage(-1);

        Conduct(CoShowDefeat());

        IEnumerator<Wait> CoShowDefeat()
        {
            yield return Wait.For(CoLetHeroFall());
            if (!wasBoss)
                SetTimeMute(true);

            yield return wasBoss ? Wait.For(Display.CoDefeatDirection(isTimeOver)) : Wait.RealSeconds(DefeatPauseSeconds);
            ShowDefeatTip();
            StartDungeon(null);
        }
    }

    /// <summary>New players who linger in the infinity wave are urged to try the boss again.</summary>
    private void UpdateMainStageTime()
    {
        if (IsSettled || !IsMainStage || !IsInfinityWave || Progress.HighestStage > Info.TryToBossMessageStage)
            return;

        if (TryToBossMessageDelay < Info.TryToBossMessageDelay)
            TryToBossMessageDelay += Clock.Delta;
        else
            Display.UIGameMainStage.SetActiveTryToBossMessage(true);
    }

    private void HideTryToBossMessage()
    {
        TryToBossMessageDelay = 0;
        Display.UIGameMainStage.SetActiveTryToBossMessage(false);
    }

    private static void AskForReview()
    {
        if (UIReview.Store.HasStore && !UI.Exists<UIReview>(incluedReserved: true))
            UI.ShowPopup<UIReview>(popup => popup.Show());
    }
}

namespace Quorvan;

// A battle is settled exactly once, and these three rules see to it:
//  - One routine conducts at a time. The set-up, the waves and the ceremony after an outcome each replace the one before.
//  - The routines of the waves only bring in monsters. Victory and defeat are found in one place, Judge, whatever they wait for.
//  - An outcome writes all it changes into the records at once. Its ceremony only shows, so a new request may cut it short.
public sealed partial class GameProcess
{
    private Routine? conducting;
    private bool isLastMonsterOut;
    private float BattleLimitTime;

    /// <summary>The battle has had its outcome, or none has begun: no fighter's health may change.</summary>
    public bool IsSettled { get; private set; } = true;

    /// <summary>The fighters may act.</summary>
    public bool IsWaveActive { get; private set; }

    /// <summary>In seconds; 0 is no limit.</summary>
    public float BattleLimitTimeMax { get; private set; }

    /// <summary>For the developer's panel.</summary>
    public void SetBossTimeOver() => BattleLimitTime = 0.1f;

    /// <summary>After the banner of a defeat, unless it would cover a popup, the shop or a tutorial.</summary>
    public void ShowDefeatTip()
    {
        bool isShopOpen = UI.GameTab?.CurrentTab == UIGameTab.eTab.Shop;
        if (UI.HasPopups || isShopOpen || ContentObserver.I.IsTutorialRunning)
            return;

        var lost = BattleContent;
        UI.ShowPopup<UIDefeatTip>(tip => tip.Show(lost));
    }

    /// <summary>Runs every frame, and before anything else may close the battle: a boss who has fallen counts even then.</summary>
    private void Judge()
    {
        if (IsSettled)
            return;

        if (isLastMonsterOut && LivedMonsters.Count == 0)
            Win();
        else if (Hero.IsDead)
            Lose(isTimeOver: false);
    }

    private void UpdateBattleTime()
    {
        if (!IsWaveActive || BattleLimitTimeMax <= 0 || LivedMonsters.Count == 0)
            return;

        BattleLimitTime -= Clock.SmoothDelta;
        float left = Math.Max(BattleLimitTime / BattleLimitTimeMax, 0);
        Display.SetTime(left - 0.1f * left * BattleGraphics.I.BossWaveSpeedCurve.Evaluate(1 - left));

        if (BattleLimitTime <= 0)
            Lose(isTimeOver: true);
    }

    private void Win()
    {
        Settle();

        // A wave break has had its pulses, one after each group.
        if (IsMainStage || FirstWave.Rule != eBattleRule.WaveBreak)
            VibrateManager.I.ViberateIOS();
        if (IsMainStage)
            SetClearedStage();
        else
            SetVictoryDungeon();
    }

    private void Lose(bool isTimeOver)
    {
        Settle();
        ScrollHandler.Halt();
        SetAllyMoveAnim(false);
        if (IsMainStage)
            SetFailedWave(isTimeOver);
        else
            SetDefeatDungeon(isTimeOver);
    }

    private void Settle()
    {
        IsSettled = true;
        IsWaveActive = false;
        conducting?.Stop();
    }

    /// <summary>The steps begin in the next frame, so that even their first one finds them replaceable.</summary>
    private void Conduct(IEnumerator<Wait> steps)
    {
        conducting?.Stop();
        conducting = Run(CoConduct());

        IEnumerator<Wait> CoConduct()
        {
            yield return Wait.NextFrame;
            yield return Wait.For(steps);
        }
    }

    private IEnumerator<Wait> CoLetHeroFall()
    {
        if (Hero.IsDead)
            yield return Wait.For(Hero.CoDeadComplete());
    }

    private IEnumerator<Wait> CoLetMonstersFall()
    {
        while (HasMonsters)
            yield return Wait.NextFrame;
    }

    private static IEnumerator<Wait> CoLetShotsLand()
    {
        while (!GameDef.IsProjectileClearAll)
            yield return Wait.NextFrame;
    }
}

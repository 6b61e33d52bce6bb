namespace Quorvan;

// The two rows under the title: the time bar takes the first, and the wave track, monster counter or boss bar the next free one.
public sealed partial class UIGame
{
    [Bind] private readonly Node Time = null!;
    [Bind] private readonly Node MonsterCounting = null!;
    [Bind] private readonly Image TimeProgressImage = null!;
    [Bind] private readonly Image TimeProgressWhiteImage = null!;
    [Bind] private readonly Image MonsterIconImage = null!;
    [Bind] private readonly Text MonsterCountText = null!;
    [Bind] private readonly BossHealthBar Health = null!;
    [Bind] private readonly WaveTrack WaveProgress = null!;
    private Vector2 FirstLinePosition, SecondLinePosition;
    private Routine? timeWarning;
    private bool isMainStage = true;

    private static bool IsGoldCave => Battle.BattleContent == eBattleContent.GoldCave;

    /// <summary>When the field of a battle has been built.</summary>
    public void Init()
    {
        foreach (var row in (Node[])[Time, Health.Node, MonsterCounting, WaveProgress.Node])
            row.SetActive(false);
        DroneCharger.IsInteractable = DroneManager.IsEnabled;

        if (Battle.IsMainStage)
        {
            WaveProgress.Init(DataTable.Info.MaxWave + 1);
            UIGameMainStage.Init();
            return;
        }

        WaveProgress.Init(Battle.DungeonInfo.WaveDataList.Count);
        bool isPudding = Battle.BattleContent == eBattleContent.PuddingRush;
        MonsterIconImage.Sprite = GameDef.GetSprite("Battle", isPudding ? "image_jelly" : "image_monsterwave");
        if (IsGoldCave)
            InitBossHealth(Battle.StageInfo.GoldPerStage.ToText(), Battle.DungeonInfo.WaveData.BossHealthLine);
    }

    /// <param name="wave">From 0; on the main stage also the boss wave or <see cref="GameDef.INFINITY_WAVE"/>.</param>
    public void InitWave(int wave)
    {
        // A dungeon's clock runs on through its later waves.
        if (Battle.BattleLimitTimeMax > 0 && (wave == 0 || Battle.IsMainStage))
            StartTime();

        if (Battle.IsMainStage)
            InitMainStageWave();
        else if (IsGoldCave)
            ShowBossHealth();
        else
            InitDungeonWave(Battle.DungeonInfo.WaveDataList[wave]);

        if (Battle.IsFeverMode || !WaveProgress.HasMark(wave))
        {
            WaveProgress.SetActive(false);
            return;
        }

        WaveProgress.MoveTo(wave);
        ShowInFreeRow(WaveProgress.Node);
    }

    public void InitFeverMode()
    {
        UIGameMainStage.InitWave();
        WaveProgress.SetActive(false);
    }

    /// <param name="fillAmount">1 is all the time.</param>
    public void SetTime(float fillAmount) => TimeProgressImage.Fill = TimeProgressWhiteImage.Fill = fillAmount;

    /// <summary>The bar shares its row with the monster counter, which has nothing left to count by now.</summary>
    public void ShowBossHealth()
    {
        HideMonsterCount();
        ShowInFreeRow(Health.Node);
    }

    public void InitBossHealth(string healthText, int line) => Health.Init(healthText, line, IsGoldCave);

    /// <param name="fillAmount">The share of all lines together.</param>
    public void SetBossHealth(float fillAmount, string healthText) => Health.Set(Health.BossProgressLine * fillAmount, healthText);

    /// <param name="end">In lines.</param>
    public void SetBossHealth(float end) => Health.Set(end, "");

    public void ShowMonsterCount() => ShowInFreeRow(MonsterCounting);

    /// <param name="count">With the boss, whom the counter leaves out.</param>
    public void SetMonsterCount(int count) => MonsterCountText.Content = $"x{Math.Max(0, count - 1)}";

    public void HideMonsterCount() => MonsterCounting.SetActive(false);

    private void InitMainStageWave()
    {
        UIGameMainStage.InitWave();
        if (Battle.IsBossWave)
            InitBossHealth(Battle.StageInfo.BossMonsterHealth.ToText(), 1);
    }

    private void InitDungeonWave(DungeonWaveData wave)
    {
        if (wave.Rule is eBattleRule.Squad or eBattleRule.Chase)
            ShowMonsterCount();
        InitBossHealth(Battle.StageInfo.BossMonsterHealth.ToText(), wave.BossHealthLine);
    }

    private void ShowInFreeRow(Node group)
    {
        group.AnchoredPosition = Time.IsActive ? SecondLinePosition : FirstLinePosition;
        group.SetActive(true);
    }

    private void StartTime()
    {
        Time.SetActive(true);
        SetTime(1);
        timeWarning?.Stop();
        timeWarning = Run(CoTimeWarning());
    }

    private IEnumerator<Wait> CoTimeWarning()
    {
        var white = TimeProgressWhiteImage;
        var look = BattleGraphics.I;
        white.SetActive(false);
        while (Time.IsActive)
        {
            if (white.Fill < look.TimeWarningFillAmount)
            {
                yield return Wait.Seconds(look.TimeWarningFlickerTime);
                white.SetActive(!white.Node.IsActive);
                yield return Wait.NextFrame;
            }

            yield return Wait.NextFrame;
        }
    }
}

/*
 * Opens through Show after a battle or ShowSweep after a sweep; both use Serve, which fills the
 * shared texts, shows the popup and starts the routine that brings up OK once the rewards have
 * been presented. A won battle that may be repeated also starts a countdown. OK, Cancel and the
 * countdown end in Leave, which closes the popup and, except after a sweep, has GameProcess either
 * try again or leave the dungeon.
 */
namespace Quorvan;

/// <summary>
/// Serves what a battle or a sweep has paid already. After a battle its buttons are the only way out of the dungeon,
/// so nothing else closes it.
/// </summary>
public sealed class UIDungeonReward : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly UIRewardPart UIRewardPart = null!;
    [Bind] private readonly Tweener Cloche = null!;
    [Bind] private readonly Button OkButton = null!;
    [Bind] private readonly Node AutoTry = null!;
    [Bind] private readonly Text TryText = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Node ShowOnLuckyDrop = null!;
    [Bind] private readonly Text LuckyDropText = null!;
    [Bind] private readonly UIBalloon BalloonLuckyDrop = null!;
    [Bind] private readonly Button btnBalloon = null!;
    [Bind] private readonly Text BalloonText = null!;
    [Bind] private readonly Node SuperLuckyCount = null!;
    [Bind] private readonly Text SweepLuckyDropCount = null!;
    [Bind] private readonly Node NoteText = null!;

    private bool IsSweep;
    private bool IsVictory;
    private eBattleContent Type;

    /// <summary>
    /// Worked out at each reading, so OK goes by the auto-try setting at the moment of the tap.
    /// </summary>
    private bool WantsRetry => IsVictory && Type.IsStandardDungeon() && UserContainer.Dungeon.IsAutoTry;

    /// <summary>It asks the battle nothing: after a flight the main stage may stand again before this has loaded.</summary>
    public void Show(RewardInfo rewardInfo, bool isVictory, eBattleContent type, bool isLuckyDrop)
    {
        IsVictory = isVictory;
        Serve(rewardInfo, type);
        // Must follow Serve, because the Show inside it resets IgnoreEscape to false.
        SetEscape(ignoreEscape: true);
        NoteText.SetActive(!isLuckyDrop);
        ShowOnLuckyDrop.SetActive(isLuckyDrop);
        if (type == eBattleContent.DiceRage && !isVictory)
        {
            AutoTry.SetActive(true);
            TryText.Key = "dungeon_served_by_bar";
        }

        // WantsRetry reads Type, which Serve has set by now. It is tested first so that the
        // dictionary is asked only for a standard dungeon.
        if (WantsRetry && UserContainer.Dungeon.Dungeons[type].UsableKeyCount > 0)
            Run(CoAutoTry());
    }

    public void ShowSweep(RewardInfo rewardInfo, eBattleContent type, int luckyDropCount)
    {
        IsSweep = true;
        Serve(rewardInfo, type);
        TitleText.Key = "dungeon_swept";
        SuperLuckyCount.SetActive(true);
        SweepLuckyDropCount.Set("0", luckyDropCount);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += () => Leave(retry: WantsRetry);
        CancelButton.Clicked += () => Leave(retry: false);
        btnBalloon.Clicked += BalloonLuckyDrop.Show;
        OnHide += () => UI.I.UICurrency?.StayOff();
    }

    private void Serve(RewardInfo rewardInfo, eBattleContent type)
    {
        Type = type;
        // Content without a dungeon entry counts as a multiple of 1 and gives 100; a multiple of 3
        // gives 300.
        int luckyPercent = 100 * (UserContainer.Dungeon.Dungeons.GetValueOrDefault(type)?.DisplayData.LuckyDropMult ?? 1);
        LuckyDropText.Set("0", luckyPercent);
        BalloonText.Set("0", luckyPercent);
        Show(withTween: true);
        SoundManager.I.PlaySFX("sfx_ui_pop_reward");
        UIRewardPart.SetMode(type);
        Run(CoShow(rewardInfo));
    }

    private IEnumerator<Wait> CoShow(RewardInfo rewardInfo)
    {
        // The reward part is given the whole time of the cloche, delay plus duration, and OK
        // appears only when its routine has ended.
        yield return Wait.For(UIRewardPart.CoSetAndAttract(rewardInfo, Cloche.Delay + Cloche.Duration));
        OkButton.SetActive(true);
    }

    private IEnumerator<Wait> CoAutoTry()
    {
        AutoTry.SetActive(true);
        CancelButton.SetActive(true);
        // A delay of 3 shows 3, 2 and 1 for a second each and then leaves; a delay of 0 leaves at
        // once.
        for (int seconds = DataTable.Info.DungeonAutoTryDelay; seconds > 0; seconds--)
        {
            TryText.Set("second", seconds);
            yield return Wait.RealSeconds(1);
        }

        Leave(retry: true);
    }

    /// <summary>Only the first of OK, Cancel and the countdown counts, although the closing popup lives on for a moment.</summary>
    private void Leave(bool retry)
    {
        if (IsClosing)
            return;

        // Ends the countdown as well, which would otherwise go on writing its seconds into the
        // closing popup.
        StopRoutines();
        Hide();
        // A sweep fought no battle, so there is none to repeat or to leave.
        if (IsSweep)
            return;

        if (retry)
            GameProcess.I.AutoTry();
        else
            GameProcess.I.EscapeDungeon(isRunaway: false);
    }
}

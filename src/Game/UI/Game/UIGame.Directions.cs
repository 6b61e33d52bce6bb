/*
 * Plays its shows as routines to wait on. CoVictoryDirection and CoDefeatDirection keep a banner
 * up for the length of the BattleResult tween, and CoShowBossAppear fades the bottom out while the
 * introduction plays. SetBanner is their common switch, used also by SetActiveDefeat for a banner
 * that stays. StopBossAppear ends the introduction, whether it has run out or is cut short.
 */
namespace Quorvan;

// The shows that the conductor waits for: a boss's introduction and the banners after a battle.
public sealed partial class UIGame
{
    private const float BottomFadeSeconds = 0.2f;

    [Bind] private readonly Tweener BattleResult = null!;
    [Bind] private readonly Node Victory = null!;
    [Bind] private readonly Node Defeat = null!;
    [Bind] private readonly Node TimeOut = null!;
    [Bind] private readonly UIGameBossAppear UIGameBossAppear = null!;
    [Bind] private readonly Group BottomCanvasGroup = null!;

    /// <summary>A boss is introduced in plain view.</summary>
    public bool IsBossAppearing => UIGameBossAppear.IsPlaying && UI.IsBattleInView;

    /// <summary>What the banner of combat power will tell after the introduction.</summary>
    public (BigValue Before, Toast.eCombat Type)? WaitingPower { get; set; }

    private bool HasBanner => Victory.IsActive || Defeat.IsActive || TimeOut.IsActive;

    public IEnumerator<Wait> CoVictoryDirection() => CoShowBanner(Victory, "sfx_ui_win");

    public IEnumerator<Wait> CoDefeatDirection(bool isTimeOver) =>
        isTimeOver ? CoShowBanner(TimeOut, "sfx_ui_timeisup") : CoShowBanner(Defeat, "sfx_ui_lose");

    /// <summary>The banner stays until it is taken down again or the next battle begins.</summary>
    public void SetActiveDefeat(bool isTimeOver, bool active) => SetBanner(isTimeOver ? TimeOut : Defeat, active);

    public void SetEnableRunaway(bool enable)
    {
        RunawayButton.IsInteractable = enable;
        RunawayButton.SetGrayscale(!enable);
    }

    public IEnumerator<Wait> CoShowBossAppear()
    {
        BottomCanvasGroup.TweenAlpha(0, BottomFadeSeconds);
        yield return Wait.For(UIGameBossAppear.CoPlay());
        StopBossAppear();
    }

    public void StopBossAppear()
    {
        UIGameBossAppear.Stop();
        // The fade has to stop before the alpha is restored, or it would go on pulling the group
        // towards 0.
        Tweens.Stop(BottomCanvasGroup.Node);
        BottomCanvasGroup.Alpha = 1;
        if (WaitingPower is not var (before, type))
            return;

        // Cleared before the toast, so that another call does not announce the same change twice.
        WaitingPower = null;
        Toast.I.ShowCombatPower(before, type);
    }

    private IEnumerator<Wait> CoShowBanner(Node banner, string sound)
    {
        SoundManager.I.PlaySFX(sound);
        SetBanner(banner, true);
        BattleResult.Restart();
        yield return Wait.Seconds(BattleResult.Duration);
        SetBanner(banner, false);
    }

    private void SetBanner(Node banner, bool isShown)
    {
        // The banners share one tween, which goes back to its start on each switch. CoShowBanner
        // therefore restarts it only after calling this.
        BattleResult.Rewind();
        banner.SetActive(isShown);
        RunawayButton.IsInteractable = !isShown;
    }

    /// <summary>
    /// Unlike SetBanner, this leaves the tween and RunawayButton as they are.
    /// </summary>
    private void HideBanners()
    {
        Victory.SetActive(false);
        Defeat.SetActive(false);
        TimeOut.SetActive(false);
    }
}

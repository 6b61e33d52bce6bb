/*
 * Covers the battle with a dim status screen and puts drawing, camera and sound into a sleep mode.
 * Show records the start time and gold, falls asleep and starts a loop that redraws the figures
 * each second. Dragging the slider past WakeValue wakes the game and hides the screen, and
 * OnDestroyed wakes it too. Both ways out go through SetAsleep, which ignores a repeated call.
 */
namespace Quorvan;

/// <summary>Saves power while the battle goes on unseen and unheard: only this screen is drawn, and less often.</summary>
public sealed class UIPopupSleepMode : UIBase
{
    private const float WakeValue = 0.9f;
    private const int FramesPerPicture = 3;

    [Bind] private readonly Button BlackButton = null!;
    [Bind] private readonly Node Battery = null!;
    [Bind] private readonly Text PercentageText = null!;
    [Bind] private readonly Image BatteryBarImage = null!;
    [Bind] private readonly Text TimeText = null!;
    [Bind] private readonly Text StageText = null!;
    [Bind] private readonly Text BattleTimeText = null!;
    [Bind] private readonly Text EarnedGoldText = null!;
    [Bind] private readonly Slider Slider = null!;

    private DateTime StartTime;
    private BigValue StartGold;
    private bool isAsleep;

    public void Show()
    {
        // The start values are taken before RefreshUI runs, since Refresh measures time and gold
        // against them.
        StartTime = Clock.Now;
        StartGold = UserContainer.Basic.Gold;
        SetAsleep(true);
        Show(withTween: false);
        Run(RefreshUI());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Slider.Changed += ValueChanged;
        BlackButton.Clicked += OnClickBlack;
    }

    protected override void Update()
    {
        // A drag let go at 0.9 or below springs back to 0. ValueChanged ignores such values, so
        // the reset cannot wake the game.
        if (Input.IsReleased && Slider.Value <= WakeValue)
            Slider.Value = 0;
    }

    /// <summary>Also when the game closes all its popups, which would otherwise leave the screen dark for good.</summary>
    protected override void OnDestroyed()
    {
        SetAsleep(false);
        base.OnDestroyed();
    }

    private static string DurationText(TimeSpan time)
    {
        // Seconds are dropped, and hours appear even at zero once there are days: 65 minutes give
        // 1 hour 5 minutes, and 24 hours 5 minutes give 1 day 0 hours 5 minutes. Math.Max keeps
        // the minutes from going negative if the clock was set back.
        string days = $"{time.Days}{Localizing.Get("day")} ", hours = $"{time.Hours}{Localizing.Get("hour")} ";
        string minutes = $"{Math.Max(0, time.Minutes)}{Localizing.Get("minute")}";
        return (time.Days > 0 ? days + hours : time.Hours > 0 ? hours : "") + minutes;
    }

    private void OnClickBlack() => Root.SetActive(!Root.IsActive);

    private void ValueChanged(float value)
    {
        if (value <= WakeValue)
            return;

        SetAsleep(false);
        Hide();
    }

    private void SetAsleep(bool sleeps)
    {
        // After a normal wake OnDestroyed asks again, and this check turns that into nothing.
        // Waking reaches the camera through Existing and not I, so a camera already gone at
        // teardown is skipped.
        if (isAsleep == sleeps)
            return;

        isAsleep = sleeps;
        Screen.FramesPerPicture = sleeps ? FramesPerPicture : 1;
        (sleeps ? GameCamera.I : GameCamera.Existing)?.SleepMode(sleeps);
        SoundManager.Existing?.SleepMode(sleeps);
    }

    private IEnumerator<Wait> RefreshUI()
    {
        while (true)
        {
            Refresh();
            yield return Wait.RealSeconds(1);
        }
    }

    private void Refresh()
    {
        // The level is a fraction, so 0.5 reads as 50%. When it is null the Battery node is hidden
        // and the bar is set to 0.
        float? level = Device.Current.BatteryLevel;
        Battery.SetActive(level is not null);
        BatteryBarImage.Fill = level ?? 0;
        PercentageText.Content = $"{level * 100:0.#}%";
        TimeText.Content = $"{Clock.LocalNow:HH:mm}";
        StageText.Set("stage", UserContainer.Basic.Stage);
        BattleTimeText.Content = DurationText(Clock.Now - StartTime);
        // This is the net change since Show: from 500 to 800 gives 300, and gold spent meanwhile
        // lowers it.
        EarnedGoldText.Content = (UserContainer.Basic.Gold - StartGold).ToText();
    }
}

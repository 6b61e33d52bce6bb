/*
 * Draws one buff of the record in UserContainer.Meditation, looked up by Index at each read, and
 * starts a sitting when its button is tapped. Refresh paints the whole cell at once, while
 * PlayGain first moves the bar from its present fill and leaves the rest to Refresh when the tween
 * ends. Update watches the clock and the buff, and repaints just the active part when something
 * visible has changed.
 */
namespace Quorvan;

/// <summary>One meditation buff: a lantern that is lit while the buff runs.</summary>
public sealed class UIGridCellMeditationBuff : Component
{
    /// <summary>Of the experience bar, in whole bars a second.</summary>
    private const float SPEED = 1;

    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly Text DurationText = null!;
    [Bind] private readonly Image ExpProgressImage = null!;
    [Bind] private readonly Node ExpProgressMax = null!;
    [Bind] private readonly Text ExpText = null!;
    [Bind("Level/Label")] private readonly Text LevelText = null!;
    [Bind("Level")] private readonly Tweener LevelIconTween = null!;
    [Bind] private readonly Particles effect_meditation_levelup = null!;
    [Bind] private readonly Node ActiveBG = null!;
    [Bind] private readonly Node Activing = null!;
    [Bind] private readonly Text RemainedTimeText = null!;
    [Bind] private readonly Button ActiveButton = null!;
    [Bind("ActiveButton/Line/Icon")] private readonly Node UIIconAds = null!;
    [Bind("ActiveButton/Line/Label")] private readonly Text ActiveText = null!;
    [Bind] private readonly Node Waiting = null!;

    private UIMeditation Parent = null!;
    private int Index;
    /// <summary>
    /// The whole seconds left at the last repaint. Update compares against it, so a running buff is
    /// redrawn about once a second and not on each frame.
    /// </summary>
    private int shownSeconds;

    /// <summary>Of the words and of the value: on the dark lantern, then on the lit one.</summary>
    public required Color[] TextColors { get; init; }
    public required Color[] ValueColors { get; init; }

    private UserMeditationBuffPart Buff => UserContainer.Meditation.Buffs[Index];

    public void Init(UIMeditation parent, int index)
    {
        Parent = parent;
        Index = index;
        NameText.Key = Localizing.GetKey(Buff.Data.Kind, isStatus: false);
        Refresh();
    }

    public void Refresh()
    {
        var buff = Buff;
        bool isMax = buff.Level >= buff.Data.MaxLevel;
        DurationText.Set("time", buff.IsFree ? DataTable.Info.MeditationFreeBuffDuration : DataTable.Info.MeditationBuffDuration);
        LevelText.Content = $"{buff.Level}";
        ValueText.Content = $"+{buff.Value.ToPercent0Text()}";
        ExpText.Content = $"{buff.Exp} / {buff.Data.NeedAdExp}";
        ExpText.SetActive(!isMax);
        // 3 of 4 gives 0.75. At the top level the bar is full whatever Exp holds.
        ExpProgressImage.Fill = isMax ? 1 : (float)buff.Exp / buff.Data.NeedAdExp;
        ExpProgressMax.SetActive(isMax);
        RefreshActive();
    }

    /// <summary>Fills the bar by the sitting that has just begun, and celebrates a new level.</summary>
    public void PlayGain(int beforeLevel)
    {
        // The lantern lights at once, but the level and the numbers wait for the tween, since a
        // full Refresh here would jump the bar to its end.
        RefreshActive();
        if (beforeLevel >= Buff.Data.MaxLevel)
            return;

        bool isLevelUp = Buff.Level > beforeLevel;
        // On a level up the bar first runs to full, and the Refresh after it drops it to the share
        // of the new level. Exp alone would send the bar backwards, for example from 0.75 to 0.
        float goal = isLevelUp ? 1 : (float)Buff.Exp / Buff.Data.NeedAdExp;
        // The time is the distance over SPEED: from 0.25 to 0.75 takes half a second.
        ExpProgressImage.TweenFill(goal, (goal - ExpProgressImage.Fill) / SPEED).WithEase(Ease.Linear).OnComplete(() =>
        {
            Refresh();
            if (!isLevelUp)
                return;

            LevelIconTween.Restart();
            effect_meditation_levelup.SetActive(true);
            effect_meditation_levelup.Play();
        });
    }

    protected override void OnCreated() => ActiveButton.Clicked += OnClickActive;

    protected override void Update()
    {
        // Activing doubles as the memory of what was last painted, so a buff that has started or
        // run out since then is noticed here.
        if (Buff.IsActive != Activing.IsActive || (Buff.IsActive && SecondsLeft() != shownSeconds))
            RefreshActive();
    }

    /// <summary>
    /// The cast cuts off the fraction, so 59.9 seconds count as 59.
    /// </summary>
    private int SecondsLeft() => (int)(Buff.EndTime - Clock.Now).TotalSeconds;

    private void RefreshActive()
    {
        bool isLit = Buff.IsActive;
        ActiveBG.SetActive(isLit);
        Activing.SetActive(isLit);
        ActiveButton.SetActive(!isLit);
        UIIconAds.SetActive(!Buff.IsFree);
        ActiveText.Key = Buff.IsFree ? "common_free" : "meditation_sit";
        // Both colour arrays need at least two entries, picked by whether the buff runs.
        NameText.Color = DurationText.Color = TextColors[isLit ? 1 : 0];
        ValueText.Color = ValueColors[isLit ? 1 : 0];
        shownSeconds = SecondsLeft();
        RemainedTimeText.Content = Buff.EndTime.ToStringWithColon();
    }

    private void OnClickActive()
    {
        // Asked before either kind of sitting, so a tap made while a reset is reserved closes the
        // popup and adds nothing to the record.
        if (UIMeditation.IsReservedTimeReset)
            Parent.CloseForNewDay();
        else if (Buff.IsFree)
            SitForFree();
        else
            AdsPlayer.Offer("Meditation", () => Sit(isFree: false), Waiting.SetActive, AnalyticsManager.ToStringMeditationIndex(Index));
    }

    private void SitForFree()
    {
        Sit(isFree: true);
        // Saved after the sitting, so that the save holds the new buff.
        UserContainer.I.Save(isCloud: false);
    }

    private void Sit(bool isFree)
    {
        SoundManager.I.PlaySFX("sfx_ui_meditation_upgrade");
        Buff.AddBuff(Index, isFree);
    }
}

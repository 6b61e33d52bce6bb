namespace Quorvan;

/// <summary>The button of the current guide quest. A tap claims it when it is complete, and else shows where it is done.</summary>
public sealed class UIGuideQuest : Component
{
    private const float PunchDelay = 0.2f;
    private const float PunchStrength = 0.1f;
    private const float PunchSeconds = 0.2f;
    private const float CompleteDelay = 0.5f;

    /// <summary>From its place on the battlefield to the sky above the fairies' clearing.</summary>
    private const float FarmLift = 544;

    /// <summary>The canvas order between the battle display and a boss's introduction.</summary>
    private const int BattleOrder = -2;

    /// <summary>The slide is on the top node, which is never hidden, so a claim ends properly even if a dungeon follows at once.</summary>
    [Bind(From.Self)] private readonly Tweener Tween = null!;

    [Bind(From.Self)] private readonly Canvas Canvas = null!;
    [Bind] private readonly Button RootButton = null!;
    [Bind] private readonly Image Ground = null!;
    [Bind] private readonly Node OnQuest = null!;
    [Bind] private readonly Node QuestComplete = null!;
    [Bind] private readonly Particles effect_quest_touch = null!;
    [Bind] private readonly Particles effect_quest_touch_scenario = null!;
    [Bind] private readonly Node effect_quest_active = null!;
    [Bind] private readonly Node effect_quest_active_scenario = null!;
    [Bind] private readonly Node effect_quest_complete_active_scenario = null!;
    [Bind] private readonly UIRedDot UIRedDot = null!;
    [Bind] private readonly Text QuestNumberText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Node Progress = null!;
    [Bind] private readonly Image ProgressImage = null!;
    [Bind] private readonly Text ProgressText = null!;
    [Bind] private readonly Image QuestRewardIconImage = null!;
    [Bind] private readonly Image RewardIconImage = null!;
    [Bind] private readonly Text RewardText = null!;

    private bool Touchable;
    private bool isOverFarm;
    private Routine? GuideRoutine;

    /// <summary>False from a claim until the next quest is drawn; reports must not show that one early.</summary>
    private bool showsCurrentQuest;

    /// <summary>Where the reward starts its flight.</summary>
    public Vector2 RewardPos => ProgressText.Node.Position;

    private static GuideQuestObserver Chain => GuideQuestObserver.I;
    private static Quest Quest => Chain.Quest!;
    private static bool IsStory => Quest.IsKind(eQuest.ContentUnlock);

    /// <summary>Draws the current quest and slides in.</summary>
    public void Set()
    {
        var row = Chain.Data;
        StopRoutines();
        showsCurrentQuest = true;
        QuestNumberText.Set("quest", row.GetOrder()).Key = "guide_quest_number";
        QuestRewardIconImage.Sprite = RewardIconImage.Sprite = row.RewardType.GetIcon();
        RewardText.Content = $"{row.RewardValue}";
        Quest.ShowName(NameText);
        Ground.Sprite = GameDef.GetSprite(IsStory ? "button_slice_green_mission" : "button_slice_blue_mission");
        effect_quest_active_scenario.SetActive(IsStory);
        effect_quest_touch.SetActive(false);
        effect_quest_touch_scenario.SetActive(false);
        RefreshProgress();
        Tween.Restart();
    }

    public void RefreshImmediate()
    {
        if (!showsCurrentQuest)
            return;

        if (Quest.IsComplete)
            RefreshComplete();
        else
            RefreshProgress();
    }

    /// <summary>Once the chain has ended it stays hidden.</summary>
    public void Show(bool active) => RootButton.SetActive(active && !UserContainer.Basic.IsLastQuestQuestClear);

    /// <summary>Over the farm it keeps out of the fairies' way.</summary>
    public void SetOverFarm(bool isOver)
    {
        if (isOver != isOverFarm)
            RootButton.Node.AnchoredPosition += new Vector2(0, isOver ? FarmLift : -FarmLift);
        isOverFarm = isOver;
        Canvas.Order = isOver ? null : BattleOrder;
    }

    /// <summary>Slides out, if it is in view, and comes back with whatever quest is current by then.</summary>
    public void Rewind()
    {
        showsCurrentQuest = false;
        Touchable = false;
        GuideRoutine?.Stop();
        Tween.PlayBackwards();
        if (!Tween.IsPlaying)
            Chain.Reset(withRefresh: true);
    }

    /// <summary>Leaves it as it looks, for a scene that is being left without its quest.</summary>
    public void Stop()
    {
        Touchable = false;
        Tween.Pause();
        StopRoutines();
    }

    protected override void OnCreated()
    {
        RootButton.Clicked += OnClickRoot;
        Tween.Completed += OnArrived;
        Tween.Rewound += () => Chain.Reset(withRefresh: true);
    }

    private static IEnumerator<Wait> CoPlayTouchEffect(Particles effect)
    {
        effect.SetActive(true);
        yield return Wait.RealSeconds(effect.LongestDuration);
        effect.SetActive(false);
    }

    private void OnArrived()
    {
        if (Quest.IsComplete)
        {
            Run(CoRefreshComplete());
            return;
        }

        Touchable = true;
        Chain.ShowGuideFinger(removableSelf: false);
    }

    private void RefreshProgress()
    {
        QuestComplete.SetActive(false);
        UIRedDot.SetActive(false);
        OnQuest.SetActive(true);
        if (IsStory)
        {
            // There is nothing to do but listen.
            ProgressText.Content = "1/1";
            ProgressImage.Fill = 1;
        }
        else
        {
            Quest.ShowProgress(ProgressText, ProgressImage);
        }
    }

    /// <summary>Reports of a complete quest go on coming, but it calls the player only once.</summary>
    private void RefreshComplete()
    {
        if (QuestComplete.IsActive)
            return;

        Chain.ShowGuideFinger(removableSelf: false, isQuiestComplete: true);
        effect_quest_complete_active_scenario.SetActive(IsStory);
        effect_quest_active.SetActive(!IsStory);
        SoundManager.I.PlaySFX("sfx_ui_complete_guide_quest");
        QuestComplete.SetActive(true);
        UIRedDot.SetActive(true);
        OnQuest.SetActive(false);
    }

    /// <summary>For a quest that arrives complete: the full bar is seen for a moment first.</summary>
    private IEnumerator<Wait> CoRefreshComplete()
    {
        yield return Wait.Seconds(PunchDelay);
        Progress.PunchScale(PunchStrength, PunchSeconds).WithLoops(2);
        yield return Wait.Seconds(CompleteDelay);
        RefreshComplete();
        Touchable = true;
    }

    private void OnClickRoot()
    {
        if (!Touchable)
            return;

        if (Quest.IsComplete)
        {
            Claim();
        }
        else if (!IsStory)
        {
            GuideRoutine?.Stop();
            GuideRoutine = Run(Quest.CoShowGuide());
        }
        else if (UI.GetCount() == 0 && !GameProcess.I.IsWaveChanging)
        {
            // During the set-up of a stage it would keep the lesson that falls due there from starting.
            ContentObserver.I.PlayTutorial(Quest.SubKind_ContentUnLock);
        }
    }

    private void Claim()
    {
        Touchable = false;
        SoundManager.I.PlaySFX("sfx_ui_button_reward");
        Run(CoPlayTouchEffect(IsStory ? effect_quest_touch_scenario : effect_quest_touch));
        Chain.QuestClear();
        UIRedDot.SetActive(false);
    }
}

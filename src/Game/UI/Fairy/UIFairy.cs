/*
 * Connects the farm's buttons and gauges with FairyFarm and the fairy record. OnCreated wires the
 * clicks once, here and through InitAutoMerge and InitSlot, and Show then redraws every part.
 * After that a gauge changes when its refresh method is called, while Update moves what depends on
 * time: the summon's recharge bar and the display of automatic merging. A summon is asked of the
 * farm, whose answer decides between an effect and a pause in the toasts.
 */
namespace Quorvan;

/// <summary>
/// The display around the farm's field. It keeps no numbers: whoever changes one calls its refresh. This file holds the summon button,
/// the gauges and the plain buttons.
/// </summary>
public sealed partial class UIFairy : Component
{
    [Bind] private readonly Node FairyInfoRoot = null!;
    [Bind] private readonly Button BlackBackgroundButton = null!;
    [Bind] private readonly UILongPressButton SummonLongPressButton = null!;
    [Bind] private readonly Image SummonProgressForeImage = null!;
    [Bind] private readonly Text SummonButtonText = null!;
    [Bind] private readonly Button MoonlightButton = null!;
    [Bind] private readonly Image MoonlightProgressForeImage = null!;
    [Bind] private readonly Text MoonlightProgressText = null!;
    [Bind] private readonly UIRemainedTimeBalloon UIRemainedTimeBalloon = null!;
    [Bind] private readonly Button FoodButton = null!;
    [Bind] private readonly Image FoodProgressImage = null!;
    [Bind] private readonly Text FieldFairyCountText = null!;
    [Bind] private readonly UIBalloon UIBalloon_Food = null!;
    [Bind] private readonly Button UpgradeButton = null!;
    [Bind] private readonly Button SortButton = null!;

    /// <summary>While it is above 0, a refused summon shows no toast.</summary>
    private float ToastHoldTime;

    private Routine? moonlightRoutine;

    public required Tweener[] MoonlightTweens { get; init; }
    public required Tweener[] FoodTweens { get; init; }

    private static FairyFarm Farm => FairyFarm.I;
    private static UserFairyData Record => UserContainer.Fairy;

    /// <summary>
    /// Brings the whole display up to date, with the balloons closed and the moonlight bar set at
    /// once. The summon count has no call of its own here because RefreshBlessing redraws it.
    /// </summary>
    public void Show()
    {
        UIBalloon_Food.Hide();
        UIBalloon_Merge.Hide();
        RefreshMoonlight(isAnim: false);
        RefreshFood();
        RefreshUpgradeButton();
        RefreshAutoMergeButton();
        RefreshBlessing();
        SetMergeRewardResetTime();
        RefreshSlot();
    }

    public void RefreshSummon() => SummonButtonText.Set("current", Record.SummonCount).Set("max", Farm.SummonMax);

    /// <param name="isAnim">On a hidden farm the bar then waits for the next showing.</param>
    public void RefreshMoonlight(bool isAnim)
    {
        float share = (float)Record.MoonlightCount / Farm.MoonlightMax;
        // An earlier movement is stopped in both cases. Left running, it would pull the bar back
        // to its old target or work against the new one.
        moonlightRoutine?.Stop();
        // The moving bar's target is held between 0 and 1, but the text is not: 120 of 100 moves
        // to a full bar and reads 120 / 100.
        if (isAnim)
            moonlightRoutine = Run(CoProgressMoonlight(Math.Clamp(share, 0, 1)));
        else
            MoonlightProgressForeImage.Fill = share;
        MoonlightProgressText.Content = $"{Record.MoonlightCount} / {Farm.MoonlightMax}";
    }

    public void RefreshFood()
    {
        var look = FairyGraphics.I;
        float share = (float)Farm.FieldFairyCount / Farm.FoodMax;
        FieldFairyCountText.Content = $"{Farm.FieldFairyCount} / {Farm.FoodMax}";
        // Equal whole numbers divide to exactly 1, so the comparison needs no tolerance. Full is
        // tested first, because a share of 1 can pass the test for the warning too.
        FieldFairyCountText.Color = share == 1 ? look.FoodFullColor
            : share >= DataTable.Info.FairyFoodWarning ? look.FoodWarningColor
            : look.FoodNormalColor;
        FoodProgressImage.Fill = share;
    }

    public void RefreshUpgradeButton() => UpgradeButton.SetActive(Farm.IsShowUpgrade);

    public void PlayTween_NotEnoughFood() => FoodTweens.Play();

    public void PlayTween_NotEnoughMoonlight() => MoonlightTweens.Play();

    public void ShowFairyInfo(FairyObject fairy, eFairyHeadUp headUp) => Assets.Instantiate<UIFairyInfo>(
        FairyGraphics.I.UIFairyInfo.Key, FairyInfoRoot, balloon => balloon.Show(fairy, headUp), owner: fairy.Node);

    public Node GetSummonButtonTransform() => SummonLongPressButton.Node;

    public Node GetMoonlightButtonTransform() => MoonlightButton.Node;

    /// <summary>In the world.</summary>
    public Vector2 GetUpgradeButtonPos() => UpgradeButton.Node.Position;

    protected override void OnCreated()
    {
        BlackBackgroundButton.Clicked += OnClickClose;
        SummonLongPressButton.OnUpdate = Summon;
        SummonLongPressButton.Init(eLongPressType.FairySummon);
        MoonlightButton.Clicked += () => UIRemainedTimeBalloon.Show("fairy_moonlight_balloon", false, DataTable.Info.FairyMoonlightCost);
        FoodButton.Clicked += UIBalloon_Food.Show;
        UpgradeButton.Clicked += OnClickUpgrade;
        // Without a controller the click does nothing.
        SortButton.Clicked += () => Farm.Controller?.Sort(ascending: false);
        InitAutoMerge();
        InitSlot();
    }

    protected override void Update()
    {
        // It may run far below 0, since it is only compared with 0 and is set afresh when a new
        // pause begins.
        ToastHoldTime -= Clock.RealDelta;
        float secondsLeft = (float)(GameTime.I.FairySummonNextRechargeTime - Clock.Now).TotalSeconds;
        // The bar fills as the next recharge comes near: with 15 of 60 seconds left it stands at 1
        // - 0.25 = 0.75. At the maximum the time left is ignored and the bar stays full.
        SummonProgressForeImage.Fill = Record.SummonCount < Farm.SummonMax ? 1 - secondsLeft / Farm.RechargeTime : 1;
        UpdateAutoMerge();
    }

    private static void OnClickClose() => UI.GameTab?.SelectTab(UIGameTab.eTab.None);

    private static void OnClickUpgrade() => UI.ShowPopup<UIFairyUpgrade>(popup => popup.Show());

    /// <summary>
    /// The long-press button calls this again and again while it is held. The first refusal may
    /// show a toast and starts the hold time; refusals within that time are silent and do not
    /// lengthen it, so a long press brings a toast now and then and not at every call.
    /// </summary>
    private void Summon()
    {
        bool mayToast = ToastHoldTime <= 0;
        if (Farm.Summon(mayToast))
        {
            // The effect is started and not waited for, so the next summon need not wait for its
            // end.
            Tasks.Forget(GameDef.PlayUIEffectAsync(FairyGraphics.I.FairySummonButtonEffect, SummonLongPressButton.Node));
            VibrateManager.I.ViberateIOS();
        }
        else if (mayToast)
        {
            ToastHoldTime = GlobalGraphics.I.ToastHoldTime;
        }
    }

    private IEnumerator<Wait> CoProgressMoonlight(float target)
    {
        var bar = MoonlightProgressForeImage;
        // Filling and emptying have their own speeds. The direction is settled once, as the bar
        // moves towards the target and cannot pass it.
        float speed = bar.Fill > target ? FairyGraphics.I.MoonlightEmptySpeed : FairyGraphics.I.MoonlightFillSpeed;
        // The exact comparison ends the loop because the last step lands on the target itself and
        // not merely near it.
        while (bar.Fill != target)
        {
            yield return Wait.NextFrame;
            float step = speed * Clock.RealDelta;
            // Clamps the target to what can be reached in this frame. With a step of 0.1 and a
            // target of 0.9, a bar at 0.5 goes to 0.6; at 0.85 the range of 0.75 to 0.95 holds the
            // target, so the bar becomes 0.9. The speed must not be negative, or the lower limit
            // would exceed the upper one and Math.Clamp would throw.
            bar.Fill = Math.Clamp(target, bar.Fill - step, bar.Fill + step);
        }
    }
}

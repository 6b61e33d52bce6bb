/*
 * Runs the popup over the record in UserContainer.Meditation. Show fills the lanterns and the
 * reward cells, RefreshWithDirection plays what a sitting changed, and OnClickReceiveRewards pays.
 * Two counters drive the track: OpenedStep is how many steps are open, ReceivedStep how many are
 * paid. When a reset is reserved, this popup starts the new day as it hides, through OnHide, so
 * the track is not renewed under the player's eyes.
 */
namespace Quorvan;

/// <summary>The meditation buffs as three lanterns, and the diamonds that each day's first sittings open step by step.</summary>
public sealed class UIMeditation : UIBase
{
    private const float OpenStepSeconds = 0.5f;

    [Bind("UIGridCellMeditationBuff")] private readonly UIGridCellMeditationBuff[] UIGridCellMeditationBuffs = null!;
    [Bind("UIGridCellMeditationReward")] private readonly UIGridCellMeditationReward[] UIGridCellMeditationRewards = null!;
    [Bind] private readonly UIGridCellMeditationReward UIGridCellMeditationRewardsComplete = null!;
    [Bind] private readonly Node[] LightArrow = null!;
    [Bind] private readonly Text AdsCountText = null!;
    [Bind("Root/Caption")] private readonly Text Caption = null!;
    [Bind] private readonly Node AutoMeditationLink = null!;
    [Bind] private readonly Button ShortCutButton = null!;
    [Bind] private readonly SkeletonView Hero = null!;

    /// <summary>
    /// Tells MakeUpForReset that the popup was closed by CloseForNewDay, so open steps are paid
    /// even where the record would keep them overnight.
    /// </summary>
    private bool IsForceHide;

    public static bool IsReservedTimeReset => Record.IsReservedTimeReset;

    private static UserMeditationData Record => UserContainer.Meditation;
    private static IReadOnlyList<int> Amounts => DataTable.Info.MeditationReward_List;
    private static ShopData Cushion => DataTable.I.GetShopData(eItemEffect.AutoMeditation, 0);

    public override void Show(bool withTween)
    {
        Hero.LoadRestingHero();

        foreach (var (index, cell) in UIGridCellMeditationBuffs.Index())
            cell.Init(this, index);
        // Each cell reads the amount at its own position, so the list needs an entry for every
        // step cell.
        foreach (var (step, cell) in UIGridCellMeditationRewards.Index())
            cell.Init(this, step, Amounts[step]);
        // The bonus carries the index of the last step, so it changes state together with it: of
        // five steps it has index 4 and becomes receivable when OpenedStep reaches 5.
        UIGridCellMeditationRewardsComplete.Init(this, Amounts.Count - 1, DataTable.Info.MeditationReward_Complete);
        RefreshArrows();
        RefreshShortCut();

        base.Show(withTween);

        // A buff above level 1, or with any experience, shows that meditation has been used
        // before.
        bool isKnown = Record.Buffs.Exists(buff => buff.Level > 1 || buff.Exp > 0);
        ContentObserver.I.EnterScreen(eContentUnlock.Meditation, 0, isKnown);
    }

    public void Refresh(int index) => UIGridCellMeditationBuffs[index].Refresh();

    /// <summary>After a sitting, with what the record held before it.</summary>
    public void RefreshWithDirection(int index, int beforeLevel, int beforeStep)
    {
        // The count before the sitting is also the index of the step it opens: from 2 open steps,
        // cell 2 is next. On a full track there is no such cell, and the lantern alone is played.
        if (beforeStep < Amounts.Count)
            Run(CoOpenNextReward(beforeStep));
        UIGridCellMeditationBuffs[index].PlayGain(beforeLevel);
        RefreshShortCut();
    }

    public void RewardRefresh()
    {
        Array.ForEach(UIGridCellMeditationRewards, cell => cell.Refresh());
        UIGridCellMeditationRewardsComplete.Refresh();
        RefreshArrows();
    }

    /// <summary>Pays all open steps, and with the last of them the bonus.</summary>
    public void OnClickReceiveRewards()
    {
        if (Record.ReceivableReward)
        {
            SoundManager.I.PlaySFX("sfx_ui_button_reward");
            // The counter moves past each cell as it is paid: at ReceivedStep 1, cell 1 is paid
            // and the counter becomes 2. Leaving it unmoved would pay the same cell again.
            while (Record.ReceivableReward)
                Pay(UIGridCellMeditationRewards[Record.ReceivedStep++]);
            // Stands inside the outer check, so the bonus is paid by the same call that pays the
            // last step. A later tap finds nothing receivable and does not reach it.
            if (Record.ReceivedStep == Amounts.Count)
                Pay(UIGridCellMeditationRewardsComplete);

            UserContainer.I.Save(isCloud: false);
            RewardRefresh();
        }

        // Checked even when nothing was paid, so the red dot follows the record either way.
        RedDot.I.Check(RedDot.KEY_MEDITATION);
    }

    /// <summary>A sitting must not count for the steps of a day that is over.</summary>
    public void CloseForNewDay()
    {
        Toast.I.ShowKey("toast_0003");
        // Must be set before Hide, because the handler of OnHide reads it.
        IsForceHide = true;
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnHide += MakeUpForReset;
        ShortCutButton.Clicked += OnClickAutoMeditationShop;
    }

    private static void Pay(UIGridCellMeditationReward cell) =>
        UserContainer.I.Add(eCurrency.Dia, cell.Amount, cell.Node.Position, eAttractLocation.Popup, isStay: false, isWaitDelay: false);

    private static void OnClickAutoMeditationShop()
    {
        // Walks a copy of the list, as hiding a popup may change the children.
        foreach (var popup in UI.I.PopupRoot.Children.ToList())
            popup.Get<UIBase>()?.Hide();

        UI.GameTab?.SelectTab(UIGameTab.eTab.Shop);
        UI.UIShop?.SelectTab(UIShop.eTab.Package);
        UI.UIShop?.SetScrollToPackage(Cushion.TID);
    }

    private void RefreshArrows()
    {
        foreach (var (step, arrow) in LightArrow.Index())
            arrow.SetActive(step < Record.OpenedStep);
        AdsCountText.Content = $"{Record.OpenedStep}/{Amounts.Count}";
        Caption.Key = Record.OpenedStep < Amounts.Count ? "meditation_diamonds" : "meditation_diamonds_tomorrow";
    }

    /// <summary>
    /// Called again after a sitting, since that may lift a buff to the level at which the link
    /// appears.
    /// </summary>
    private void RefreshShortCut() => AutoMeditationLink.SetActive(GameProcess.I.IsMainStage
        && Record.Buffs.Exists(buff => buff.Level >= Cushion.UnlockValue)
        && !UserContainer.Shop.ExistsEffect(eItemEffect.AutoMeditation));

    /// <summary>A sitting opens one step; the bonus follows the last a moment later.</summary>
    private IEnumerator<Wait> CoOpenNextReward(int step)
    {
        RefreshArrows();
        UIGridCellMeditationRewards[step].Refresh();
        yield return Wait.RealSeconds(OpenStepSeconds);
        UIGridCellMeditationRewardsComplete.Refresh();
    }

    /// <summary>A full track that was not claimed waits for the next day's reset, as it does when this popup is closed.</summary>
    private void MakeUpForReset()
    {
        if (!IsReservedTimeReset)
            return;

        // Paying comes before StartNewDay, as it works from the counters of the day that is over.
        // An ordinary close skips it when the record keeps its steps overnight; a forced one does
        // not.
        if (IsForceHide || !Record.KeepsStepsOvernight)
            OnClickReceiveRewards();
        Record.StartNewDay();
        RedDot.I.Check(RedDot.KEY_MEDITATION);
    }
}

/*
 * Shows a time box in one of two ways, chosen by the method that opens it. ShowInfoPopup describes
 * a box by its id and may offer to put it into a slot; ShowRemainPopup sets slotIndex, which makes
 * Update follow the countdown. Both end in CoShow, which fills in the content and then opens the
 * popup. Hurrying a box changes only its state in the TimeBoxManager, and Update picks the result
 * up from there.
 */
namespace Quorvan;

/// <summary>
/// A box and its content. A stored box can be put into a slot from here; one in a slot counts down, can be hurried with videos or
/// diamonds, and closes the popup when it is complete.
/// </summary>
public sealed class UIPopupTimeBox : UIBase
{
    private const int NoSlot = -1;

    [Bind] private readonly Node UITimeBoxEffectRoot = null!;
    [Bind] private readonly Node UITimeBoxItemCellRoot = null!;
    [Bind] private readonly SkeletonView Box = null!;
    [Bind] private readonly Text UITimeBoxTimeText = null!;
    [Bind("Title/TitleText")] private readonly Text UITimeBoxNameText = null!;
    [Bind] private readonly Button ButtonUnlock = null!;
    [Bind] private readonly Button ButtonQuickOpenAD = null!;
    [Bind] private readonly Button ButtonQuickOpenDia = null!;
    [Bind] private readonly Node BoxIsZeroText = null!;
    [Bind] private readonly Node SlotIsZeroText = null!;
    [Bind("ButtonQuickOpenDia/Price/CostText")] private readonly PriceLabel QuickOpenDiaCostText = null!;
    [Bind] private readonly Text QuickOpenADCountText = null!;
    [Bind] private readonly Node QuickOpenADCount = null!;
    [Bind] private readonly Text MinutesOpenADText = null!;
    [Bind] private readonly Node ADQuickOpenText = null!;

    private TimeBoxData data = null!;
    /// <summary>
    /// Stays at NoSlot for a box shown by its id, which keeps Update idle.
    /// </summary>
    private int slotIndex = NoSlot;

    private static TimeBoxManager Boxes => TimeBoxManager.I;

    public void ShowInfoPopup(int boxTID)
    {
        data = DataTable.I.GetTimeBoxData(boxTID)!;
        bool hasBox = !Boxes.IsEmptyTimeBox(data.BoxGrade);
        UITimeBoxTimeText.Set("time", data.UnlockDuration).Set("unit", new TextEntry("minute")).Key = "table_time";
        BoxIsZeroText.SetActive(!hasBox);
        // Just one of three shows: the note that there is no box, the note that no slot is free,
        // or the button. A player without a box sees the first, even if the slots are full too.
        SlotIsZeroText.SetActive(hasBox && Boxes.IsFullAllSlot);
        ButtonUnlock.SetActive(hasBox && !Boxes.IsFullAllSlot);
        Run(CoShow());
    }

    public void ShowRemainPopup(int slot)
    {
        // Must come first, as the time and the buttons below are read by this index.
        slotIndex = slot;
        data = DataTable.I.GetTimeBoxData(Boxes.GetSlotTimeBoxTid(slot))!;
        ButtonQuickOpenDia.SetActive(true);
        UpdateRemainTimeText();
        RefreshButton();
        Run(CoShow());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ButtonUnlock.Clicked += OnUnlockButton;
        ButtonQuickOpenAD.Clicked += OnAdButton;
        ButtonQuickOpenDia.Clicked += OnQuickOpenButton;
    }

    protected override void Update()
    {
        // A closing popup must not go on, or a completed box would call Hide again in each frame.
        if (slotIndex == NoSlot || IsClosing)
            return;

        UpdateRemainTimeText();
        if (Boxes.IsCompleteTimeBoxUnlock(slotIndex))
            Hide();
        else
            RefreshButton();
    }

    /// <summary>The box may have completed by itself while the player thought it over.</summary>
    private static void BuyQuickOpen(int slot, int cost)
    {
        // Nothing is charged in that case.
        if (Boxes.IsCompleteTimeBoxUnlock(slot))
            return;

        UserContainer.I.Add(eCurrency.Dia, -cost);
        // Ending the time now completes the box, and Update then closes the popup if it is still
        // open.
        Boxes.SetTimeBoxUnlockTime(slot, Clock.Now);
    }

    private IEnumerator<Wait> CoShow()
    {
        UITimeBoxNameText.Key = data.BoxNameKey;
        Box.Skin = data.SkinName;
        Assets.Instantiate(data.EffectName, UITimeBoxEffectRoot);
        var cells = new Cells<UITimeBoxItemCell>(UITimeBoxItemCellRoot);
        // The popup opens only when all reward cells are there, so it does not appear half filled.
        yield return Wait.For(cells.Add(data.GetTimeBoxRewardList(), (cell, row) => cell.Init(row)));
        Show(withTween: true);
    }

    private void UpdateRemainTimeText()
    {
        var remainingTime = Boxes.GetRemainingTime(slotIndex);
        // This format writes no minus sign, so five seconds past the end would read as 00:00:05
        // without the lower bound.
        UITimeBoxTimeText.Content = (remainingTime > TimeSpan.Zero ? remainingTime : TimeSpan.Zero).ToString(@"hh\:mm\:ss");
    }

    private void RefreshButton()
    {
        int videos = Boxes.GetTimeBoxAdMaxViewCount(slotIndex);
        bool videoOpensBox = Boxes.IsRemainAdTime(slotIndex);
        // Show writes the cost and its result decides the colour: grey if it returns false. It
        // runs each frame because the cost is worked out anew from the slot.
        ButtonQuickOpenDia.SetGrayscale(!QuickOpenDiaCostText.Show(eCurrency.Dia, Boxes.CalculateQuickOpenCost(slotIndex)));
        // The videos left, then the most allowed: with 3 allowed and 1 seen it reads "2/3".
        QuickOpenADCountText.Content = $"{videos - Boxes.GetTimeBoxAdCurrentViewCount(slotIndex)}/{videos}";
        // Part minutes are cut off, so 29.5 reads as 29.
        MinutesOpenADText.Set("0", (int)Boxes.GetAdReduction(slotIndex).TotalMinutes).Key = "timebox_video_minutes";
        ButtonQuickOpenAD.SetActive(Boxes.IsTimeBoxViewAd(slotIndex));
        // The count and the text that replaces it take turns: when a video would open the box, the
        // count is hidden.
        QuickOpenADCount.SetActive(!videoOpensBox);
        ADQuickOpenText.SetActive(videoOpensBox);
    }

    private void OnUnlockButton()
    {
        // A second tap during the closing tween would put another box into a slot.
        if (IsClosing)
            return;

        Boxes.AddTimeBoxSlot(data);
        Hide();
    }

    /// <summary>
    /// Needs no answer here, since Update reads the time and the video count again in each frame.
    /// </summary>
    private void OnAdButton() => Boxes.OfferVideo(slotIndex);

    private void OnQuickOpenButton()
    {
        // The box may have completed since the last Update, and then there is nothing left to buy.
        if (Boxes.IsCompleteTimeBoxUnlock(slotIndex))
            return;

        // Worked out once and handed on, so the player pays the price that the question named,
        // even if the cost has changed before the answer.
        int cost = Boxes.CalculateQuickOpenCost(slotIndex);
        if (UserContainer.I.Check(eCurrency.Dia, cost))
            Popup.I.ShowUseCurrency(eCurrency.Dia, cost, Localizing.Get("popup_0033"), () => BuyQuickOpen(slotIndex, cost));
        else
            Toast.I.ShowKey("toast_0007");
    }
}

/*
 * Fills the detail popup of one buddy. Show hands the base a list of TIDs for the arrows; the base
 * sets TID and calls Refresh, which draws the type labels, the damage figure, the status rows and
 * the traits. The arrows and a successful level-up lead to Refresh again, and Buddy is looked up
 * by the current TID each time.
 */
namespace Quorvan;

/// <summary>A buddy, with one tab for its numbers and one for its traits.</summary>
public sealed partial class UIBuddyDetail : UIGradedItemDetail
{
    [Bind("TypeText")] private readonly Text[] TypeTexts = null!;
    [Bind] private readonly UITabGroup Tabs = null!;
    [Bind] private readonly Node Status = null!;
    [Bind] private readonly Node Trait = null!;
    [Bind] private readonly Text DPSText = null!;
    [Bind(From.Below)] private readonly UIGridCellBuddyStatus[] UIGridCellBuddyStatuses = null!;
    [Bind] private readonly UIBalloon UIBalloon = null!;

    public enum eTab { Status, Trait }

    public UserBuddyPart Buddy => UserContainer.Buddy.Buddies[TID];

    protected override UIItemPage Owner => UI.Buddy!;
    protected override eStatus OwnedStatus => eStatus.BuddyAttackRate;

    /// <param name="isSlot">The arrows step through the line-up instead of all buddies.</param>
    public void Show(BuddyData data, bool isSlot, bool isDescPopup)
    {
        Show(data.TID, isSlot ? Equipped : UserContainer.Buddy.Parts.Select(buddy => buddy.TID), isDescPopup);
        // The arrows do not pass through here, so turning to a neighbour keeps the open tab, while
        // each Show starts on Status.
        SelectTab(eTab.Status);
    }

    public void SelectTab(eTab tab) => Tabs.Select((int)tab);

    /// <param name="width">0 lets the words decide.</param>
    public void ShowBalloon(Node target, string message, int width)
    {
        UIBalloon.SetText(message, width);
        UIBalloon.ShowAbove(target);
    }

    protected override bool LevelUp() => UserContainer.Buddy.LevelUp(TID);

    protected override void Refresh()
    {
        base.Refresh();
        // Zip stops at the shorter side, so labels beyond the end of TypeList are left untouched.
        foreach (var (label, type) in TypeTexts.Zip(Buddy.Data.TypeList))
        {
            label.Node.Parent!.SetActive(type != eBuddyType.None);
            label.Key = type == eBuddyType.None ? null : $"buddy_type_{type}";
        }

        // GetShownLevel is at least 1, so a buddy at level 0 shows the figure for level 1.
        DPSText.Content = (UserContainer.I.Attack * Buddy.GetDPSMultipiler(Buddy.GetShownLevel())).ToText();
        foreach (var (row, status) in UIGridCellBuddyStatuses.Zip(GameDef.BuddyStatuses))
            row.Init(Buddy, status);
        RefreshTraits();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Tabs.OnTab = OnTab;
        Tabs.SetActive(GameFeature.BuddyTrait.Use);
        WireTraits();
    }

    private void OnTab(int tab)
    {
        Status.SetActive(tab == (int)eTab.Status);
        Trait.SetActive(tab == (int)eTab.Trait);
    }
}

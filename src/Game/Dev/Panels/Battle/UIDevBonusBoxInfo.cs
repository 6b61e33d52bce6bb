/*
 * Edits the bonus box on screen through its cheat methods and offers a list of rows to pick its
 * content from. The buttons are wired in Start, which leaves the base's OnCreated to wire the
 * close button.
 */
namespace Quorvan;

/// <summary>Chooses what the open bonus box holds.</summary>
public sealed class UIDevBonusBoxInfo : UIDevPopupBase
{
    [Bind] private readonly Button ResetRecvCount = null!;
    [Bind] private readonly Button ReRoll = null!;
    [Bind] private readonly Button ShowScroll = null!;
    [Bind] private readonly Button MinCount = null!;
    [Bind] private readonly Button MaxCount = null!;
    [Bind] private readonly Button RollCount = null!;
    [Bind] private readonly Node goScrollRoot = null!;
    [Bind] private readonly UIDevGridCell_BonusBox goScrollItem = null!;

    private readonly List<UIDevGridCell_BonusBox> listScrollItem = [];

    /// <summary>
    /// Looked up at every use, so a press without an open box does nothing, and a box opened later
    /// is still found.
    /// </summary>
    private static UIBonusBoxInfo? Box => UI.Get<UIBonusBoxInfo>();

    protected override void Start()
    {
        ResetRecvCount.Clicked += () => UserContainer.UserBonusBox.ResetDaily();
        ReRoll.Clicked += () => Box?.CHEAT_ReRoll();
        ShowScroll.Clicked += OnClickShowScroll;
        MinCount.Clicked += () => Box?.CHEAT_SetCountMin();
        MaxCount.Clicked += () => Box?.CHEAT_SetCountMax();
        RollCount.Clicked += () => Box?.CHEAT_ReRollCount();
    }

    private static void OnClickPick(int tid) => Box?.CHEAT_Set(tid);

    private void OnClickShowScroll()
    {
        goScrollRoot.SetActive(!goScrollRoot.IsActive);
        // The rows are copied from the hidden template at the first press only; later presses just
        // show or hide them.
        if (listScrollItem.Count > 0)
            return;

        foreach (var row in DataTable.I.GetBonusBoxDataList())
        {
            listScrollItem.Add(CopyOf(goScrollItem));
            listScrollItem[^1].Set(row, OnClickPick);
        }
    }
}

/*
 * Init stores the item's TID, then draws the picture and the equip marks from the page and the
 * user's data. Refresh and RefreshEquipState can later be called apart, but both rely on the TID
 * that Init set. Taps leave through the handlers wired in OnCreated: the frame calls the
 * subclass's ShowDetail, while plus and minus pass the TID to the page.
 */
namespace Quorvan;

/// <summary>One item in a page's list. A tap opens its popup; in equip mode a plus or minus puts it on or takes it off.</summary>
public abstract class UIGridCellItem : Component
{
    private const float EquippedAlpha = 0.5f;

    [Bind(From.Above)] private readonly UIItemPage page = null!;
    [Bind] private readonly Button FrameButton = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Node EquippedMark = null!;
    [Bind] private readonly Button PlusButton = null!;
    [Bind] private readonly Button MinusButton = null!;

    public int TID { get; private set; }

    [Bind] protected Image FrameImage { get; private set; } = null!;
    [Bind] protected Image IconImage { get; private set; } = null!;
    [Bind] protected Text LevelText { get; private set; } = null!;
    [Bind] protected CopiesBar Copies { get; private set; } = null!;

    public void Init(int tid)
    {
        TID = tid;
        Refresh();
        RefreshEquipState();
    }

    public void Refresh()
    {
        Draw();
        Lock.SetActive(!page.IsOwned(TID));
    }

    /// <summary>
    /// An item that is not owned gets no mark. An owned one gets plus or minus in equip mode, and
    /// outside it only the equipped mark, if worn.
    /// </summary>
    public void RefreshEquipState()
    {
        bool isOwned = page.IsOwned(TID);
        bool isEquipped = isOwned && page.IsEquipped(TID);
        bool isEquipMode = UserContainer.Basic.IsEquipMode;
        ShowMarks(equipped: isEquipped && !isEquipMode, plus: isOwned && !isEquipped && isEquipMode, minus: isEquipped && isEquipMode);
    }

    /// <summary>Makes it a mere picture of the item, for the copy that waits for its slot.</summary>
    public void RefreshSelected()
    {
        ShowMarks(equipped: false, plus: false, minus: false);
        Copies.HideArrow();
        FrameButton.IsEnabled = false;
    }

    protected abstract void ShowDetail();

    protected virtual void Draw()
    {
        var item = UserContainer.I.GetItemPart(page.Category, TID)!;
        FrameImage.Sprite = GameDef.Frames[item.Grade];
        IconImage.Sprite = item.GetOwnedIcon();
        LevelText.Content = $"Lv {item.GetShownLevel()}";
        Copies.Show(item, countsAtMax: false);
    }

    protected override void OnCreated()
    {
        FrameButton.Clicked += ShowDetail;
        // TID is read at the tap, so a cell given another item by Init acts on the new one.
        PlusButton.Clicked += () => page.Equip(TID);
        MinusButton.Clicked += () => page.Unequip(TID);
    }

    /// <summary>
    /// Sets all marks and the alpha on each call, so nothing lingers from the previous state; only
    /// the minus dims the picture.
    /// </summary>
    private void ShowMarks(bool equipped, bool plus, bool minus)
    {
        EquippedMark.SetActive(equipped);
        PlusButton.SetActive(plus);
        MinusButton.SetActive(minus);
        FrameImage.Alpha = IconImage.Alpha = minus ? EquippedAlpha : 1;
    }
}

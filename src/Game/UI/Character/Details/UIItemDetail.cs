namespace Quorvan;

/// <summary>The popup of one item, with arrows to its neighbours and buttons that equip it and level it.</summary>
public abstract class UIItemDetail : UIBase
{
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind] private readonly Tweener Showpiece = null!;
    [Bind] private readonly Node Buttons = null!;
    [Bind] private readonly Button EquipButton = null!;
    [Bind] private readonly Button UnequipButton = null!;

    private List<int> Pages = [];
    private int Page;

    protected int TID { get; private set; }

    /// <summary>It only describes the item, as for an offer in the shop.</summary>
    protected bool IsDescPopup { get; private set; }

    [Bind] protected Text NameText { get; private set; } = null!;
    [Bind] protected Image IconImage { get; private set; } = null!;
    [Bind] protected Text LevelText { get; private set; } = null!;
    [Bind] protected CopiesBar Copies { get; private set; } = null!;
    [Bind] protected Text OwnedEffectText { get; private set; } = null!;
    [Bind] protected Button LevelUpButton { get; private set; } = null!;

    /// <summary>The page that the item belongs to.</summary>
    protected abstract UIItemPage Owner { get; }

    /// <summary>The items in the slots, in their order.</summary>
    protected IEnumerable<int> Equipped => Owner.Slots.Where(tid => tid > 0);

    protected abstract bool IsMaxLevel { get; }

    /// <summary>Draws all that it says about the item.</summary>
    protected abstract void Refresh();

    /// <summary>Answers whether anything was spent.</summary>
    protected abstract bool LevelUp();

    /// <param name="pages">What the arrows step through; with none there are no arrows.</param>
    protected void Show(int tid, IEnumerable<int> pages, bool isDescPopup)
    {
        IsDescPopup = isDescPopup;
        Pages = isDescPopup ? [] : [.. pages];
        Page = Math.Max(Pages.IndexOf(tid), 0);
        LeftButton.SetActive(Pages.Count > 0);
        RightButton.SetActive(Pages.Count > 0);
        Buttons.SetActive(!isDescPopup);
        Init(tid);
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LeftButton.Clicked += () => Turn(-1);
        RightButton.Clicked += () => Turn(1);
        EquipButton.Clicked += OnClickEquip;
        UnequipButton.Clicked += OnClickUnequip;
        LevelUpButton.Clicked += OnClickLevelUp;
    }

    private void Init(int tid)
    {
        TID = tid;
        EquipButton.SetActive(!Owner.IsEquipped(tid));
        EquipButton.SetGrayscale(!Owner.IsOwned(tid) || !Owner.HasOpenSlot);
        UnequipButton.SetActive(Owner.IsEquipped(tid));
        Refresh();
    }

    private void Turn(int step)
    {
        Page = (Page + step + Pages.Count) % Pages.Count;
        Init(Pages[Page]);
        Showpiece.Restart();
    }

    private void OnClickEquip()
    {
        if (!Owner.IsOwned(TID))
        {
            Toast.I.ShowKey("costume_ui_0004");
            return;
        }

        Owner.Equip(TID);
        Hide();
    }

    private void OnClickUnequip()
    {
        Owner.Unequip(TID);
        Hide();
    }

    private void OnClickLevelUp()
    {
        if (!LevelUp())
        {
            Toast.I.ShowKey(!Owner.IsOwned(TID) ? "costume_ui_0004" : IsMaxLevel ? "toast_item_max_level" : "toast_item_no_copies");
            return;
        }

        Refresh();
        Showpiece.Restart();
    }
}

namespace Quorvan;

/// <summary>The clockmaker's shelf at the top of the upgrade list: a glass dome for each slot, and the drawer of stored boxes.</summary>
public sealed class UITimeBox : Component
{
    [Bind(From.Below)] private readonly UITimeBoxSlot[] timeBoxSlots = null!;

    private UIGameBasicUpgrade owner = null!;
    private UITimeBoxInventory? inventory;

    [Bind] public Button UITimeBoxInventoryOpenButton { get; private set; } = null!;

    /// <summary>Null until it is first asked for.</summary>
    public UITimeBoxInventory? UITimeBoxInventory => inventory.IfAlive();

    public void Init(UIGameBasicUpgrade list)
    {
        owner = list;
        foreach (var (index, slot) in timeBoxSlots.Index())
            slot.Init(index);
    }

    public void AddSlot(int slot) => timeBoxSlots[slot].AddSlot();

    public void RefreshSlot(int slot) => timeBoxSlots[slot].RefreshSlot();

    public void OnTimeBoxInventoryButton()
    {
        owner.MoveScrollToTop();
        if (UITimeBoxInventory is not null)
            ShowInventory(true);
        else if (UITimeBoxInventoryOpenButton.IsInteractable)
            Run(CoCreateInventory());
    }

    /// <summary>The drawer lies over the list, which must not move away from under it.</summary>
    public void ShowInventory(bool isShown)
    {
        UITimeBoxInventory?.SetActive(isShown);
        UITimeBoxInventoryOpenButton.SetActive(!isShown);
        owner.CanScroll = !isShown;
    }

    protected override void OnCreated() => UITimeBoxInventoryOpenButton.Clicked += OnTimeBoxInventoryButton;

    /// <summary>A dungeon may begin before the drawer has arrived.</summary>
    protected override void OnEnabled() => UITimeBoxInventoryOpenButton.IsInteractable = true;

    private IEnumerator<Wait> CoCreateInventory()
    {
        UITimeBoxInventoryOpenButton.IsInteractable = false;
        yield return Wait.For(UI.Create<UITimeBoxInventory>(UI.Get("UITimeBoxInventoryRoot")!, drawer =>
        {
            inventory = drawer;
            drawer.Init(this);
        }));
        yield return Wait.For(UITimeBoxInventory!.Cells);
        UITimeBoxInventoryOpenButton.IsInteractable = true;
        ShowInventory(true);
    }
}

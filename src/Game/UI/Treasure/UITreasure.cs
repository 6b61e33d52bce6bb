namespace Quorvan;

/// <summary>The treasure page: a cabinet that holds only what is owned, in the order in which it came.</summary>
public sealed class UITreasure : UISwapPage
{
    [Bind] private readonly Button GachaButton = null!;
    [Bind] private readonly Node EmptyText = null!;

    public override eCategory Category => eCategory.Treasure;
    public override IReadOnlyList<int> Slots => [.. Enumerable.Range(0, DataTable.Info.TreasureMaxSlot).Select(slot => Record.Slots[slot])];

    protected override IEnumerable<int> Listed => DataTable.I.GetTreasureDataList().Select(row => row.TID).Where(IsOwned);
    protected override (eStatus, long) OwnedEffect => (eStatus.BasicAttackDamageRate, UserContainer.I.TreasureOwnedEffect);
    protected override bool AbleLevelUp => Record.CanLevelUp();
    protected override string BadgeKey => RedDot.KEY_TREASURELEVEL;

    private static UserTreasureData Record => UserContainer.Treasure;

    public override bool IsOwned(int tid) => Record.HasTreasure(tid);

    /// <summary>After treasures were drawn or levelled, or a slot has opened.</summary>
    public void Refresh()
    {
        if (IsShown)
            OnShown();
    }

    /// <summary>For a developer's reset of the record.</summary>
    public void ClearOwn()
    {
        AllScrollView.Content.ReleaseChildren();
        ListCells.Clear();
        Refresh();
    }

    protected override void Put(int slot, int tid) => GameProcess.I.EquipTreasure(slot, tid);

    protected override void LevelUpAll() => Record.LevelUpAllTreasure();

    protected override void OnShown()
    {
        base.OnShown();
        EmptyText.SetActive(Record.GetOwnTreasureTypeCount() == 0);
        AddCells();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GachaButton.Clicked += () => UI.ShowPopup<UITreasureGachaMenu>(popup => popup.Show(withTween: true));
    }
}

/*
 * Builds its lists at Start by copying a template row for each line of the data tables. Fill
 * serves the four kinds of items through their base classes, while basic upgrades have rows of
 * their own. Each copy's Init adds it to the all row of its tab, so the all row is refreshed only
 * once its rows are in. Later changes from elsewhere reach the rows through RefreshEquipState and
 * RefreshBasicUpgrades.
 */
namespace Quorvan;

/// <summary>A row for every basic upgrade, skill, buddy, piece of gear and costume, and for each tab one that edits them all.</summary>
public sealed class UIDevCharacter : UIDevPopupBase
{
    [Bind] private readonly DevTabs Tabs = null!;
    [Bind] private readonly UIDevGridCell_BasicUpgradeAll UIDevGridCell_BasicUpgradeAll = null!;
    [Bind] private readonly UIDevGridCell_BasicUpgrade UIDevGridCell_BasicUpgrade = null!;
    [Bind] private readonly DevAllItemsRow UIDevGridCell_SkillAll = null!;
    [Bind] private readonly DevAllItemsRow UIDevGridCell_BuddyAll = null!;
    [Bind] private readonly DevAllItemsRow UIDevGridCell_GearAll = null!;
    [Bind] private readonly DevAllItemsRow UIDevGridCell_CostumeAll = null!;
    [Bind] private readonly DevItemRow UIDevGridCell_Skill = null!;
    [Bind] private readonly DevItemRow UIDevGridCell_Buddy = null!;
    [Bind] private readonly DevItemRow UIDevGridCell_Gear = null!;
    [Bind] private readonly DevItemRow UIDevGridCell_Costume = null!;

    private readonly List<DevItemRow> itemRows = [];

    /// <summary>
    /// The number of a value is the index given to Tabs, from 0 for Common to 4 for Costume, so the
    /// order here must match that of the tabs.
    /// </summary>
    public enum eTab { Common, Skill, Buddy, Gear, Costume, Max }

    public static UIDevCharacter? I => DevInstance<UIDevCharacter>.Value;

    public void SelectTab(eTab tab)
    {
        Stage.Service<Memory>().Tab = tab;
        Tabs.Show((int)tab);
    }

    /// <summary>After something was put on or taken off.</summary>
    public void RefreshEquipState() => itemRows.ForEach(row => row.Refresh(false));

    public void RefreshBasicUpgrades() => UIDevGridCell_BasicUpgradeAll.Refresh();

    protected override void Start()
    {
        DevInstance<UIDevCharacter>.Value = this;
        Tabs.OnClick = tab => SelectTab((eTab)tab);
        // Opens the tab that was chosen last.
        SelectTab(Stage.Service<Memory>().Tab);

        var tables = DataTable.I;
        foreach (var line in tables.GetBasicUpgradeDataList())
            CopyOf(UIDevGridCell_BasicUpgrade).Init(line, UIDevGridCell_BasicUpgradeAll);
        // Waits for the whole list, because the all row compares the levels of its rows.
        RefreshBasicUpgrades();
        Fill(UIDevGridCell_SkillAll, UIDevGridCell_Skill, tables.GetHeroSkillDataList());
        Fill(UIDevGridCell_BuddyAll, UIDevGridCell_Buddy, tables.GetBuddyDataList());
        Fill(UIDevGridCell_GearAll, UIDevGridCell_Gear, tables.GetGearDataList());
        Fill(UIDevGridCell_CostumeAll, UIDevGridCell_Costume, tables.GetCostumeDataList());
    }

    /// <summary>
    /// The template decides which kind of row is made; table gives only the TIDs.
    /// </summary>
    private void Fill(DevAllItemsRow all, DevItemRow template, IEnumerable<TableRow> table)
    {
        foreach (var item in table)
            CopyOf(template).Init(item.TID, all);
        itemRows.AddRange(all.Rows);
        // Nothing was changed yet, so drawing is enough.
        all.Refresh(false);
    }

    /// <summary>Outlasts the panel.</summary>
    private sealed class Memory
    {
        /// <summary>
        /// Starts at Common, the enum's zero.
        /// </summary>
        public eTab Tab { get; set; }
    }
}

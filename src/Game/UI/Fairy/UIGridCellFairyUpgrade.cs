/*
 * Draws one upgrade from its saved level and the data tables, and buys the next level at a click.
 * Refresh chooses the next row as CostData and passes it to ShowNext, which works out the price;
 * RefreshCostColor only tests those stored values against the purse again. A level below zero
 * means locked, zero means open but not bought. A purchase runs from OnClickUpgrade through Buy to
 * the farm, then back to Refresh and the parent list.
 */
namespace Quorvan;

/// <summary>One upgrade of the farm: its level, its value now and next, and the button that buys the next.</summary>
public sealed class UIGridCellFairyUpgrade : Component
{
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Text CurrentValueText = null!;
    [Bind] private readonly Node NextArrow = null!;
    [Bind] private readonly Text NextValueText = null!;
    [Bind] private readonly Button UpgradeButton = null!;
    [Bind("UpgradeButton/Caption")] private readonly Text UpgradeText = null!;
    [Bind] private readonly Image UnlockImage = null!;
    [Bind("UpgradeButton/Price/Coin")] private readonly Image CostIconImage = null!;
    [Bind] private readonly PriceLabel CostText = null!;
    [Bind] private readonly Node Max = null!;
    [Bind] private readonly Button Lock = null!;
    [Bind] private readonly Text LockText = null!;
    private UIFairyUpgrade Parent = null!;
    private int SortIndex;

    /// <summary>The row of the next level; null at the last.</summary>
    private FairyUpgradeData? CostData;

    /// <summary>
    /// The gold price of the next level as ShowNext last computed it; zero when that level costs
    /// another currency.
    /// </summary>
    private BigValue CostGold;

    [Bind] public Node BG { get; private set; } = null!;

    public FairyUpgradeDisplayData DisplayData { get; private set; } = null!;
    public bool IsMaxLevel => Level == DataTable.I.GetFairyUpgradeLastLevel(Kind);

    private eFairyUpgrade Kind => DisplayData.Kind;
    private int Level => UserContainer.Fairy.UpgradeLevels[DisplayData.TID];

    /// <summary>
    /// False at the last level, where CostData is null. Gold is compared with the computed CostGold
    /// because the row's Cost is only an input to that price; other currencies are checked against
    /// Cost itself.
    /// </summary>
    private bool IsAffordable => CostData is { } cost
        && (cost.CostType == eCurrency.Gold ? CostGold <= UserContainer.Basic.Gold : UserContainer.I.Check(cost.CostType, cost.Cost));

    /// <summary>Of the locked upgrades only the first is shown.</summary>
    private bool IsBehindALock => SortIndex > 0 && !UserContainer.Fairy.IsUnlocked(DisplayData)
        && UserContainer.Fairy.UpgradeLevels[DataTable.I.GetSortedFairyUpgradeDisplayDataList()[SortIndex - 1].TID] < 0;

    public void Init(UIFairyUpgrade parent, FairyUpgradeDisplayData displayData, int sortIndex)
    {
        Parent = parent;
        DisplayData = displayData;
        SortIndex = sortIndex;
        Node.Name += $"_{Kind}";
        IconImage.Sprite = GameDef.GetSprite(displayData.IconImage);
        LockText.Set("level", displayData.UnlockLevel);
        Refresh();
    }

    public void Refresh()
    {
        int shownLevel = Math.Max(Level, 1);
        var current = DataTable.I.GetFairyUpgradeData(Kind, shownLevel)!;
        // Levels -1 and 0 both lead to the row of level 1, and level 3 leads to that of level 4.
        CostData = IsMaxLevel ? null : DataTable.I.GetFairyUpgradeData(Kind, Math.Max(Level + 1, 1));

        // With saved levels 3, -1 and -1 in sort order, and the last two not unlocked, the second
        // row is shown and the third is hidden.
        SetActive(!IsBehindALock);
        Lock.SetActive(Level < 0);
        Max.SetActive(IsMaxLevel);
        UpgradeButton.SetActive(!IsMaxLevel && Level >= 0);
        UnlockImage.SetActive(Level <= 0);
        UpgradeText.Key = Level > 0 ? "fairy_upgrade" : "fairy_upgrade_unlock";
        NextArrow.SetActive(!IsMaxLevel);
        NextValueText.SetActive(!IsMaxLevel);

        NameText.Set("name", new TextEntry(Localizing.GetKey(Kind))).Set("level", shownLevel);
        DescText.Set("level", current.ValueList[1]).Key = DisplayData.DescKey;
        CurrentValueText.Content = ValueText(current, isBought: Level > 0);
        if (CostData is not null)
            ShowNext(CostData);
    }

    public void RefreshCostColor()
    {
        CostText.SetPayable(IsAffordable);
        UpgradeButton.SetGrayscale(!IsAffordable);
        UnlockImage.SetGrayscale(!IsAffordable);
    }

    protected override void OnCreated()
    {
        UpgradeButton.Clicked += OnClickUpgrade;
        Lock.Clicked += OnClickUpgrade;
    }

    /// <summary>
    /// Rounds to a whole percent, so 0.256 becomes 26; an exact half goes to the even number, so
    /// 0.125 becomes 12.
    /// </summary>
    private static string Percent(float share) => ((int)Math.Round(share * 100)).ToPercent0Text();

    /// <param name="isBought">Without it, the value before the first level.</param>
    private string ValueText(FairyUpgradeData row, bool isBought)
    {
        // Skate and Magnet show the gain alone, hence 0 before the first level. Moonlight, Summon
        // and Food add it to BasicValue, so a base of 10 and a gain of 5 read 15. The other kinds
        // use the value below, where a bought figure replaces BasicValue instead of adding to it.
        float gain = isBought ? row.ValueList[0] : 0;
        float value = isBought ? gain : DisplayData.BasicValue;
        return Kind switch
        {
            eFairyUpgrade.Pedigree => Localizing.Get("fairy_ui_0007").Replace("{level}", $"{value}"),
            eFairyUpgrade.Skate => Percent(gain),
            eFairyUpgrade.Moonlight or eFairyUpgrade.Summon or eFairyUpgrade.Food => $"{DisplayData.BasicValue + gain}",
            eFairyUpgrade.Evolution =>
                Localizing.Get("fairy_ui_0008").Replace("{level}", $"{row.ValueList[1]}").Replace("{rate}", Percent(value)),
            eFairyUpgrade.Magnet => $"{gain}{Localizing.Get("second")}",
            _ => Percent(value),
        };
    }

    private void ShowNext(FairyUpgradeData next)
    {
        NextValueText.Content = ValueText(next, isBought: true);
        // Has to be set before IsAffordable is read further down, which would otherwise compare
        // the purse with the previous level's price.
        CostGold = next.CostType == eCurrency.Gold ? StageInfo.GetGoldPerStage(next.Cost) * next.Gold_Correct : 0;
        CostIconImage.Sprite = next.CostType.GetIcon();
        var price = next.CostType == eCurrency.Gold ? CostGold : next.Cost;
        CostText.Show(UIGridCellCurrency.AmountText(next.CostType, price), IsAffordable);
        RefreshCostColor();
    }

    private void OnClickUpgrade()
    {
        // The lock is tested first because CostData already holds the row of level 1 then, and a
        // full purse would otherwise let a locked upgrade be bought.
        if (Level < 0)
            Toast.I.Show(Localizing.Get("toast_fairy_0006").Replace("{level}", $"{DisplayData.UnlockLevel}"));
        else if (IsAffordable)
            Buy();
        else if (CostData?.CostType == eCurrency.VantorPudding)
            UI.ShowPopup<UIFairyTip>(popup => popup.Show());
        else
            Toast.I.ShowKey("toast_0001");
    }

    private void Buy()
    {
        SoundManager.I.PlaySFX("sfx_ui_button_0002");
        // IsAffordable has ruled out a null CostData. The gold goes in as a negative change, zero
        // for other currencies, and Refresh must follow because it reads the level anew.
        FairyFarm.I.LevelUp(DisplayData, CostData!, -CostGold);
        Refresh();
        UI.Bump(IconImage.Node);
        Parent.OnBought();
    }
}

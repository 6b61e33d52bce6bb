namespace Quorvan;

// What the player's records call after a change, so that they need not know which views show it.
public sealed partial class UI
{
    public void Refresh(eCurrency currency)
    {
        if (currency == eCurrency.Gold)
            Game?.RefreshGold();
        Get<UIFairyUpgrade>()?.RefreshCostColor();
        CellOf(currency)?.Refresh();
    }

    public void Refresh(eCurrency[]? currencies) => Array.ForEach(currencies ?? [], Refresh);

    public void Refresh(eStatus status) => Game?.RefreshUpgrade(status);

    public void RefreshFairyBlessing()
    {
        FairyFarm.I.UIFairy?.RefreshBlessing();
        FairyFarm.I.UIFairy?.RefreshAutoMergeButton();
        Dungeon?.Refresh();
        UIShop?.RefreshSpecialPackages(eItemEffect.FairyBlessing);
    }
}

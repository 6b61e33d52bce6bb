namespace Quorvan;

// What the player's records call after a change, so that they need not know which views show it.
public sealed partial class UI
{
    public void Refresh(eCurrency currency)
    {
        if (currency == eCurrency.Gold)
            Game?.RefreshGold();
        CellOf(currency)?.Refresh();
    }

    public void Refresh(eCurrency[]? currencies) => Array.ForEach(currencies ?? [], Refresh);

    public void Refresh(eStatus status) => Game?.RefreshUpgrade(status);

    public void RefreshFairyBlessing()
    {
        Scenes.Only<UIFairy>()?.RefreshBlessing();
        Scenes.Only<UIFairy>()?.RefreshAutoMergeButton();
        Scenes.Only<UIDungeon>()?.Refresh();
        UI.UIShop?.RefreshSpecialPackages(eItemEffect.FairyBlessing);
    }
}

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

    /// <summary>Does nothing yet: the fairy, dungeon and shop screens that show the blessing are not built.</summary>
    public void RefreshFairyBlessing()
    {
    }
}

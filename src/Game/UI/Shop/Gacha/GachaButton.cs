/*
 * Shows the size and price of one draw and tells whether it can be paid. Refresh looks for a
 * ticket first and falls back to the price in Dia, and both cases end in Show, which also takes
 * ready values from a caller. Nothing is spent here: a click is only passed on to the subscribers
 * of Clicked.
 */
namespace Quorvan;

/// <summary>A button for one size of draw: how many items, and what it costs. What cannot be paid is red on grey.</summary>
public sealed class GachaButton : Component
{
    [Bind(From.Self)] private readonly Button Button = null!;
    [Bind("Caption")] private readonly Text NumberText = null!;
    [Bind("Price/Coin")] private readonly Image CurrencyImage = null!;
    [Bind] private readonly PriceLabel CostText = null!;

    public event Action? Clicked
    {
        add => Button.Clicked += value;
        remove => Button.Clicked -= value;
    }

    /// <summary>A large draw takes a ticket while there is one.</summary>
    public static bool CanPay(eCategory category, eGachaQuantity kind) =>
        TicketsFor(category, kind) > 0 || UserContainer.I.Check(eCurrency.Dia, DiaCost(kind));

    public void Refresh(eCategory category, eGachaQuantity kind)
    {
        // Three tickets for a large draw read 3/1, held against needed. With none, the Dia cost
        // appears, and CanPay decides its colour.
        int tickets = TicketsFor(category, kind);
        int number = UserContainer.Shop.Gachas[category].Numbers[kind];
        if (tickets > 0)
            Show(number, category.ToCurrency(), $"{tickets}/1", canPay: true);
        else
            Show(number, eCurrency.Dia, $"{DiaCost(kind)}", CanPay(category, kind));
    }

    public void Show(int number, eCurrency currency, string cost, bool canPay)
    {
        NumberText.Set("number", number);
        CurrencyImage.Sprite = currency.GetIcon();
        CostText.Show(cost, canPay);
        Button.SetGrayscale(!canPay);
    }

    /// <summary>
    /// A small draw counts as having no tickets, even when the player holds some, so it is always
    /// priced in Dia.
    /// </summary>
    private static int TicketsFor(eCategory category, eGachaQuantity kind) =>
        kind == eGachaQuantity.Large ? UserContainer.I.GetCurrency(category) : 0;

    private static int DiaCost(eGachaQuantity kind) =>
        kind == eGachaQuantity.Large ? DataTable.Info.GachaLargeCost : DataTable.Info.GachaSmallCost;
}

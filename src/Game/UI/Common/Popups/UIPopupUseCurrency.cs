namespace Quorvan;

/// <summary>Asks whether to spend an amount of a currency.</summary>
public sealed class UIPopupUseCurrency : UIPopup
{
    [Bind] private readonly Image CurrencyImage = null!;
    [Bind] private readonly Text CurrencyAmount = null!;

    public void Init(eCurrency currency, int amount, string message, bool onlyOk)
    {
        Init(message, onlyOk);
        CurrencyImage.Sprite = currency.GetIcon();
        CurrencyAmount.Content = $"{amount}";
    }
}

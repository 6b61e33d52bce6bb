namespace Quorvan;

/// <summary>The inside of a building. While it is open, the bar shows its currencies in front of it.</summary>
public abstract class UIKingdomPopup : UIBase
{
    protected void ShowWithCurrencies(params eCurrency[] currencies)
    {
        Show(withTween: true);
        if (UI.I.UICurrency is not { } bar)
            return;

        bar.Set(currencies);
        UI.I.Refresh(currencies);
        bar.SetFront(true);
        OnHide += () =>
        {
            bar.SetFront(false);
            bar.Set(eCurrency.Dia);
        };
    }
}

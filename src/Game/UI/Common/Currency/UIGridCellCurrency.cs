namespace Quorvan;

/// <summary>One currency on the bar. It is shown either for a screen or just for a fly-in, and only hidden the same way.</summary>
public sealed class UIGridCellCurrency : Component
{
    /// <summary>The order of a bar that a screen has lifted; a fly-in lifts to 1 and leaves this one alone.</summary>
    public const int ScreenFront = 2;

    [Bind(From.Self)] private readonly Canvas CurrencyCanvas = null!;
    [Bind] private readonly Text CurrencyText = null!;

    private BigValue shown;

    [Bind] public Image CurrencyIconImage { get; private set; } = null!;

    public eCurrency Currency { get; private set; }

    /// <summary>The fly-ins on their way to this cell.</summary>
    public int AttractCount { get; private set; }

    public bool IsTempShow { get; private set; }

    private BigValue Balance =>
        Currency == eCurrency.Gold ? UserContainer.Basic.Gold : UserContainer.Basic.Currencies.GetValueOrDefault(Currency);

    public void Set(eCurrency currency, bool withRefresh)
    {
        Currency = currency;
        CurrencyIconImage.Sprite = currency.GetIcon();
        if (withRefresh)
            Refresh();
    }

    public void Refresh() => ShowAmount(Balance);

    /// <summary>Shows what there was before a gain that is already booked, even if a refresh has given it away.</summary>
    public void HoldBack(BigValue gain) =>
        ShowAmount(BigValue.Max(0, AttractCount > 1 ? BigValue.Min(shown, Balance - gain) : Balance - gain));

    public void CountUp(BigValue share) => ShowAmount(BigValue.Min(shown + share, Balance));

    /// <summary>A screen takes over a cell that a fly-in is showing, but never the other way round.</summary>
    public void Show(bool isTempShow)
    {
        IsTempShow = isTempShow && (IsTempShow || !Node.IsActive);
        SetActive(true);
    }

    public void Hide(bool isTempShow)
    {
        if (IsTempShow == isTempShow)
            SetActive(false);
    }

    public void SetFront(int level, bool force)
    {
        if (force || CurrencyCanvas.Order != ScreenFront)
            CurrencyCanvas.Order = level > 0 ? level : null;
    }

    public void AddAttractCount() => AttractCount++;

    public void SubtractAttractCount() => AttractCount--;

    /// <summary>Gold and fairy jewels are written in letter units, all others in plain digits.</summary>
    internal static string AmountText(eCurrency currency, BigValue amount) =>
        currency is eCurrency.Gold or eCurrency.FairyJewel ? amount.ToText() : $"{amount}";

    private void ShowAmount(BigValue amount) => CurrencyText.Content = AmountText(Currency, shown = amount);
}

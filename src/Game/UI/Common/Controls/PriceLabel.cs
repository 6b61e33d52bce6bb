namespace Quorvan;

/// <summary>The number on a button that costs something. It turns red while the price cannot be paid.</summary>
public sealed class PriceLabel : Component
{
    [Bind(From.Self)] private readonly Text text = null!;

    private Color payableColor;

    /// <summary>Answers whether it can be paid.</summary>
    public bool Show(eCurrency currency, int price)
    {
        bool isPayable = UserContainer.I.Check(currency, price);
        Show($"{price}", isPayable);
        return isPayable;
    }

    public void Show(string price, bool isPayable)
    {
        text.Content = price;
        SetPayable(isPayable);
    }

    public void SetPayable(bool isPayable)
    {
        text.Color = isPayable ? payableColor : GlobalGraphics.I.RedColor;
        text.OutlineColor = text.OutlineColor.WithAlpha(isPayable ? 0 : 1);
    }

    protected override void OnCreated() => payableColor = text.Color;
}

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
        text.Content = $"{price}";
        text.Color = isPayable ? payableColor : GlobalGraphics.I.RedColor;
        text.OutlineColor = text.OutlineColor.WithAlpha(isPayable ? 0 : 1);
        return isPayable;
    }

    protected override void OnCreated() => payableColor = text.Color;
}

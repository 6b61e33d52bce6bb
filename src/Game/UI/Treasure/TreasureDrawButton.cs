namespace Quorvan;

/// <summary>A button that pays for one treasure or for ten and draws them, or says that the stones are too few.</summary>
public sealed class TreasureDrawButton : Component
{
    [Bind(From.Self)] private readonly Button button = null!;
    [Bind] private readonly Text Caption = null!;
    [Bind] private readonly PriceLabel CostText = null!;

    /// <summary>The result waits in <see cref="UserContainer.GachaResultItems"/>.</summary>
    public event Action? Drawn;

    public required eGachaQuantity Kind { get; init; }

    private int Cost => UserContainer.CountOfTreasures(Kind) * DataTable.Info.TreasureGachaCost;

    public void Refresh()
    {
        Caption.Set("number", UserContainer.CountOfTreasures(Kind));
        button.SetGrayscale(!CostText.Show(eCurrency.RainbowStone, Cost));
    }

    protected override void OnCreated() => button.Clicked += OnClick;

    private void OnClick()
    {
        if (!UserContainer.I.Check(eCurrency.RainbowStone, Cost))
        {
            Toast.I.ShowKey("toast_0001");
            return;
        }

        if (UserContainer.I.GachaTreasure(Kind) is null)
            return;

        UI.Treasure?.Refresh();
        Drawn?.Invoke();
    }
}

namespace Quorvan;

/// <summary>A button that pays for one treasure or for ten and draws them, or says that the stones are too few.</summary>
public sealed class TreasureDrawButton : Component
{
    [Bind(From.Self)] private readonly GachaButton button = null!;

    /// <summary>The result waits in <see cref="UserContainer.GachaResultItems"/>.</summary>
    public event Action? Drawn;

    public required eGachaQuantity Kind { get; init; }

    private int Cost => UserContainer.CountOfTreasures(Kind) * DataTable.Info.TreasureGachaCost;
    private bool CanPay => UserContainer.I.Check(eCurrency.RainbowStone, Cost);

    public void Refresh() => button.Show(UserContainer.CountOfTreasures(Kind), eCurrency.RainbowStone, $"{Cost}", CanPay);

    protected override void OnCreated() => button.Clicked += OnClick;

    private void OnClick()
    {
        if (!CanPay)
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

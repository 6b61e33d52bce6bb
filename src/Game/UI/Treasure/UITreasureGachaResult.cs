namespace Quorvan;

/// <summary>The treasures of a draw rise out of the well; from here the player may draw again.</summary>
public sealed class UITreasureGachaResult : UIGachaResult
{
    [Bind(From.Below)] private readonly TreasureDrawButton[] drawButtons = null!;

    /// <summary>Reveals the container's last draw.</summary>
    public void Show()
    {
        Show(withTween: false);
        Array.ForEach(drawButtons, button => button.Refresh());
        Run(CoProcess());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Array.ForEach(drawButtons, button => button.Drawn += Show);
        OnHide += () => UI.Get<UITreasureGachaMenu>()?.Refresh();
        OnHide += () => UI.UIShop?.RefreshGacha();
    }

    private IEnumerator<Wait> CoProcess()
    {
        yield return Wait.For(CoReveal(eCategory.Treasure));
        Finish();
    }
}

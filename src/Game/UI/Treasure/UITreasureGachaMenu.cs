/*
 * Shows the well's level, its progress and the draw buttons. A successful draw opens the result
 * popup, which calls Refresh here when it hides, so the level and bar catch up only then.
 */
namespace Quorvan;

/// <summary>The well from which treasures are drawn for rainbow stones. Every draw counts towards its next level.</summary>
public sealed class UITreasureGachaMenu : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Button InfoButton = null!;
    [Bind] private readonly CopiesBar Progress = null!;
    [Bind(From.Below)] private readonly TreasureDrawButton[] drawButtons = null!;

    public override void Show(bool withTween)
    {
        base.Show(withTween);
        Refresh();
    }

    public void Refresh()
    {
        var gacha = UserContainer.Shop.Gachas[eCategory.Treasure];
        // Puts rainbow stones, the price of a draw, in the currency display; the OnHide handler
        // below has the character panel refresh it afterwards.
        UICharacter.ShowCurrencies(eCurrency.Dia, eCurrency.RainbowStone);
        TitleText.Set("0", gacha.Level);
        // At the last level there is no next row and the bar is simply full. Before that, 30 of
        // 120 points fill it to 0.25.
        if (gacha.NextData is { } next)
            Progress.Show($"{gacha.Exp}/{next.NeedExp}", (float)gacha.Exp / next.NeedExp);
        else
            Progress.Show(CopiesBar.MaxText, 1, isMax: true);
        // The buttons work out again whether the stones suffice, which a draw may have changed.
        Array.ForEach(drawButtons, button => button.Refresh());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        InfoButton.Clicked += () => UI.ShowPopup<UITreasureGachaRate>(popup => popup.Show());
        Array.ForEach(drawButtons, button => button.Drawn += OnDrawn);
        OnHide = () => UI.I.UICharacter?.RefreshCurrency();
    }

    private static void OnDrawn() => UI.ShowPopup<UITreasureGachaResult>(popup => popup.Show());
}

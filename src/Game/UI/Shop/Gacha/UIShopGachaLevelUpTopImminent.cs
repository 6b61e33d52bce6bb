/*
 * Fills the banner with the experience stored for the coming level and the amount that level
 * needs, then slides it in.
 */
namespace Quorvan;

/// <summary>The banner of a draw whose next level is near.</summary>
public sealed class UIShopGachaLevelUpTopImminent : UIGachaBanner
{
    [Bind] private readonly Text ExpText = null!;
    [Bind] private readonly Text ExpProgressText = null!;
    [Bind] private readonly Image ExpProgressImage = null!;

    public void Show(eCategory category)
    {
        var gacha = UserContainer.Shop.Gachas[category];
        int exp = UserContainer.I.GachaLevelUpImminentExp;
        // Without a next level the need equals the experience, and the bar is full. Otherwise 90
        // of 120 fills 0.75 and reads 75 percent.
        int needed = gacha.NextData?.NeedExp ?? exp;
        TitleText.SetCategory(category, "name").Set("level", gacha.Level);
        ExpText.Content = $"{exp}/{needed}";
        ExpProgressImage.Fill = (float)exp / needed;
        ExpProgressText.Content = ((int)Math.Round(100.0 * exp / needed)).ToPercent0Text();
        Slide();
    }
}

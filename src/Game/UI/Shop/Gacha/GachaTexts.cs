namespace Quorvan;

/// <summary>What the popups of the draws say and show for a category.</summary>
public static class GachaTexts
{
    public static Text SetCategory(this Text text, eCategory category, string variable = "category") =>
        text.Set(variable, new TextEntry(Localizing.GetKey(category)));

    public static string LevelUpKey(eCategory category) => $"shop_gacha_{category}_levelup".ToLowerInvariant();
}

namespace Quorvan;

/// <summary>How many items one size of draw gives now, and after one more video.</summary>
public sealed class GachaGrowthRow : Component
{
    [Bind] private readonly Text Label = null!;
    [Bind] private readonly Text NumberBeforeText = null!;
    [Bind] private readonly Text NumberAfterText = null!;

    /// <summary>It shows only if the number grows.</summary>
    public void Refresh(UserShopGachaPart gacha, eGachaQuantity kind, int dia = 0)
    {
        int before = gacha.Numbers[kind];
        int after = gacha.GetNextNumber(kind);
        SetActive(before < after);
        Label.Set("dia", dia);
        NumberBeforeText.Content = $"{before}";
        NumberAfterText.Content = $"{after}";
    }
}

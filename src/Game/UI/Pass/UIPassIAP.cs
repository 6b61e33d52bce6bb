namespace Quorvan;

/// <summary>The ticket of a normal pass: its name, the sum of its paid track, and its price.</summary>
public sealed class UIPassIAP : Component
{
    [Bind] private readonly UIShopTag uiShopTag = null!;
    [Bind] private readonly Text PassName = null!;
    [Bind(From.Below)] private readonly PassBuyButton Purchase = null!;
    [Bind(From.Below)] private readonly UIGridCellShopItemSmall[] shopItemSmalls = [];

    public void Refresh(ShopData pass)
    {
        uiShopTag.Set(pass);
        PassName.Key = pass.NameKey;
        Purchase.Refresh(pass);

        PassItemBundle[] bundles = [.. PassItemBundle.Of(pass.TID)];
        foreach (var (index, cell) in shopItemSmalls.Index())
        {
            cell.SetActive(index < bundles.Length);
            if (index < bundles.Length)
                cell.Init(bundles[index]);
        }
    }
}

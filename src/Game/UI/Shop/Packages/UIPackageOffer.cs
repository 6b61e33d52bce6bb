namespace Quorvan;

/// <summary>A popup that offers one package: its name, its contents, how many are left, and the price.</summary>
public abstract class UIPackageOffer : UIBase
{
    [Bind] private readonly Text PackageName = null!;
    [Bind] private readonly Text PackageCount = null!;
    [Bind] private readonly PriceButton BuyButton = null!;
    [Bind] private readonly GoodsFan ItemSmallRoot = null!;
    [Bind] private readonly UIShopTag UIShopTag = null!;

    protected UserShopPackagePart Record { get; private set; } = null!;

    public virtual void Refresh()
    {
        var product = Record.Data;
        BuyButton.SetPrice(product, Record.IsPurchaseLimitReached);
        PackageName.Key = product.NameKey;
        PackageCount.Set("current", Record.TimesLeft).Set("max", product.SaleQuantity);
    }

    /// <summary>Opens with a package. One that lacks its row, contents or record is logged, and the popup goes at once.</summary>
    /// <param name="onPurchased">Runs after the grant, also if the store has answered only when the popup was gone.</param>
    protected bool Offer(int tid, Dictionary<int, UserShopPackagePart> records, Action? onPurchased)
    {
        var contents = DataTable.I.GetShopItemDataList(tid);
        string? missing = DataTable.I.GetShopData(tid) is null ? "data"
            : contents.Count == 0 ? "shopItemList"
            : !records.ContainsKey(tid) ? "userPackageData"
            : null;
        if (missing is not null)
        {
            FenwixLog.Log($"{missing} is null [{tid}]");
            Hide();
            return false;
        }

        Record = records[tid];
        UIShopTag.Set(Record.Data);
        ItemSmallRoot.Show(contents.FindAll(content => content.IsSmall));
        BuyButton.Clicked += () => UserContainer.I.Purchase(Record.Data, (_, _) =>
        {
            this.IfAlive()?.Refresh();
            onPurchased?.Invoke();
        });
        Refresh();
        Show(withTween: true);
        return true;
    }
}

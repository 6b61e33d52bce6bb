/*
 * Sells shop products and pays out for rewarded videos. Purchase stores the callbacks and chooses
 * the way of payment; a free product goes straight on to OnPurchased. OnPurchased picks the
 * contents, grants them one by one while the pending reward list fills, then counts, records and
 * saves, and only after that refreshes the screens and calls back. CoWatchAd is a separate path:
 * it waits for a video and then runs the caller's own grant.
 */
namespace Quorvan;

// Products and rewarded videos. However a product is paid for, it ends in OnPurchased.
public sealed partial class UserContainer
{
    /// <summary>
    /// Held in a field because a store payment ends after Purchase has returned. Each Purchase
    /// overwrites it, with null if the caller passes none.
    /// </summary>
    private Action<int, bool>? provideCallback;

    /// <summary>Of the latest purchase: the reward popup takes it for its OK button.</summary>
    public Action? RewardPopupCallback { get; set; }

    public void Purchase(ShopData data, Action<int, bool>? provideCallback = null, Action? rewardPopupCallback = null)
    {
        this.provideCallback = provideCallback;
        RewardPopupCallback = rewardPopupCallback;
        // Being free is tested before the payment method, so a free product never reaches the
        // store, even if its method is Cash.
        if (data.IsFree)
            OnPurchased(data.TID, true);
        else if (data.PaymentMethod != eShopPaymentMethod.Cash)
            ShopManager.I.Purchase(data);
        else if (Utility.ValidateInternetConnection())
            Tasks.Forget(BuyInStoreAsync(data));
        else
            Popup.I.ShowIcon("toast_0011");
    }

    /// <param name="isManual">False for a purchase that the store delivers unasked: no popup shows then.</param>
    public void OnPurchased(int tid, bool isManual)
    {
        // Cleared before the lookup, so an unknown tid leaves an empty list; it also grants, saves
        // and calls back nothing.
        ClearRewards();
        if (DataTable.I.GetShopData(tid) is not { } product)
            return;

        PassData.Find(tid)?.IsPaid = true;
        foreach (var content in TakeContents(product))
            GiveContent(product, content, isManual);
        // Has to follow the loop: GiveContent takes a count of 0 for a first purchase, and
        // counting earlier would end the doubling.
        ShopData.PurchaseCounts[tid]++;
        ShopManager.I.OnPurchased(product);
        if (product.PaymentMethod == eShopPaymentMethod.Cash)
            RecordPayment(product);
        Save(true);

        RedDot.I.CheckAll();
        if (UI.UIShop is { } shop)
        {
            shop.UnlockPackage();
            shop.RefreshGacha();
            shop.RefreshDiaShop();
        }

        // Effects add no line to the rewards, so a product made of them alone arrives with an
        // empty list and gets a message instead of the popup.
        if (isManual && !RewardIsEmpty)
            UI.ShowPopup<UIItemReward>(popup => popup.Show(false, false));
        else if (isManual && product.ItemEffect != eItemEffect.None)
            ShowBoughtEffect(product);
        provideCallback?.Invoke(tid, true);
    }

    /// <summary>
    /// Calls <paramref name="receiveCallback"/> only if the video was watched to its end, or the player is spared videos.
    /// </summary>
    /// <param name="uiCallback">Hears true when the video is asked for and false when its outcome is known.</param>
    public IEnumerator<Wait> CoWatchAd(Action<bool>? uiCallback, Action? receiveCallback)
    {
        if (!SkipsVideo())
        {
            // A task, so that the touch lock comes back even if the caller's screen closes and ends this routine.
            var watching = WatchVideoAsync(uiCallback);
            yield return Wait.For(watching);
            // A task that failed counts as a video not watched. Success is tested before Result,
            // because reading Result of a failed task throws.
            if (watching is not { IsCompletedSuccessfully: true, Result: true })
                yield break;
        }

        // Reached by a skipped video too, so it counts for the quest like a watched one. The save
        // comes last, to include what receiveCallback grants.
        GuideQuestObserver.I.Observe(eQuest.Ads);
        receiveCallback?.Invoke();
        Save(true);
    }

    private static async Task<bool> WatchVideoAsync(Action<bool>? uiCallback)
    {
        // The lock covers the wait alone and is released before a popup about the outcome opens.
        using (Front.I.BlockTouches())
        {
            Log.Guard(uiCallback, true);
            AdsPlayer.I.WatchAd();
            await Tasks.Until(() => AdsPlayer.I.State != AdsPlayer.eAdsState.None);
            Log.Guard(uiCallback, false);
        }

        if (AdsPlayer.I.State == AdsPlayer.eAdsState.NoInternet)
            Popup.I.ShowIcon("toast_0011");
        else if (AdsPlayer.I.State == AdsPlayer.eAdsState.NotYet)
            Popup.I.Show("toast_0013");
        return AdsPlayer.I.State == AdsPlayer.eAdsState.Rewarded;
    }

    /// <summary>
    /// The bought effect skips silently; dev mode skips as well, but says so in a toast at each
    /// call.
    /// </summary>
    private bool SkipsVideo()
    {
        if (ShopData.ExistsEffect(eItemEffect.RemoveAds))
            return true;

        if (Global.IsAllowDevMode)
            Toast.I.ShowDev("데브 모드 광고 건너뛰기");
        return Global.IsAllowDevMode;
    }

    /// <summary>All rows of a product, or one of them if they have weights. A free daily package gives what its cell has shown.</summary>
    private List<ShopItemData> TakeContents(ShopData product)
    {
        var contents = DataTable.I.GetShopItemDataList(product.TID);
        if (product.IsFree && ShopData.DailyPackage.GetValueOrDefault(product.TID)?.FreePackageShopItemTIDs is [_, ..] shown)
        {
            // The list is built in full before the clear below, which would otherwise empty it.
            // TIDs without a row are dropped. Once cleared, the product falls back to its table
            // rows.
            contents = [.. shown.Select(DataTable.I.GetShopItemData).OfType<ShopItemData>()];
            shown.Clear();
        }

        int weights = contents.Sum(content => content.Probability);
        if (weights <= 0)
            return contents;

        // Subtracts each weight from the roll until it falls below 0. With weights 30 and 70, a
        // roll of 29 gives -1 at the first row; a roll of 30 gives 0 there and -70 at the second.
        // A row of weight 0 is not picked. The roll must stay below the sum, or Find would return
        // null.
        int roll = Chance.Range(0, weights);
        return [contents.Find(content => (roll -= content.Probability) < 0)!];
    }

    private void GiveContent(ShopData product, ShopItemData content, bool isManual)
    {
        int amount = ShopManager.I.GetItemAmount(content);
        switch (content.Kind)
        {
            case eShopItem.Gear: GiveCopies(eCategory.Gear, content.ItemTID, amount); break;
            case eShopItem.Skill: GiveCopies(eCategory.Skill, content.ItemTID, amount); break;
            case eShopItem.Buddy: GiveCopies(eCategory.Buddy, content.ItemTID, amount); break;
            case eShopItem.ItemEffect: GiveEffect(content.ItemEffect, amount); break;
            case eShopItem.Costume:
                CostumeData.Costumes[content.ItemTID].Give(true);
                AddReward(eCategory.Costume, content.ItemTID, amount);
                break;
            case eShopItem.IdleRewardGold:
                // The amount is in hours: 2 pays what 120 idle minutes earn at the highest stage.
                var gold = GetIdleRewardGold(amount * 60);
                AddGold(gold);
                AddReward(gold);
                break;
            case eShopItem.Item:
                AddItem(content.ItemTID, amount, isManual);
                // The count is still that from before this purchase. A doubled currency of 100
                // joins one total of 200, while another item gets two lines among the rewards.
                bool isDoubled = product.BonusPeriod != eDateTime.None && ShopData.PurchaseCounts[product.TID] == 0;
                if (isDoubled)
                    AddItem(content.ItemTID, amount, false);
                break;
        }
    }

    private void GiveCopies(eCategory category, int tid, int copies)
    {
        GetItemPart(category, tid)!.Give(copies);
        AddReward(category, tid, copies);
        RecalcItems(category);
    }

    /// <summary>
    /// The amount of an effect row is its number of days.
    /// </summary>
    private void GiveEffect(eItemEffect effect, int days)
    {
        ShopData.ActiveItemEffect(effect, days);
        if (effect != eItemEffect.FairyBlessing)
            return;

        FairyData.IsAutoMerge = true;
        MailData.SendFairyBlessing(true);
        FairyFarm.I.OnBlessingChanged();
    }

    /// <summary>An effect alone leaves nothing to show among the rewards.</summary>
    private static void ShowBoughtEffect(ShopData product)
    {
        var effect = DataTable.I.GetShopItemDataList(product.TID)[0];
        Popup.I.ShowMessage($"{Localizing.Get(product.NameKey)}\n{Localizing.Get(effect.DescKey)}");
    }

    private void RecordPayment(ShopData product)
    {
        string name = product.Kind == eShopProduct.VantorPass
            ? $"반토르 패스 {PassManager.I.GetCurrentSeasonValue()}"
            : AnalyticsManager.GetKorean(product.NameKey);
        AnalyticsManager.I.LogEvent("InAppPurchase", "TID", product.TID, "Name", name, "Price", product.Price);
        if (!product.IsFree && product.Price > 0)
        {
            // Tested before the two sums below grow; after them the account would no longer look
            // like one that has never paid.
            if (AccountData is { PaidCash: 0, PaidCount: 0 })
                AttributionHandler.I.Event("FirstPay");
            AccountData.PaidCash += product.Price;
            AccountData.PaidCount++;
        }

        AttributionHandler.I.Revenue(product.Price);
    }
}

/*
 * Lists samples of the shop's pages, its offers and its draws. Prepare steps edit the player's
 * shop record, and for sold products also the local store, before the scene loads. Page samples go
 * through Open, which selects the shop tab and then a page. Draw samples start from GearCell and,
 * where the result matters, wait in CoDraw until the cards are revealed.
 */
namespace Quorvan;

/// <summary>The shop's three pages, its offers, the store's slip, and everything around a draw.</summary>
public sealed class ShopSamples : IScreenSamples
{
    /// <summary>
    /// Product ids in the shop data. Some samples reach a neighbour by adding to them: Picnic + 1
    /// is 2043 and FreeDaily + 2 is 2023, so a changed id moves those as well.
    /// </summary>
    private const int Teapot = 2004, Blessing = 2012, FreeDaily = 2021, FreeEvent = 2041, Picnic = 2042, Suitcase = 2047;
    private const int Gold = 2061, AlleyKeys = 2302;

    private static UserShopData Shop => UserContainer.Shop;
    /// <summary>
    /// The gacha cell found below the shop. The Prepare steps change the Gear record, so these
    /// samples rely on the gear cell being the one found.
    /// </summary>
    private static UIGridCellShopGacha GearCell => UI.UIShop!.Node.GetBelow<UIGridCellShopGacha>()!;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIShop", () => Open(UIShop.eTab.Normal)) { Prepare = SpendTheDay },
        new("UIShop-new", () => Open(UIShop.eTab.Normal).ShowTutorialButton(eCategory.Gear)) { Prepare = LockAllButGear },
        new("UIShop-diamonds", () => Open(UIShop.eTab.Normal).ScrollToDiaShop()) { Prepare = () => Sell(Teapot) },
        new("UIShop-stalls", () => Open(UIShop.eTab.Package)) { Prepare = BuyEffects },
        new("UIShop-baskets", () => Open(UIShop.eTab.Package).SetScrollToPackage(FreeDaily)),
        new("UIShop-wrapped", () => Open(UIShop.eTab.Package).SetScrollToPackage(FreeDaily)) { Prepare = EmptyBaskets },
        new("UIShop-events", () => Open(UIShop.eTab.Event)),
        new("UIShop-events-late", () => Open(UIShop.eTab.Event)) { Prepare = EmptyBaskets },
        ScreenSample.Popup<UIShopPackagePopup>(offer => offer.Show(Suitcase)),
        ScreenSample.Popup<UIShopPackagePopup>(offer => offer.Show(Picnic + 1), "five"),
        ScreenSample.Popup<UINewGoldShop>(popup => popup.Show(DataTable.I.GetShopData(Gold)!)),
        ScreenSample.Popup<UIPopupCurrencyPackage>(offer =>
            offer.Show(DataTable.Info.SuperFenwixPackageTID, eCurrency.SuperFenwix, PopupOptions.ShowAd)),
        ScreenSample.Popup<UIPopupCurrencyPackage>(offer =>
            offer.Show(AlleyKeys, eCurrency.DungeonKey_DiaWanted, PopupOptions.None), "keys"),
        new("UIStoreSheet", () => UserContainer.I.Purchase(DataTable.I.GetShopData(Teapot)!)),

        new("UIShopGachaResult", () => CoDraw(eGachaQuantity.Large)),
        new("UIShopGachaResult-small", () => CoDraw(eGachaQuantity.Small)),
        new("UIShopGachaResult-largest", () => CoDraw(eGachaQuantity.Large)) { Prepare = MasterGear },
        new("UIShopGachaResult-opening", () => GearCell.StartGacha(eGachaQuantity.Large)) { Seconds = 2 },
        new("UIShopGachaResult-auto", CoDrawAutomatically),
        new("UIShopGachaLevelUpTop", () => GearCell.StartGacha(eGachaQuantity.Large)) { Prepare = () => StandBeforeLevel(5) },
        new("UIShopGachaLevelUpTopImminent", () => GearCell.StartGacha(eGachaQuantity.Large)) { Prepare = () => StandBeforeLevel(45) },
        ScreenSample.Popup<UIShopGachaLevelUp>(popup => popup.Show(eCategory.Buddy, 4, 5)),
        ScreenSample.Popup<UIShopGachaLevelReward>(popup => popup.Show(eCategory.Gear)),
        ScreenSample.Popup<UIShopGachaRate>(popup => popup.Show(eCategory.Gear, 5)),
        new("UIShopGachaRateInfo", UI.ShowPopup<UIShopGachaRateInfo>),
        ScreenSample.Popup<UIShopGachaFree>(popup => popup.Show(GearCell)) with
        {
            Prepare = () => Shop.Gachas[eCategory.Gear].AdsCumulativeChance = 9,
        },
        ScreenSample.Popup<UIShopGachaFree>(popup => popup.Show(GearCell), "waiting") with
        {
            Prepare = () => Shop.Gachas[eCategory.Gear].CalcFreeCost(),
        },
    ];

    /// <summary>
    /// Returns the shop so that a sample can go on to scroll it or show a button in the same
    /// expression.
    /// </summary>
    private static UIShop Open(UIShop.eTab tab)
    {
        UI.GameTab!.SelectTab(UIGameTab.eTab.Shop);
        UI.UIShop!.SelectTab(tab);
        return UI.UIShop;
    }

    private static IEnumerator<Wait> CoDraw(eGachaQuantity kind)
    {
        GearCell.StartGacha(kind);
        // While the result popup does not exist the pattern is false, so the wait lasts from the
        // start of the draw until the reveal is over.
        yield return Wait.Until(() => UI.Get<UIShopGachaResult>() is { IsRevealing: false });
    }

    private static IEnumerator<Wait> CoDrawAutomatically()
    {
        // The button belongs to the result popup, so a small draw has to finish first. The button
        // is found by its node name, and renaming that node would break this sample.
        yield return Wait.For(CoDraw(eGachaQuantity.Small));
        UI.Get<UIShopGachaResult>()!.Node.FindBelow("AutoGachaButton")!.Get<Button>()!.Click();
    }

    private static void SpendTheDay()
    {
        // Moves the received level back by one, which leaves one summon reward to collect.
        Shop.Gachas[eCategory.Gear].ReceivedSummonRewardLevel--;
        Shop.Gachas[eCategory.Skill].CalcFreeCost();
        // Each category shows another state: Skill has its free cost recalculated, Buddy has no
        // ads left, and Gear has the reward above. Setting GachaSkill to 0 also leaves skill draws
        // without tickets.
        Shop.Gachas[eCategory.Buddy].AdsRemainedChance = 0;
        UserContainer.I.Set(eCurrency.GachaSkill, 0);
        UserContainer.I.Set(eCurrency.Dia, 240);
    }

    /// <summary>
    /// Writes false for four unlock rows and leaves gear alone. Each kind needs a row with index 0.
    /// </summary>
    private static void LockAllButGear()
    {
        eContentUnlock[] locked =
            [eContentUnlock.Skill, eContentUnlock.BuddyGacha, eContentUnlock.ShopDailyPackage, eContentUnlock.ShopEventPackage];
        foreach (var kind in locked)
            UserContainer.Basic.ContentUnlockStates[DataTable.I.GetContentUnlockData(kind, 0)!.TID] = false;
    }

    private static void BuyEffects()
    {
        UserContainer.Meditation.Buffs[0].Level = 5;
        Shop.ActiveItemEffect(eItemEffect.FairyBlessing, 12.2);
        Sell(Blessing);
    }

    /// <summary>
    /// Records the sale in both places, the local store and the player's purchase count, so that
    /// the two do not disagree about the product.
    /// </summary>
    private static void Sell(int product)
    {
        LocalAppStore.MarkSold(DataTable.I.GetShopData(product)!);
        Shop.PurchaseCounts[product] = 1;
    }

    private static void EmptyBaskets()
    {
        Shop.DailyPackage[FreeDaily].Purchased();
        Shop.DailyPackage[FreeDaily + 2].Purchased();
        LocalAppStore.MarkSold(DataTable.I.GetShopData(FreeDaily + 2)!);
        Shop.EventPackage[FreeEvent].Purchased();
        // The event began six days ago and has 9 hours and 42 minutes left, so its countdown is in
        // its last stretch.
        Shop.EventPackage[Picnic].AppearTime = Clock.Now.AddDays(-6);
        Shop.EventPackage[Picnic].PurchaseTimeLimit = Clock.Now.AddHours(9.7);
    }

    private static void MasterGear()
    {
        UserContainer.UserAccount.AttendanceCount = 200;
        Shop.Gachas[eCategory.Gear].AdsCumulativeChance = 200;
        Shop.Gachas[eCategory.Gear].CumulativeExp = 200_000;
        // Both calls come after the raw writes, so that they work with the new attendance, ad and
        // experience figures.
        Shop.Init();
        UserContainer.I.RecalcGachaProbabilitySums();
    }

    private static void StandBeforeLevel(int cards)
    {
        var gacha = Shop.Gachas[eCategory.Gear];
        // Adds what is missing to the next level less the given cards. With 100 needed, 20 held
        // and 5 cards, it adds 75 and leaves 95, so five more reach the level. It needs a next
        // level, as NextData is null-forgiven.
        gacha.AddExp(gacha.NextData!.NeedExp - gacha.Exp - cards);
    }
}

/*
 * Drives the shop screen by taps on a headless host and compares what it shows with what the
 * user's data holds. A test builds its own ShopScene, altering table rows through the constructor
 * when its case needs other data, then opens a tab, taps nodes by path and reads Wallet, Shop or a
 * text back. Time moves by Skip while the game runs, or by Kill, which also drops whatever was not
 * saved. Wallet and Shop look up the current user on each access, so they can be read after a
 * Kill, but a value needed from before must be copied first.
 */
using static Quorvan.Tests.ShopScene;

namespace Quorvan.Tests;

public sealed class ShopScreenTests
{
    /// <summary>
    /// These are TIDs of rows in the shop table. Cell builds a path from the row's kind and prefab
    /// name, so an id without a row fails there and not at the tap.
    /// </summary>
    private const int Quiet = 2011, Blessing = 2012, FreeDaily = 2021, OddsAndEnds = 2022, Tickets = 2023;
    private const int FreeEvent = 2041, Picnic = 2042, SecondPicnic = 2043, Suitcase = 2047, Gold = 2061, Sunthread = 2301;

    [Fact]
    public void Every_row_of_the_three_pages_is_bought_by_taps_and_gives_exactly_its_contents()
    {
        // With UnlockValue at 0 on the rows PageOf accepts, the test does not depend on how far
        // the advanced player has come.
        using var scene = new ShopScene(tables => tables.Change<ShopData>(new { UnlockValue = 0 }, row => PageOf(row) is not null));
        // ToList fixes the selection before the first purchase. A lazy query would ask
        // CheckShopPackageActivity again between purchases, when the answer may have changed. The
        // count of 23 keeps the loop from passing on a shortened list.
        var onSale = DataTable.I.GetShopDataList().Where(row => PageOf(row) is not null && UIShop.CheckShopPackageActivity(row)).ToList();
        Assert.Equal(23, onSale.Count);

        foreach (var product in onSale)
        {
            scene.OpenShop(PageOf(product)!.Value);
            var contents = DataTable.I.GetShopItemDataList(product.TID);
            // The free package gives just the contents picked in FreePackageShopItemTIDs. The pick
            // must be read before the tap, because a claim replaces it.
            if (product.TID == FreeDaily)
                contents.RemoveAll(content => !Shop.DailyPackage[FreeDaily].FreePackageShopItemTIDs.Contains(content.TID));
            // The wallet is copied because it is the live dictionary: without the copy the final
            // comparison would set it against itself. A price in Dia is taken off here, while a
            // cash price leaves the wallet alone.
            var expected = new Dictionary<eCurrency, int>(Wallet);
            expected[eCurrency.Dia] -= product.PaymentMethod == eShopPaymentMethod.Dia ? product.Price : 0;
            // Products of the kind Dia are expected to give double on this first purchase, so a
            // content of 100 adds 200. Other kinds add the plain amount.
            foreach (var content in contents.Where(content => content.IsCurrencyType()))
                expected[content.GetCurrency()] += ShopManager.I.GetItemAmount(content) * (product.Kind == eShopProduct.Dia ? 2 : 1);

            scene.Tap($"{Cell(product.TID)}/BuyButton");
            // A cash product brings up the store's sheet and is bought after a second tap. The
            // others are bought by the first.
            if (product.PaymentMethod == eShopPaymentMethod.Cash)
                scene.Tap("UIStoreSheet/OkButton");
            scene.Host.RunUntil(() => Shop.PurchaseCounts[product.TID] == 1);

            Assert.Equal(expected, Wallet);
            // The sequences are compared in order, so the reward lines must follow the content
            // rows one for one. Currencies are left out because the wallet comparison covers them.
            Assert.Equal(
                contents.Where(content => content.ItemTID != 0 && !content.IsCurrencyType()).Select(content => content.ItemTID),
                UserContainer.I.RewardItems.Select(line => line.TID));
            Assert.True(product.ItemEffect == eItemEffect.None || Shop.ExistsEffect(product.ItemEffect));
            // CloseRewards waits for the reward window, so it may be called only when there is
            // something to show, which is not so for a product that brings just an effect.
            if (!UserContainer.I.RewardIsEmpty)
                scene.CloseRewards();
        }

        // What is owned for ever or used up is gone; a timed effect stays on sale and shows its time.
        Assert.False(scene.Host.IsShown(Cell(Quiet)) || scene.Host.IsShown(Cell(Picnic)));
        scene.OpenShop(UIShop.eTab.Package);
        // Some seconds have passed since the purchase, so an effect of 30 days already reads 29d
        // 23h. StartsWith leaves the smaller units open.
        Assert.StartsWith("29d 23h", scene.Host.Read($"{Cell(Blessing)}/ExpireTimeText"));
        scene.Skip(TimeSpan.FromDays(30));
        Assert.False(scene.Host.IsShown($"{Cell(Blessing)}/ExpireTime"));
    }

    [Fact]
    public void A_daily_limit_holds_across_a_kill_and_a_clock_set_back_and_returns_with_the_new_day()
    {
        using var scene = new ShopScene();
        string buy = $"{Cell(OddsAndEnds)}/BuyButton";
        scene.OpenShop(UIShop.eTab.Package);
        // Two purchases use up the day's limit, which the last assertion shows as 2 of 2.
        for (int i = 0; i < 2; i++)
        {
            scene.Tap(buy);
            scene.CloseRewards();
        }

        // A negative time away sets the clock back two days. The tap that follows must buy
        // nothing: the count stays at 2 and the button still reads as sold out.
        scene.Kill(TimeSpan.FromDays(-2));
        scene.OpenShop(UIShop.eTab.Package);
        scene.Tap(buy);
        Assert.Equal((2, "Sold out"), (Shop.PurchaseCounts[OddsAndEnds], scene.Host.Read($"{buy}/PriceText")));

        // Three days forward from two days back is one day after the purchases, the first new day
        // the limit may accept.
        scene.Skip(TimeSpan.FromDays(3));
        Assert.Equal(("150", "2 of 2 left"), (scene.Host.Read($"{buy}/PriceText"), scene.Host.Read($"{Cell(OddsAndEnds)}/PackageCount")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_free_package_is_wrapped_between_claims_and_unwraps_by_itself(bool hasWeights)
    {
        // With a weight on each content one of them is picked for the next claim. With all weights
        // at 0 nothing is picked and the list stays empty.
        using var scene = new ShopScene(tables =>
            tables.Change<ShopItemData>(new { Probability = hasWeights ? 10 : 0 }, row => row.ShopTID == FreeDaily));
        string cell = Cell(FreeDaily);
        scene.OpenShop(UIShop.eTab.Package);
        Assert.True(scene.Host.IsShown($"{cell}/Badge/Tween"));
        scene.Tap($"{cell}/BuyButton");
        // The pick is copied into an array so that it can be compared after the restart, which
        // must not draw again.
        int[] nextPick = [.. Shop.DailyPackage[FreeDaily].FreePackageShopItemTIDs];
        Assert.Equal(hasWeights ? 1 : 0, nextPick.Length);

        scene.Kill(TimeSpan.FromHours(1));
        scene.OpenShop(UIShop.eTab.Package);
        Assert.Equal(nextPick, Shop.DailyPackage[FreeDaily].FreePackageShopItemTIDs);
        Assert.All(["BuyButton", "Goods", "Tomorrow"], part => Assert.False(scene.Host.IsShown($"{cell}/{part}")));
        // One hour of a four-hour wait has gone, so 3 / 4 = 0.75 is left. The tolerance covers the
        // seconds spent on taps, and the three hours skipped next complete the wait.
        Assert.Equal(0.75f, scene.Host.Find($"{cell}/RemainingTimeProgressImage").Get<Image>()!.Fill, 0.01f);

        scene.Skip(TimeSpan.FromHours(3));
        Assert.Equal("1 of 2 left", scene.Host.Read($"{cell}/PackageCount"));
        scene.Tap($"{cell}/BuyButton");
        // The second claim was the day's last, so the cell points to tomorrow and no longer counts
        // down.
        Assert.True(scene.Host.IsShown($"{cell}/Tomorrow") && !scene.Host.IsShown($"{cell}/RemainingTime"));
    }

    [Fact]
    public void Offers_come_one_after_another_run_out_in_sight_and_return_after_a_month()
    {
        using var scene = new ShopScene();
        var host = scene.Host;
        // Undoes the pause of the scene, since the offers here need the game's own time to run.
        GameProcess.I.SetTimeMute(false);
        Shop.EventPackage[Picnic].ResetEventPackage();
        Shop.EventPackage[SecondPicnic].ResetEventPackage();

        scene.Tap("Tabs/Shop");
        // The third offer is reset after the shop has opened, so the handler is called by hand to
        // queue it behind the two already due.
        Shop.EventPackage[Suitcase].ResetEventPackage();
        UI.UIShop!.UIShopPackagePopupHandler.SetEventPackagePopup();
        foreach (string name in (string[])["Picnic for the Road", "Second Picnic", "Beacon's Suitcase"])
        {
            host.RunUntil(() => host.IsShown("UIShopPackagePopup"));
            Assert.Equal(name, host.Read("UIShopPackagePopup/PackageName"));
            host.Run(1);
            host.PressBack();
            // Waiting until the popup has gone keeps the next round from reading the name of the
            // one just closed.
            host.RunUntil(() => !host.IsShown("UIShopPackagePopup"));
        }

        scene.OpenShop(UIShop.eTab.Event);
        // Days are counted into the hours: 24 + 2 = 26, hence 26:03:04. The extra 500 milliseconds
        // keep the one frame that follows from turning the display to 03.
        Shop.EventPackage[Picnic].PurchaseTimeLimit = host.Now + new TimeSpan(1, 2, 3, 4, 500);
        host.Step();
        Assert.Equal("26:03:04", host.Read($"{Cell(Picnic)}/EventPackageTimeLimitText"));

        // 27 hours pass the limit of about 26 set above, so this offer alone leaves the page while
        // the other two cells stay.
        scene.Skip(TimeSpan.FromHours(27));
        Assert.Equal((false, true, true), (host.IsShown(Cell(Picnic)), host.IsShown(Cell(SecondPicnic)), host.IsShown(Cell(FreeEvent))));

        scene.Kill(TimeSpan.FromDays(31));
        scene.Tap("Tabs/Shop");
        scene.Host.RunUntil(() => scene.Host.IsShown("UIShopPackagePopup"));
        Assert.True(Shop.EventPackage[Picnic].IsAvailableForPurchase);
    }

    [Fact]
    public void An_offer_without_a_row_does_not_hold_up_the_popups_behind_it()
    {
        using var scene = new ShopScene(tables => tables.Change<ShopData>(new { TagValue = 5, Price = 4990 }, row => row.TID == Picnic));
        // No row has the id 1, so this popup fails with one error. It is queued first to show that
        // the next one still opens.
        UI.EnqueuePopup<UIShopPackagePopup>(offer => offer.Show(1));
        UI.EnqueuePopup<UIShopPackagePopup>(offer => offer.Show(Picnic));

        scene.Host.Run(1);

        Assert.Single(scene.Host.TakeErrors());
        // A Price of 4990 reads as $4.99. Five times that is 24.95, which agrees with the
        // struck-out 25 for a TagValue of 5.
        Assert.Equal(("$4.99", "<s>25</s>"), (Text("PriceText"), Text("OriginalPriceText")));
        string Text(string name) => scene.Host.Find($"UIShopPackagePopup/{name}").Get<Text>()!.Content;
    }

    [Fact]
    public void The_gold_shop_is_announced_once_and_its_limit_holds_in_the_announcement()
    {
        using var scene = new ShopScene(tables => tables.Change<ShopData>(new { SaleQuantity = 1 }, row => row.TID == Gold));
        Shop.GoldShopPackage[Gold].IsShowedPopup = false;
        scene.Tap("Tabs/Shop");
        scene.Host.RunUntil(() => scene.Host.IsShown("UINewGoldShop/BuyButton"));
        Assert.False(scene.Host.IsShown("UINewGoldShop/OkButton"));

        scene.Tap("UINewGoldShop/BuyButton");
        scene.CloseRewards();
        // The limit of 1 is used up, so this tap must buy nothing. The tap on OkButton then waits
        // until that button is shown, which it was not before the purchase.
        scene.Tap("UINewGoldShop/BuyButton");
        scene.Tap("UINewGoldShop/OkButton");
        scene.Host.Run(1);

        Assert.Equal(1, Shop.PurchaseCounts[Gold]);
        Assert.False(scene.Host.IsShown("UINewGoldShop") || scene.Host.IsShown("GoldShopRoot"));
    }

    [Fact]
    public void Offline_only_prices_in_money_are_unknown()
    {
        using var scene = new ShopScene();
        // The network goes before the shop is opened, so the cells are filled while offline. A
        // free price and one in Dia do not depend on the store.
        scene.Host.Device.IsNetworkReachable = false;
        scene.OpenShop(UIShop.eTab.Package);

        Assert.Equal(("Free", "150"), (scene.Host.Read($"{Cell(FreeDaily)}/PriceText"), scene.Host.Read($"{Cell(OddsAndEnds)}/PriceText")));
        Assert.True(scene.Host.IsShown($"{Cell(Tickets)}/NoInternetImage") && !scene.Host.IsShown($"{Cell(Tickets)}/PriceText"));
    }

    [Fact]
    public void A_package_without_a_layout_is_left_out_and_the_game_starts()
    {
        using var scene = new ShopScene(tables => tables.Change<ShopData>(new { PrefabName = "Missing" }, row => row.TID == Tickets));

        // Assert.Single hands back the error it found, so this checks both that there is just one
        // and that it names the layout.
        Assert.Contains("Missing", Assert.Single(scene.Host.TakeErrors()).ToString());
        Assert.Null(UI.UIShop!.FindPackageById(Tickets));
        Assert.NotNull(UI.UIShop.FindPackageById(OddsAndEnds));
    }

    [Fact]
    public void An_open_currency_offer_has_its_packages_and_its_video_again_on_the_next_day()
    {
        using var scene = new ShopScene();
        var videos = new TestVideos(scene.Host);
        int before = Wallet[eCurrency.SuperFenwix];
        // One purchase more than the quantity would leave 1 - 2 = -1. The text must stop at 0 of
        // 1.
        var package = UserContainer.Shop.CurrencyPackage[Sunthread];
        package.TimesPurchased = package.Data.SaleQuantity + 1;
        UI.ShowPopup<UIPopupCurrencyPackage>(offer => offer.Show(Sunthread, eCurrency.SuperFenwix, PopupOptions.ShowAd));

        scene.Tap("ADButton");
        videos.Finish();
        scene.CloseRewards();
        Assert.Equal((before + 1, false), (Wallet[eCurrency.SuperFenwix], scene.Host.IsShown("ADButton")));
        Assert.Equal("0 of 1 left", scene.Host.Read("UIPopupCurrencyPackage/PackageCount"));

        // The popup is not opened again: the one on screen has to notice the new day and bring
        // back both the package and the video.
        scene.Skip(TimeSpan.FromDays(1));
        Assert.Equal(("1 of 1 left", true), (scene.Host.Read("UIPopupCurrencyPackage/PackageCount"), scene.Host.IsShown("ADButton")));
    }

    [Fact]
    public void A_tile_opens_the_detail_of_its_item()
    {
        using var scene = new ShopScene();
        UI.ShowPopup<UIShopPackagePopup>(offer => offer.Show(Suitcase));
        scene.Host.Run(1);

        // The first tile is taken by position, so it is tapped through the host directly; the
        // scene's Tap needs a path. The second run before it lets the popup settle.
        scene.Host.Tap(scene.Host.Find("UIShopPackagePopup/ItemSmallRoot").Children[0]);
        scene.Host.Run(0.2f);

        Assert.True(scene.Host.IsShown("UIBuddyDetail"));
    }

    [Fact]
    public void The_touch_lock_of_a_glide_to_a_draw_comes_back_although_its_caller_is_stopped()
    {
        using var scene = new ShopScene();
        scene.OpenShop(UIShop.eTab.Event);
        var focus = UI.UIShop!.Run(UI.UIShop.CoFocusToGacha(eCategory.Buddy));
        scene.Host.Step();
        Assert.Equal(1, Front.I.TouchLockCount);

        // Stopping the outer routine must not strand the lock it caused. The glide still has to
        // finish within 0.6 seconds, release the lock and leave the button wholly in view.
        focus.Stop();
        scene.Host.Run(0.6f);

        Assert.Equal(0, Front.I.TouchLockCount);
        var button = scene.Host.Find("UIGridCellShopGacha_Buddy/LargeGachaButton");
        Assert.True(scene.Host.Find("NormalView").WorldRect.Contains(button.WorldRect));
    }

    /// <summary>
    /// Null marks a kind that none of the three pages sells. Callers filter on it before they take
    /// the value.
    /// </summary>
    private static UIShop.eTab? PageOf(ShopData product) => product.Kind switch
    {
        eShopProduct.Dia or eShopProduct.GoldShopPackage => UIShop.eTab.Normal,
        eShopProduct.SpecialPackage or eShopProduct.DailyPackage => UIShop.eTab.Package,
        eShopProduct.EventPackage => UIShop.eTab.Event,
        _ => null,
    };
}

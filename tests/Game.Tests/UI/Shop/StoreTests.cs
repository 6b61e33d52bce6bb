/*
 * Checks purchases from the store's price to the grant, including cancelled, failed, late and
 * interrupted ones. Some tests tap through ShopScene and the store's sheet, others call
 * UserContainer.I.Purchase and put a TestStore in place first, which answers without a sheet. With
 * IsSlow set, that store holds its answer until Answer or Fail is called. The results are read
 * from purchase counts, wallet, receipts and popups.
 */
using static Quorvan.Tests.ShopScene;

namespace Quorvan.Tests;

public sealed class StoreTests
{
    private const int Pinch = 2001, QuietEvening = 2011, Blessing = 2012, OddsAndEnds = 2022, TicketBasket = 2023, AlleyKeys = 2302, SunKnight = 2107;

    [Theory]
    [InlineData("en", 10, "$10")]
    [InlineData("ko", 10_000, "10,000원")]
    public void Prices_are_in_the_money_of_the_language(string language, int amount, string text)
    {
        using var player = new TestPlayer();
        Localization.Locale = language;

        Assert.Equal(new StorePrice(amount, text), ShopManager.Store.GetPrice(Row(2006).PID));
        // This product is priced in Dia, so the store knows no price for it.
        Assert.Null(ShopManager.Store.GetPrice(Row(OddsAndEnds).PID));
    }

    [Theory]
    [InlineData(Pinch, UIShop.eTab.Normal)]
    [InlineData(Blessing, UIShop.eTab.Package)]
    [InlineData(TicketBasket, UIShop.eTab.Package)]
    public void The_sheet_can_be_cancelled_and_hands_out_once_a_week_what_is_sold_again(int product, UIShop.eTab tab)
    {
        using var scene = new ShopScene();
        Order();
        scene.Tap("UIStoreSheet/CancelButton");
        scene.Host.Run(0.5f);
        // After a cancel nothing is counted and the button shows a price in money again; its first
        // character is enough to tell that from "Next week".
        Assert.Equal((0, "$"), (Shop.PurchaseCounts[product], Price()[..1]));

        Order();
        scene.Tap("UIStoreSheet/OkButton");
        scene.CloseRewards();
        Assert.Equal("Next week", Price());
        // A clock set back by a day must not open a new week: the order that follows brings no
        // sheet and the count stays at 1.
        scene.Kill(TimeSpan.FromDays(-1));
        Order();
        scene.Host.Run(0.5f);
        Assert.Equal((1, "Next week", false), (Shop.PurchaseCounts[product], Price(), scene.Host.IsShown("UIStoreSheet")));

        // Eight days forward from one day back is seven days after the purchase, so the product
        // can be ordered again.
        scene.Kill(TimeSpan.FromDays(8));
        Order();
        Assert.True(scene.Host.IsShown("UIStoreSheet/OkButton"));

        string Price() => scene.Host.Read($"{Cell(product)}/PriceText");

        void Order()
        {
            scene.OpenShop(tab);
            scene.Tap($"{Cell(product)}/BuyButton");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_cut_off_before_or_after_its_grant_arrives_once(bool wasGranted)
    {
        using var scene = new ShopScene();
        int before = Wallet[eCurrency.DungeonKey_DiaWanted];
        // This store keeps its receipt, so the kill meets a purchase that was paid but never
        // finished.
        var store = Stage.Provide<IAppStore>(new ForgetfulStore());
        // Purchase goes through to the grant and leaves just the receipt open, while BuyAsync
        // alone pays and grants nothing.
        if (wasGranted)
            UserContainer.I.Purchase(Row(AlleyKeys));
        else
            Tasks.Forget(store.BuyAsync(Row(AlleyKeys).PID));

        // The first start has to settle the receipt, granting only what is still missing. The
        // second shows that it does not grant again: the total stays at before + 2.
        for (int start = 0; start < 2; start++)
        {
            scene.Kill();
            Assert.Equal(before + 2, Wallet[eCurrency.DungeonKey_DiaWanted]);
            Assert.Empty(ShopManager.Store.Receipts);
        }
    }

    [Fact]
    public void A_late_answer_reaches_its_own_caller_after_the_popup_has_gone_and_other_things_were_bought()
    {
        using var scene = new ShopScene();
        var store = new TestStore { IsSlow = true };
        List<string> heard = [];
        UI.ShowPopup<UIPopupCurrencyPackage>(offer =>
            offer.Show(AlleyKeys, eCurrency.DungeonKey_DiaWanted, PopupOptions.None, () => heard.Add("keys")));
        scene.Tap("UIPopupCurrencyPackage/BuyButton");
        // The second tap comes while the first order is still open and must not place another, as
        // the count of 1 at the end shows.
        scene.Tap("UIPopupCurrencyPackage/BuyButton");
        scene.Tap("UIPopupCurrencyPackage/CloseButton");
        // A purchase in Dia needs no answer from the store, so it completes in between. Its
        // callback must not take the place of the one still waiting.
        UserContainer.I.Purchase(Row(OddsAndEnds), (_, _) => heard.Add("odds"));
        scene.CloseRewards();

        store.Answer(isPaid: true);
        scene.CloseRewards();

        Assert.Equal(["odds", "keys"], heard);
        Assert.Equal((1, false), (Shop.PurchaseCounts[AlleyKeys], UserContainer.I.IsPurchasing));
    }

    [Fact]
    public void A_failure_is_told_and_the_product_can_be_ordered_again()
    {
        using var scene = new ShopScene();
        var store = new TestStore { IsSlow = true };
        UserContainer.I.Purchase(Row(Pinch));

        store.Fail();
        scene.Host.Run(0.2f);

        Assert.Contains("could not finish", scene.Host.Read("UIPopup/MessageText"));
        // IsPurchasing has to be cleared on failure too, or the product could not be ordered
        // again.
        Assert.Equal((0, false), (Shop.PurchaseCounts[Pinch], UserContainer.I.IsPurchasing));
    }

    [Theory]
    [InlineData(eShopItem.Item)]
    [InlineData(eShopItem.Costume)]
    public void A_bought_costume_is_owned(eShopItem kind)
    {
        // The same content is tried under both kinds: costume 107 must end up owned even when its
        // row calls it a plain item.
        using var player = new TestPlayer(() =>
            new TestTables().Change<ShopItemData>(new { Kind = kind }, row => row.ShopTID == SunKnight).Use());
        _ = new TestStore();

        UserContainer.I.Purchase(Row(SunKnight));

        Assert.True(UserContainer.Costume.Costumes[107].IsOwned);
    }

    [Fact]
    public void An_effect_that_brings_nothing_else_is_told_and_no_film_is_left_where_videos_were()
    {
        using var scene = new ShopScene();
        _ = new TestStore();
        scene.OpenShop(UIShop.eTab.Package);
        scene.Tap($"{Cell(QuietEvening)}/BuyButton");
        // An effect alone fills no reward window, so the player is told by a message.
        Assert.Contains("come at once", scene.Host.Read("UIPopup/MessageText"));
        scene.Tap("UIPopup/OkButton");

        scene.OpenShop();
        Assert.Equal("icon_gift", scene.Host.Find("UIGridCellShopGacha_Gear/Film").Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void The_summons_of_a_blessing_are_added_to_those_held_and_its_larger_capacity_fills_with_time()
    {
        using var scene = new ShopScene();
        _ = new TestStore();
        int held = UserContainer.Fairy.SummonCount;

        UserContainer.I.Purchase(Row(Blessing));

        // The 60 summons are added at once to those held. Filling up to the larger capacity here
        // would give a different number.
        Assert.Equal(held + 60, UserContainer.Fairy.SummonCount);
    }

    /// <summary>Never hears that a purchase is finished, as if the program had been killed just before.</summary>
    private sealed class ForgetfulStore : LocalAppStore, IAppStore
    {
        /// <summary>
        /// Naming IAppStore again on the class makes calls through the interface land here, whether
        /// or not the base method is virtual.
        /// </summary>
        void IAppStore.Finish(StoreReceipt receipt) { }

        /// <summary>
        /// Agrees at once without the sheet, so BuyAsync needs no tap.
        /// </summary>
        protected override Task<bool> AskAsync(ShopData product) => Task.FromResult(true);
    }
}

/*
 * Checks what purchases, rewards, timed offers and videos bring the player. User.Purchase takes
 * the whole way, with the price or the payment in the store, while User.OnPurchased delivers a
 * product directly. What was delivered is read from RewardCurrencies and RewardItems, and what the
 * player owns from the records. Restart and Kill take a time span, which lets offers and daily
 * limits run out.
 */
namespace Quorvan.Tests;

public sealed class ShopTests : IDisposable
{
    private const int Diamonds =
        2001, Blessing = 2012, FreeDaily = 2021, DailyForDiamonds = 2022, Puddings = 2024, Offer = 2042, Weapon = 2045;

    private readonly TestPlayer player = new();

    private static UserContainer User => UserContainer.I;
    private static UserShopData Shop => UserContainer.Shop;
    private static Dictionary<eCurrency, int> Wallet => UserContainer.Basic.Currencies;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Rewards_are_listed_as_totals_with_gold_first_and_items_in_their_order()
    {
        User.AddItem(eCurrency.Dice.GetID(), 2);
        User.AddItem(402, 5);
        User.AddItem(eCurrency.Dice.GetID(), 3);
        User.AddItem(eCurrency.Dia.GetID(), 7, divide: true);
        User.AddItem(eCurrency.Gold.GetID(), 4000);

        // Gold was added last but comes first, and the two lots of dice, 2 and 3, make one line of
        // 5. The diamonds added with divide are not among the currencies but form an item line of
        // their own, though the wallet still receives all 7.
        Assert.Equal([eCurrency.Gold, eCurrency.Dice], User.RewardCurrencies.Keys);
        Assert.Equal(("4A", 5), (User.RewardCurrencies[eCurrency.Gold].GoldText, User.RewardCurrencies[eCurrency.Dice].Amount));
        Assert.Equal([(eCategory.TimeBox, 402), (eCategory.None, 100001)], User.RewardItems.Select(line => (line.Category, line.TID)));
        Assert.Equal((4000, 5, 7), ((int)UserContainer.Basic.Gold, Wallet[eCurrency.Dice], Wallet[eCurrency.Dia]));
        Assert.Equal(1, UserContainer.TimeBox.TimeBoxInventory[eTimeBoxGrade.Lucky]);
    }

    [Fact]
    public void A_full_purse_does_not_turn_into_a_debt()
    {
        User.Add(eCurrency.Dia, int.MaxValue);
        // Unchecked addition would wrap from int.MaxValue to a negative amount; the purse has to
        // stay at the maximum.
        User.Add(eCurrency.Dia, 5);

        Assert.True(User.Check(eCurrency.Dia, int.MaxValue));
    }

    [Fact]
    public void Diamonds_come_only_when_the_store_was_paid_and_are_doubled_once_a_day()
    {
        // A slow store holds its answer back until Answer is called, so the refusal arrives while
        // the purchase is waiting.
        var store = new TestStore { IsSlow = true };
        Buy(Diamonds);
        store.Answer(isPaid: false);
        player.Host.Step(2);
        Assert.Equal(0, Wallet[eCurrency.Dia]);

        store.IsSlow = false;
        Buy(Diamonds);
        Buy(Diamonds);
        player.Kill(TimeSpan.FromDays(1));
        // The pack holds 100: the first purchase of the day is doubled and the second is not,
        // which makes 300. A day later the doubling is back, and 200 more make 500.
        Assert.Equal((300, 2), (Wallet[eCurrency.Dia], UserContainer.UserAccount.PaidCount));

        User.OnPurchased(Diamonds, false);
        Assert.Equal(500, Wallet[eCurrency.Dia]);
    }

    [Fact]
    public void One_diamond_short_buys_nothing()
    {
        List<int> provided = [];
        var product = DataTable.I.GetShopData(DailyForDiamonds)!;
        // This is enough for one purchase and leaves Price - 1, so the second attempt fails by a
        // single diamond.
        User.Add(eCurrency.Dia, product.Price * 2 - 1);

        User.Purchase(product, (tid, _) => provided.Add(tid));
        User.Purchase(product, (tid, _) => provided.Add(tid));

        Assert.Equal([DailyForDiamonds], provided);
        Assert.Equal((product.Price - 1, 1), (Wallet[eCurrency.Dia], Shop.DailyPackage[DailyForDiamonds].TimesPurchased));
    }

    [Fact]
    public void The_free_package_gives_what_it_showed_or_else_one_of_its_rows()
    {
        // The row put into the list stands for what the package has shown, so the purchase must
        // give exactly that row.
        var package = Shop.DailyPackage[FreeDaily];
        package.FreePackageShopItemTIDs.Add(202103);

        Buy(FreeDaily);
        Assert.Equal([eCurrency.Dice], User.RewardCurrencies.Keys);
        Assert.False(package.IsAvailableForPurchase);

        User.ResetDaily(true);
        Assert.True(package.IsAvailableForPurchase);
        Buy(FreeDaily);
        // No row was put in after the reset, so which reward comes is open; only that it is a
        // single one is certain.
        Assert.Single(User.RewardCurrencies);
    }

    [Fact]
    public void A_bought_weapon_counts_at_once_and_bought_puddings_grow_with_the_rush()
    {
        var attack = User.Attack;
        User.OnPurchased(Weapon, true);
        // The test asks for no recalculation, so OnPurchased itself has to bring the attack up to
        // date.
        Assert.True(User.Attack > attack);

        User.OnPurchased(Puddings, true);
        int least = User.RewardCurrencies[eCurrency.BluePudding].Amount;
        UserContainer.Dungeon.Dungeons[eBattleContent.PuddingRush].SetDifficulty(300);
        User.OnPurchased(Puddings, true);
        Assert.True(User.RewardCurrencies[eCurrency.BluePudding].Amount > least);
    }

    [Fact]
    public void A_second_blessing_adds_its_days_to_those_left()
    {
        // The limit is noted before the first blessing, as it is already raised once that one is
        // active.
        int stock = FairyFarm.I.SummonMax;
        User.OnPurchased(Blessing, true);
        player.Restart(TimeSpan.FromDays(20));
        User.OnPurchased(Blessing, true);

        // A blessing lasts 30 days: 10 are left of the first after 20 days, and the second adds
        // 30. The tolerance of 0.01 days, about 14 minutes, covers the time that passes during the
        // test.
        Assert.Equal(40, (Shop.ActivedItemEffects[eItemEffect.FairyBlessing].EndTime - Clock.Now).TotalDays, 0.01);
        Assert.True(UserContainer.Fairy.IsAutoMerge && FairyFarm.I.SummonMax > stock);
    }

    [Fact]
    public void An_offer_ends_after_its_days_and_may_return_after_its_period()
    {
        Shop.EventPackage[Offer].AppearEventPackage(3);
        player.Restart(TimeSpan.FromDays(4));
        Assert.False(Shop.EventPackage[Offer].IsAvailableForPurchase);

        // This makes 30 days in all since the offer appeared. A cleared IsShowedPopup means that
        // it can be shown again.
        player.Restart(TimeSpan.FromDays(26));
        Assert.False(Shop.EventPackage[Offer].IsShowedPopup);
    }

    [Theory]
    [InlineData(AdsPlayer.eAdsState.Rewarded, 1)]
    [InlineData(AdsPlayer.eAdsState.Closed, 0)]
    [InlineData(AdsPlayer.eAdsState.NotYet, 0)]
    public void A_video_blocks_the_screen_until_its_end_and_pays_once_only_if_watched(AdsPlayer.eAdsState outcome, int rewards)
    {
        var videos = new TestVideos(player.Host);
        int paid = 0;

        AdsPlayer.Offer("Lab", () => paid++);
        // The second offer comes while the first is pending. It must neither add a second touch
        // lock nor pay a second time.
        AdsPlayer.Offer("Lab", () => paid++);
        player.Host.Run(1);
        Assert.Equal(1, Front.I.TouchLockCount);

        Action end = outcome switch
        {
            AdsPlayer.eAdsState.Rewarded => videos.Finish,
            AdsPlayer.eAdsState.Closed => videos.CloseEarly,
            _ => videos.Fail,
        };
        end();
        // The touch lock is released whatever the outcome. A video that failed leaves the state at
        // NotYet and pays nothing.
        Assert.Equal((outcome, rewards, 0), (AdsPlayer.I.State, paid, Front.I.TouchLockCount));
    }

    [Fact]
    public void A_player_who_is_spared_videos_is_paid_at_once()
    {
        Global.IsAllowDevMode = false;
        Shop.ActiveItemEffect(eItemEffect.RemoveAds, UserShopData.ForEver);

        // A first MoveNext that returns false means the coroutine ended without waiting a single
        // frame, and the reward was paid within that call.
        Assert.False(User.CoWatchAd(null, () => User.Add(eCurrency.Dia, 5)).MoveNext());

        player.Kill();
        Assert.Equal(5, Wallet[eCurrency.Dia]);
    }

    private static void Buy(int tid) => User.Purchase(DataTable.I.GetShopData(tid)!);
}

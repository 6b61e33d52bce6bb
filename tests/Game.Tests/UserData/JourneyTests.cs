namespace Quorvan.Tests;

/// <summary>
/// A player for whom everything is running goes through what can happen to a device's clock. Afterwards he stands no worse than one
/// who did the same while his clock was right.
/// </summary>
public sealed class JourneyTests
{
    private static readonly TimeSpan Year = TimeSpan.FromDays(365);

    private static UserBasicData Basic => UserContainer.Basic;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whatever_began_while_the_clock_ran_a_year_ahead_ends_as_if_it_began_now(bool isRestarted)
    {
        var due = WaitsOf(player => BeginEverything());

        var waits = WaitsOf(player =>
        {
            player.Skip(Year);
            BeginEverything();
            if (isRestarted)
                player.Restart(-Year);
            else
                player.Skip(-Year);
        });

        Assert.True(due.Count(wait => wait.Value > TimeSpan.Zero) > 20);
        AssertNoLonger(due, waits);
    }

    [Fact]
    public void Two_minutes_in_another_year_take_no_gift_and_nothing_that_was_bought()
    {
        using var player = new TestPlayer();
        player.StartClock();
        UserContainer.Mail.Mails.Clear();
        UserContainer.Mail.SendLuckMail(true);
        UserContainer.Mail.SendLuckMail(true);
        UserContainer.Mail.Mails[0].Receive();
        UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, 30);

        player.Skip(Year);
        player.Host.Run(120);
        Assert.Null(FairyFarm.Blessing);
        player.Skip(-Year);

        Assert.Single(UserContainer.Mail.Mails, mail => mail is { OptionalValue: 2, HasGiftToReceive: true, IsDeleted: false });
        Assert.DoesNotContain(UserContainer.Mail.Mails, mail => mail.IsReceived);
        Assert.Equal(30, (FairyFarm.Blessing!.EndTime - Clock.Now).TotalDays, 0.01);
    }

    /// <summary>The clock goes over a change of summer time in the first place and comes to the others on the way.</summary>
    [Theory]
    [InlineData("2027-03-28 00:55")]
    [InlineData("2027-10-31 00:55")]
    public void Neither_summer_time_nor_five_time_zones_move_a_wait_take_a_summon_or_pay_an_absence(string start)
    {
        string zone = "Europe/Berlin";
        using var player = new TestPlayer(() => Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone));
        player.Host.Now = DateTime.Parse(start);
        AdvancedPlayer.Become();
        player.StartClock();
        BeginEverything();
        player.Host.Step();
        var before = Waits.Read();

        foreach (string next in new[] { "Asia/Seoul", "America/Los_Angeles", "Asia/Kolkata", "Pacific/Auckland", "Etc/UTC" })
        {
            player.Skip(TimeSpan.FromMinutes(1));
            zone = next;
            player.Restart(TimeSpan.FromMinutes(1));
            player.StartClock();
        }

        AssertNoLonger(before, Waits.Read());
        Assert.Equal(FairyFarm.I.SummonMax, UserContainer.Fairy.SummonCount);
        Assert.InRange(TimeSpan.FromTicks(Basic.AccumulatedNonPlayedTime).TotalMinutes, 5, 10.1);
    }

    [Fact]
    public void A_day_that_changes_under_an_open_screen_is_owed_even_if_the_program_ends_first()
    {
        Dictionary<string, Dictionary<string, string>> saves = [];
        using (var game = GameScene.Advanced())
        {
            foreach (var screen in ScreenSample.All.Where(IsPopupAsItIs))
            {
                SpendDay();
                var opening = GameProcess.I.Run(screen.CoOpen());
                game.Host.RunUntil(() => !opening.IsRunning);
                game.Host.Run(0.5f);

                // A monster that falls in the very frame of the change already counts for the new day.
                UserContainer.Shop.ActivedItemEffects.Clear();
                GameProcess.I.ClearMonsters();
                game.Player.Skip(Basic.NextResetTime - Clock.Now);
                UserContainer.I.Save(false);
                saves[screen.Name] = new(game.Player.Store.Read());
                foreach (var popup in Scenes.Root.GetAllBelow<UIBase>())
                    popup.TakeAway();
            }
        }

        foreach (var (screen, save) in saves)
        {
            using var player = new TestPlayer(() => save.ToList().ForEach(stored => Preferences.SetString(stored.Key, stored.Value)));
            string left = ChancesLeft();
            UserContainer.I.ResetDaily(withRefresh: false);
            Assert.Equal($"{screen}: {ChancesLeft()}", $"{screen}: {left}");
        }

        static bool IsPopupAsItIs(ScreenSample sample) => sample is { Scene: "Game", Prepare: null } or { Name: nameof(UIMeditation) }
            && typeof(UIBase).Assembly.GetType($"Quorvan.{sample.Name}")?.IsSubclassOf(typeof(UIBase)) == true;
    }

    private static void AssertNoLonger(Dictionary<string, TimeSpan> due, Dictionary<string, TimeSpan> waits)
    {
        var late = waits.Where(wait => wait.Value > due.GetValueOrDefault(wait.Key) + TimeSpan.FromMinutes(1));
        Assert.Equal("", string.Join('\n', late.Select(wait => $"{wait} instead of {due.GetValueOrDefault(wait.Key)}")));
    }

    private static Dictionary<string, TimeSpan> WaitsOf(Action<TestPlayer> live)
    {
        using var player = new TestPlayer();
        AdvancedPlayer.Become();
        player.StartClock();
        live(player);
        player.Host.Step();
        return Waits.Read();
    }

    /// <summary>Everything that makes him wait.</summary>
    private static void BeginEverything()
    {
        var shop = UserContainer.Shop;
        UserContainer.Lab.StartResearch(DataTable.I.GetLabDataList()[0].TID);
        TimeBoxManager.I.AddTimeBox(DataTable.I.GetTimeBoxDataList()[0]);
        TimeBoxManager.I.AddTimeBoxSlot(DataTable.I.GetTimeBoxDataList()[0]);
        for (int i = 0; i < 3; i++)
            GameTime.I.UseSummonCount();
        foreach (var bucket in UserContainer.Fairy.Buckets.Values)
            bucket.SummonableTime = Clock.Now.AddMinutes(DataTable.Info.FairyBucketCooldownTime);
        foreach (var gacha in shop.Gachas.Values)
            gacha.CalcFreeCost();
        foreach (var (i, buff) in UserContainer.Meditation.Buffs.Index())
            buff.AddBuff(i, isFree: false);
        foreach (var package in shop.Packages.Where(package => package.Data.IsFree))
            package.Purchased();
        foreach (var offer in shop.EventPackage.Values.Where(offer => !offer.Data.IsFree))
            offer.AppearEventPackage(offer.Data.TimeLimit);
        UserContainer.Costume.CheckGain(DataTable.I.GetCostumeDataList().First(row => row.GainType == eCostumeGain.Ads), 1);
        UserContainer.UserExpedition.EventReset();
        Basic.SetNextDiaMailTime();
        LocalAppStore.MarkSold(DataTable.I.GetShopDataList().First(product => product.IsRationed));
    }

    /// <summary>Everything that a day gives is used up, and half of what it asks for is done.</summary>
    private static void SpendDay()
    {
        foreach (var dungeon in UserContainer.Dungeon.Dungeons.Values)
            dungeon.FreeKeyCount = dungeon.AdsRemainedChance = 0;
        foreach (var gacha in UserContainer.Shop.Gachas.Values)
            gacha.AdsRemainedChance = 0;
        foreach (var bucket in UserContainer.Fairy.Buckets.Values)
            bucket.RemainedChance = 0;
        foreach (var quest in UserContainer.Quest.DailyQuests)
            quest.CountValue = 1;
        foreach (var package in UserContainer.Shop.Packages)
            package.TimesPurchased = 1;
        UserContainer.Fairy.MoonlightCount = 0;
        UserContainer.Meditation.OpenedStep = UserContainer.Meditation.ReceivedStep = 2;
        UserContainer.UserExpedition.FreeKeyCount = UserContainer.UserExpedition.AdsTicket = 0;
    }

    private static string ChancesLeft() => string.Join(' ', (object[])
    [
        .. UserContainer.Dungeon.Dungeons.Values.Select(dungeon => (dungeon.FreeKeyCount, dungeon.AdsRemainedChance)),
        .. UserContainer.Shop.Gachas.Values.Select(gacha => gacha.AdsRemainedChance),
        .. UserContainer.Fairy.Buckets.Values.Select(bucket => bucket.RemainedChance),
        .. UserContainer.Quest.DailyQuests.Select(quest => quest.CountValue),
        .. UserContainer.Shop.Packages.Select(package => package.TimesPurchased),
        UserContainer.Fairy.MoonlightCount, UserContainer.Meditation.OpenedStep,
        UserContainer.UserExpedition.FreeKeyCount, UserContainer.UserExpedition.AdsTicket,
    ]);
}

using System.Globalization;
using static Quorvan.Tests.ShopScene;
using static Quorvan.UIShopGachaResult;

namespace Quorvan.Tests;

public sealed class DrawScreenTests
{
    private const string Panel = "UIGridCellShopGacha_Gear", Result = "UIShopGachaResult", Exit = $"{Result}/ExitButton";
    private const int RareSword = 1005, EpicSword = 1009, LegendarySword = 1013, MythicalSword = 1017;

    private static UserShopGachaPart Gear => Shop.Gachas[eCategory.Gear];
    private static List<UIGridCellShopGachaResult> Cards =>
        UI.Get<UIShopGachaResult>()?.Node.GetAllBelow<UIGridCellShopGachaResult>() ?? [];

    [Fact]
    public void Cards_overlap_in_real_time_and_nobody_leaves_before_the_last_has_settled()
    {
        using var scene = new ShopScene(tables => Evolving(tables, 0)
            .Tune(new { GachaInterval = 0.2f, GachaAfterOpenEffectDelay = 0.1f, GachaEffectWaitDelay = 0.5f }));
        Reveal(scene, RareSword, EpicSword, LegendarySword);
        double start = Clock.RealTime;

        Assert.Equal(0.2, SecondsUntil(() => Cards[1].IsPlaying), 0.02);
        Assert.Equal(0.4, SecondsUntil(() => Cards[2].IsPlaying), 0.02);
        scene.Host.PressBack();
        Assert.Equal(0.5, SecondsUntil(() => scene.Host.Find("WhiteBoxImage").Get<Image>()!.Alpha > 0), 0.02);
        Assert.Equal(1.0, SecondsUntil(() => scene.Host.IsShown(Exit)), 0.04);

        scene.Host.PressBack();
        scene.Host.Step();
        Assert.False(scene.Host.IsShown(Result));

        double SecondsUntil(Func<bool> condition)
        {
            scene.Host.RunUntil(condition);
            return Clock.RealTime - start;
        }
    }

    [Fact]
    public void An_evolving_card_climbs_through_every_grade_to_what_was_drawn()
    {
        using var scene = new ShopScene(tables => Evolving(tables, 1));
        Reveal(scene, MythicalSword);
        var icon = scene.Host.Find($"{Result}/Cards").FindBelow("IconImage")!.Get<Image>()!;
        List<Sprite?> seen = [];

        scene.Host.RunUntil(() =>
        {
            if (icon.IsActive && !seen.Contains(icon.Sprite))
                seen.Add(icon.Sprite);
            return scene.Host.IsShown(Exit);
        });

        int[] swords = [1001, RareSword, EpicSword, LegendarySword, MythicalSword];
        Assert.InRange(seen.Count, 2, 5);
        Assert.Equal(swords.TakeLast(seen.Count).Select(tid => DataTable.I.GetGearData(tid)!.GetIcon()), seen);
    }

    [Fact]
    public void A_fake_opens_at_its_true_grade_and_only_trembles()
    {
        using var scene = new ShopScene(tables => Evolving(tables, 0)
            .Change<GachaData>(new { HighGrade = eGrade.Epic })
            .Tune(new { GachaDirectionProbability_Fake = 1f, GachaAfterOpenEffectDelay = 0.1f, GachaShakeDuration_Fake = 2f }));
        Reveal(scene, RareSword, EpicSword);
        double start = Clock.RealTime;
        Assert.Equal([eGachaDirection.Fake, eGachaDirection.None], Cards.Select(card => card.Direction));

        scene.Host.RunUntil(() => !Cards[0].IsPlaying);
        Assert.Equal(2.1, Clock.RealTime - start, 0.06);
        Assert.Equal(DataTable.I.GetGearData(RareSword)!.GetIcon(), Cards[0].Node.FindBelow("IconImage")!.Get<Image>()!.Sprite);
    }

    [Fact]
    public void An_automatic_draw_shortens_the_interval_and_lingers_on_its_last_card()
    {
        using var scene = new ShopScene(tables => tables
            .Tune(new { GachaInterval = 0.2f, GachaIntervalQuick = 2, GachaLastItemDelay = 0.3f, GachaEffectWaitDelay = 0f }));
        Wallet[eCurrency.GachaSkill] = 3;
        scene.OpenShop();
        scene.Tap("UIGridCellShopGacha_Skill/LargeGachaButton");
        scene.Tap($"{Result}/AutoGachaButton");

        double third = StartOf(2), fourth = StartOf(3);
        StartOf(^1);
        scene.Host.RunUntil(() => !Cards[^1].IsPlaying);
        double settled = Clock.RealTime;
        scene.Host.RunUntil(() => Wallet[eCurrency.GachaSkill] == 0);

        Assert.Equal(0.1, fourth - third, 0.02);
        Assert.Equal(0.3, Clock.RealTime - settled, 0.04);

        double StartOf(Index card)
        {
            scene.Host.RunUntil(() => Cards is { Count: > 3 } cards && cards[card].IsPlaying);
            return Clock.RealTime;
        }
    }

    [Fact]
    public void An_automatic_run_on_tickets_never_takes_diamonds_and_one_on_diamonds_ends_with_stop()
    {
        using var scene = new ShopScene();
        int diamonds = Wallet[eCurrency.Dia];
        scene.OpenShop();
        scene.Tap($"{Panel}/LargeGachaButton");
        scene.Tap($"{Result}/AutoGachaButton");
        scene.Host.RunUntil(() => scene.Host.IsShown(Exit));
        Assert.Equal((0, diamonds), (Wallet[eCurrency.GachaGear], Wallet[eCurrency.Dia]));

        scene.Tap($"{Result}/AutoGachaButton");
        scene.Host.RunUntil(() => Wallet[eCurrency.Dia] == diamonds - 900);
        scene.Tap($"{Result}/StopButton");
        scene.Tap(Exit);
        Assert.Equal((diamonds - 900, 3400 + 6 * 30), (Wallet[eCurrency.Dia], Gear.CumulativeExp));
    }

    [Fact]
    public void Automatic_draws_leave_nothing_behind()
    {
        using var scene = new ShopScene();
        Wallet[eCurrency.GachaGear] = 21;
        scene.OpenShop();
        scene.Tap($"{Panel}/LargeGachaButton");
        scene.Tap($"{Result}/AutoGachaButton");

        var early = CountAtTicket(18);
        var late = CountAtTicket(1);

        Assert.InRange(late.Nodes, 0, early.Nodes + 20);
        Assert.InRange(late.Tweens, 0, early.Tweens + 20);

        // Just after a draw, when the table is empty.
        (int Nodes, int Tweens) CountAtTicket(int left)
        {
            scene.Host.RunUntil(() => Wallet[eCurrency.GachaGear] == left, limitSeconds: 120);
            scene.Host.Step(2);
            return (UI.I.Node.Branch().Count(), Tweens.Running.Count());
        }
    }

    [Fact]
    public void Two_levels_in_one_sitting_make_one_popup_and_two_gifts_in_their_order()
    {
        using var scene = new ShopScene(tables => tables.Change<GachaData>(new { NeedExp = 10 }, row => row.Level is 2 or 3));
        Gear.SetExp(0);
        Gear.ReceivedSummonRewardLevel = 0;
        scene.OpenShop();
        scene.Tap($"{Panel}/SmallGachaButton");
        scene.Host.RunUntil(() => scene.Host.IsShown("UIShopGachaLevelUpTop"));
        scene.Tap($"{Result}/SmallGachaButton");
        scene.Tap(Exit);

        const string Popup = "UIShopGachaLevelUp";
        Assert.Equal(("Lv 1", "Lv 3"), (scene.Host.Read($"{Popup}/BeforeLevelText"), scene.Host.Read($"{Popup}/AfterLevelText")));
        Assert.Equal("Hearth grade is open now", scene.Host.Read("DescGradeText"));
        scene.Tap($"{Popup}/OkButton");

        foreach (int gift in (int[])[eCurrency.GachaGear.GetID(), EpicSword])
        {
            scene.Tap($"{Panel}/GiftButton");
            Assert.Equal(gift, Assert.Single(UserContainer.I.RewardItems).TID);
            scene.CloseRewards();
        }

        scene.Tap($"{Panel}/GiftButton");
        Assert.Equal(2 * 270, scene.Host.Find("UIShopGachaLevelReward/ScrollView").Get<ScrollView>()!.Offset, 0.5f);
    }

    [Fact]
    public void Short_of_diamonds_nothing_is_drawn_and_the_list_glides_to_the_bundles()
    {
        using var scene = new ShopScene();
        Wallet[eCurrency.Dia] = 99;
        scene.OpenShop();

        scene.Tap($"{Panel}/SmallGachaButton");
        scene.Host.Run(0.6f);

        Assert.Equal((99, false), (Wallet[eCurrency.Dia], scene.Host.IsShown(Result)));
        Assert.Equal(0, scene.Host.Find("NormalView").Get<ScrollView>()!.NormalizedPosition, 0.001f);
    }

    [Fact]
    public void Free_draws_keep_their_wait_and_their_number_also_for_a_player_without_videos()
    {
        using var scene = new ShopScene();
        Shop.ActiveItemEffect(eItemEffect.RemoveAds, UserShopData.ForEver);
        scene.OpenShop();
        for (int chances = 1; chances >= 0; chances--)
        {
            scene.Tap($"{Panel}/FreeGachaButton");
            scene.Tap("UIShopGachaFree/FreeGachaButton");
            scene.Tap(Exit);

            // Even a tap that got past the buttons which cover it.
            scene.Tap($"{Panel}/FreeGachaButton");
            UI.Get<UIShopGachaFree>()!.Node.FindBelow("FreeGachaButton")!.SetActive(true);
            scene.Host.Find("UIShopGachaFree/FreeGachaButton").Get<Button>()!.Click();
            Assert.Equal(chances, Gear.AdsRemainedChance);
            scene.Tap("UIShopGachaFree/CloseButton");
            scene.Skip(TimeSpan.FromMinutes(11));
        }

        Assert.Equal(3400 + 2 * 10, Gear.CumulativeExp);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_free_draw_needs_its_video_to_the_end_and_takes_no_draw_from_the_next_day(bool isNewDay, int left)
    {
        using var scene = new ShopScene();
        var videos = new TestVideos(scene.Host);
        scene.OpenShop();
        scene.Tap($"{Panel}/FreeGachaButton");
        Assert.False(scene.Host.IsShown("UIShopGachaFree/LargeGacha"));

        scene.Tap("UIShopGachaFree/FreeGachaButton");
        videos.CloseEarly();
        Assert.Equal(2, Gear.AdsRemainedChance);

        scene.Tap("UIShopGachaFree/FreeGachaButton");
        if (isNewDay)
            UserContainer.I.ResetDaily(withRefresh: true);
        videos.Finish();
        scene.Host.RunUntil(() => scene.Host.IsShown(Exit));
        Assert.Equal((left, 10, false), (Gear.AdsRemainedChance, Cards.Count, scene.Host.IsShown("AutoGachaButton")));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(28)]
    public void The_odds_that_are_shown_are_the_odds_that_are_drawn(int days)
    {
        // Level 7 holds a grade that opens on day 28 and one that opens on day 60. Here the best grades stand first in the table.
        const int Draws = 200_000;
        using var scene = new ShopScene(tables => tables.Rows<GachaGearData>([.. new DataTable(DataTable.ReadShipped)
            .GetGachaGearDataList().Reverse().Select(row => new { row.TID, row.ProbabilityList })]));
        UserContainer.UserAccount.AttendanceCount = days;
        Gear.SetExp(10_000);
        UserContainer.I.RecalcGachaProbabilitySums();
        var drawn = Enumerable.Range(0, Draws).Select(_ => UserContainer.I.GetGachaTID(eCategory.Gear)).CountBy(tid => tid).ToDictionary();

        scene.OpenShop();
        scene.Tap($"{Panel}/InfoButton");
        var popup = UI.Get<UIShopGachaRate>()!;
        var list = popup.Node.GetBelow<RecyclingList>()!;
        foreach (var (index, (item, _)) in popup.Items.Index())
        {
            list.JumpTo(index);
            var rate = list.CellAt(index)!.FindBelow("RateText")!;
            Assert.NotEqual(rate.IsActive, list.CellAt(index)!.FindBelow("Lock")!.IsActive);
            AssertShare(rate.IsActive ? rate.Get<Text>()!.Content : null, drawn.GetValueOrDefault(item.TID));
        }

        foreach (var (index, lantern) in popup.Node.GetAllBelow<UIGridCellGrade>().Index())
        {
            int count = drawn.Where(gear => DataTable.I.GetGearData(gear.Key)!.Grade == (eGrade)(index + 1)).Sum(gear => gear.Value);
            string share = lantern.Node.FindBelow("ProbabilityText")!.Get<Text>()!.Content;
            AssertShare(lantern.Node.Find("LockImage")!.IsActive ? null : share, count);
        }

        Assert.Equal(days >= 28, drawn.ContainsKey(MythicalSword));

        static void AssertShare(string? shown, int count)
        {
            double expected = shown is null ? 0 : double.Parse(shown.TrimEnd('%'), CultureInfo.InvariantCulture) / 100 * Draws;
            Assert.Equal(expected, count, tolerance: 4 * Math.Sqrt(expected));
        }
    }

    [Fact]
    public void The_odds_page_round_through_all_levels()
    {
        using var scene = new ShopScene();
        UI.ShowPopup<UIShopGachaRate>(popup => popup.Show(eCategory.Skill, 1));

        scene.Tap("UIShopGachaRate/LeftButton");
        Assert.Equal("Lv 10", scene.Host.Read("UIShopGachaRate/LevelText"));
        scene.Tap("UIShopGachaRate/RightButton");
        Assert.Equal(("Lv 1", "78%"), (scene.Host.Read("UIShopGachaRate/LevelText"), scene.Host.Read("Grade1/ProbabilityText")));
    }

    private static TestTables Evolving(TestTables tables, float chance) => tables.Change<GachaData>(new
    {
        EvolutionProbability_Rare = chance,
        EvolutionProbability_Epic = chance,
        EvolutionProbability_Legendary = chance,
        EvolutionProbability_Mythical = chance,
    });

    /// <summary>Until the first of these cards starts.</summary>
    private static void Reveal(ShopScene scene, params int[] gear)
    {
        UserContainer.I.GachaResultItems.AddRange(gear);
        UI.ShowPopup<UIShopGachaResult>(popup => popup.Show(UI.UIShop!.Node.GetBelow<UIGridCellShopGacha>()!, eGachaQuantity.Small, false));
        scene.Host.RunUntil(() => Cards is [{ IsPlaying: true }, ..]);
    }
}

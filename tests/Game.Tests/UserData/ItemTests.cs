namespace Quorvan.Tests;

public sealed class ItemTests : IDisposable
{
    private int lastLevel = 6;
    private readonly TestPlayer player;

    /// <summary>A level costs 2 copies and one for each level reached, up to 7.</summary>
    public ItemTests() => player = new TestPlayer(() => new TestTables()
        .Change<ItemVariableGradeData>(new { LevelUpCost = 2, LastLevelUpLevel = 5, MaxLevel = lastLevel })
        .Change<CollectionLevelStepData>(new { Step = 2 })
        .Use());

    private static UserContainer User => UserContainer.I;
    private static Dictionary<int, UserGearPart> Gears => UserContainer.Gear.Gears;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(eCategory.Gear, 1001, 20, 6, 0, 1)]
    [InlineData(eCategory.Skill, 1001, 40, 6, 6, 3)]
    [InlineData(eCategory.Buddy, 101, 12, 5, 6, 0)]
    public void Copies_buy_levels_first_and_only_then_fuse(eCategory category, int tid, int copies, int level, int left, int fused)
    {
        var item = User.GetItemPart(category, tid)!;
        item.Level = 4;
        item.Card = copies;

        Assert.Equal(fused, item.LevelUp());

        Assert.Equal((level, left, fused), (item.Level, item.Card, User.GetItemPart(category, tid + 1)!.Card));
    }

    [Fact]
    public void The_last_item_of_a_line_keeps_its_copies()
    {
        UserItemPart[] lasts = [UserContainer.Gear.Parts.FindLast(gear => gear.Data.Type == eGear.Weapon)!, UserContainer.Skill.Parts[^1]];
        foreach (var item in lasts)
        {
            item.Level = 6;
            item.Card = 99;
            Assert.Equal((0, 99), (item.LevelUp(), item.Card));
        }
    }

    [Fact]
    public void Levelling_all_leaves_what_the_fused_copies_could_buy_for_the_next_time()
    {
        Gears[1001].Level = 6;
        Gears[1001].Card = 14;
        Gears[1002].Level = 1;
        Gears[1002].Card = 2;

        Assert.True(UserContainer.Gear.LevelUp(0));
        Assert.Equal((0, 1, 4), (Gears[1001].Card, Gears[1002].Level, Gears[1002].Card));

        Gears[1001].Card = 7;
        var result = new UserItemLevelUpInfo();
        result.LevelUp(eCategory.Gear, [1001, 1002]);
        Assert.Equal([(1002, 1001, 1)], result.FusedItems);
        Assert.Equal([(1002, 1, 2)], result.LevelUpItems);
        Assert.Empty(result.MaxLevelItems);
        Assert.False(UserContainer.Gear.LevelUp(0));
    }

    [Fact]
    public void Levels_above_a_lowered_maximum_are_paid_back()
    {
        Gears[1001].Level = 6;
        lastLevel = 4;

        player.Restart();

        Assert.Equal((4, 14), (Gears[1001].Level, Gears[1001].Card));
    }

    [Fact]
    public void The_best_weapon_changes_when_another_outgrows_it()
    {
        Gears[1001].Give(1);
        Gears[1002].Give(1);
        Assert.Equal(1002, User.BestGears[eGear.Weapon]);

        Gears[1001].Give(25);
        UserContainer.Gear.LevelUp(1001);

        Assert.Equal((1001, 0), (User.BestGears[eGear.Weapon], User.BestGears[eGear.Head]));
    }

    [Fact]
    public void A_locked_trait_survives_every_roll_raises_its_price_and_is_never_doubled()
    {
        var buddy = UserContainer.Buddy.Parts[^1];
        buddy.Give(1);
        int price = buddy.TraitCost;
        buddy.Traits[0].ToggleLock();
        string locked = RecordText.Write(buddy.Traits[0]);

        HashSet<int> seen = [];
        for (int i = 0; i < 50; i++)
        {
            buddy.ChangeTraits();
            Assert.Distinct(buddy.Traits.Select(trait => trait.TID));
            seen.Add(buddy.Traits[1].TID);
        }

        Assert.Equal(locked, RecordText.Write(buddy.Traits[0]));
        Assert.True(seen.Count > 2);
        Assert.Equal(-50 * 2 * price, UserContainer.Basic.Currencies[eCurrency.Dice]);
    }

    [Fact]
    public void A_trait_can_roll_both_ends_of_the_range_that_its_odds_show()
    {
        var trait = new UserBuddyTraitPart { TID = DataTable.I.GetBuddyTraitDataList()[0].TID, Grade = 3 };
        HashSet<int> seen = [];
        for (int i = 0; i < 100; i++)
        {
            trait.SetRandomValue();
            seen.Add(trait.Value);
        }

        Assert.Equal((trait.Data.StatusMinList[2], trait.Data.StatusMaxList[2]), (seen.Min(), seen.Max()));
    }

    [Fact]
    public void A_costume_for_videos_comes_with_the_last_one_and_is_announced_once()
    {
        var costumes = UserContainer.Costume;
        var bee = DataTable.I.GetCostumeDataList(eCostumeGain.Ads)[0];
        for (int i = 1; i < bee.GainValue; i++)
            costumes.CheckGain(bee, 1);
        Assert.False(costumes.Costumes[bee.TID].IsOwned);
        Assert.True(costumes.AdsWatchWaitEndTime > Clock.Now);

        var before = User.CombatPower;
        costumes.CheckGain(bee, 1);
        User.AddItem(bee.TID, 1);

        Assert.Equal([bee.TID], costumes.ReservedNewCostumes);
        Assert.Empty(costumes.CostumeGains);
        Assert.True(User.CombatPower > before);
    }

    [Fact]
    public void The_wait_for_a_costumes_next_video_never_outlasts_a_wrong_clock()
    {
        var costumes = UserContainer.Costume;
        var bee = DataTable.I.GetCostumeDataList(eCostumeGain.Ads)[0];
        player.StartClock();
        player.Skip(TimeSpan.FromDays(365));
        costumes.CheckGain(bee, 1);
        Assert.Equal(DataTable.Info.CostumeAdsWaitTime, (costumes.AdsWatchWaitEndTime - Clock.Now).TotalMinutes, 0.01);

        player.Skip(TimeSpan.FromDays(-365));
        player.Skip(TimeSpan.Zero);
        Assert.InRange((costumes.AdsWatchWaitEndTime - Clock.Now).TotalMinutes, 0, DataTable.Info.CostumeAdsWaitTime);
        Assert.Equal(1, costumes.GetGainCount(bee.TID));
    }

    [Fact]
    public void Costume_levels_grow_dearer_with_each_limit_break_and_feed_the_bond()
    {
        var costumes = UserContainer.Costume;
        var worn = UserContainer.Costume.CurrentCostumePart;
        for (int need = costumes.NextSolidarityData!.NeedExp; worn.Level < need; worn.LevelUp(true))
            Assert.Equal(1, costumes.SolidarityLevel);
        Assert.Equal((2, 0), (costumes.SolidarityLevel, costumes.SolidarityExp));

        worn.Level = 10;
        int price = worn.LevelUpCost;
        worn.LimitBreak();
        worn.LimitBreak();
        Assert.Equal(price * 5, worn.LevelUpCost);
        Assert.Equal(worn.Passive.GetValue(3), costumes.GetStatus(worn.Passive.Kind));
    }

    [Fact]
    public void A_treasure_takes_copies_only_up_to_its_last_level()
    {
        var treasures = UserContainer.Treasure;
        int last = DataTable.Info.TreasureMaxLevel;

        treasures.AddTreasure(2, 1);
        Assert.False(treasures.CanLevelUp());

        Assert.Equal(0, treasures.AddTreasure(1, 3));
        Assert.Equal((1, 2), (treasures.GetLevel(1), treasures.TreasureOwn[1]));
        Assert.Equal(2, treasures.AddTreasure(1, last - 1));
        Assert.Equal((true, false), (treasures.LevelUp(1, true), treasures.LevelUp(1, true)));

        player.Restart();
        Assert.Equal(last, UserContainer.Treasure.GetLevel(1));
    }

    [Fact]
    public void A_collection_rises_as_far_as_its_weakest_item_and_stays_there_after_a_restart()
    {
        var set = DataTable.I.GetCollectionDataList()[0];
        var items = set.CategoryList.Zip(set.ReqList, User.GetItemPart).OfType<UserItemPart>().ToList();
        items.Skip(1).ToList().ForEach(item => item.SetLevel(6));
        Assert.False(UserContainer.UserCollectionData.CanLevelUp(set.TID));

        items[0].SetLevel(5);
        User.LevelUpCollection(set.TID);
        Assert.Equal(4, set.GetCollectionLevel());
        items[0].SetLevel(6);
        User.LevelUpCollection(set.TID);
        player.Kill();

        Assert.Equal((int)(set.BuffValue * 6), UserContainer.UserCollectionData.GetStatus(set.CollectionBuff));
        Assert.True(set.IsMaxLevel());
    }
}

/*
 * Checks how the records of UserContainer reach the preferences store and come back from it. Most
 * tests start a TestPlayer, change its state or the stored texts, start the game again with
 * Restart or Kill, and look at the records that were loaded. A set of records is accepted or
 * refused as a whole, and a refused one gives way to the save before. The tests on a bare
 * HeadlessHost call Load and Save themselves, to show when saving must not touch the store.
 */
namespace Quorvan.Tests;

public sealed class SaveTests
{
    private const string BasicKey = "user_data_basic";

    private static UserContainer User => UserContainer.I;
    /// <summary>
    /// The first name is left out because no record is stored under it: after a save the store
    /// holds exactly the other 23 keys.
    /// </summary>
    private static IEnumerable<string> Keys => UserContainer.UserDataNames.Skip(1);

    public static TheoryData<string> EveryKey => [.. Keys];

    [Fact]
    public void A_new_player_has_a_hero_a_first_day_and_no_save_yet()
    {
        using var player = new TestPlayer();

        Assert.False(User.ExistSavedData);
        Assert.True(User.CombatPower > User.Attack && User.Attack > 0);
        Assert.Equal(1, UserContainer.UserAccount.AttendanceCount);
        Assert.True(UserContainer.Costume.CurrentCostumePart.IsOwned);

        User.Save(false);
        Assert.Equal(Keys, player.Store.Read().Keys);
        Assert.Equal(23, Keys.Count());
    }

    /// <summary>
    /// The seed fixes the whole run, since it decides both which deed comes next and how Chance
    /// falls within it. A failing seed can therefore be repeated.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_a_player_does_a_restart_changes_neither_his_records_nor_his_hero(int seed)
    {
        using var player = new TestPlayer();
        var whim = new Random(seed);
        User.SetStage(500);
        for (int round = 0; round < 150; round++)
        {
            Chance.Seed(whim.Next());
            Deeds[whim.Next(Deeds.Length)]();
            // Snapshot also saves, so the restart finds the state that was just described. The
            // second call saves again, which catches a record that loads but is then written
            // differently.
            string before = Snapshot();
            player.Restart();
            Assert.Equal(before, Snapshot());
        }

        // After 150 rounds these show that the deeds left traces. Without them the comparisons
        // could pass on records that were never touched.
        Assert.Equal((5, 6), (UserContainer.Skill.Preset.Presets.Count, UserContainer.Skill.SlotNewStates.Length));
        Assert.NotEmpty(UserContainer.Treasure.TreasureLevel);
        Assert.NotEmpty(UserContainer.Lab.Complete);
    }

    [Theory, MemberData(nameof(EveryKey))]
    public void One_unreadable_record_sends_the_whole_game_back_to_the_save_before(string key)
    {
        // The 300 diamonds are saved before the gacha, so they mark the state to which the game
        // has to return.
        using var player = new TestPlayer();
        User.Add(eCurrency.Dia, 300);
        User.Save(false);
        User.Gacha(eCategory.Gear, eGachaQuantity.Large);
        var spoilt = player.Store.Read();
        // Cutting off the last character removes the closing brace, so this one record no longer
        // parses while the others stay readable.
        spoilt[key] = spoilt[key][..^1];
        player.Store.SetAside("replaced by its spoilt twin");
        player.Store.Write(spoilt, false);

        player.Kill();

        // Both checks must hold whichever record was spoilt. Diamonds and gear lie in different
        // records, so loading the readable ones from the newer save and only the bad one from the
        // older would fail here.
        Assert.Equal(300, UserContainer.Basic.Currencies[eCurrency.Dia]);
        Assert.DoesNotContain(UserContainer.Gear.Parts, gear => gear.IsOwned);
        Assert.Contains(Log.Recent, line => line.Message.Contains("[LOAD]"));
    }

    /// <summary>
    /// Each text is valid JSON of the right types, so reading alone does not refuse it. The trouble
    /// is in the values: a current preset of 9 where one preset exists, levels at the limit of int,
    /// a negative limit break, or a reset time on the last day that DateTime can hold.
    /// </summary>
    [Theory]
    [InlineData("user_data_skill", """{"PresetGroups":{"MainStage":{}}}""")]
    [InlineData("user_data_buddy", """{"PresetGroups":{"MainStage":{"Current":9,"Presets":[[0,0,0,0,0]]}}}""")]
    [InlineData(BasicKey, """{"BossIndex":99}""")]
    [InlineData(BasicKey, """{"Stage":2147483647}""")]
    [InlineData(BasicKey, """{"BasicUpgradeLevels":{"Attack":2147483647}}""")]
    [InlineData("user_data_fairy", """{"UpgradeLevels":{"1":999999}}""")]
    [InlineData("user_data_costume", """{"Costumes":{"101":{"Level":1,"LimitBreakLevel":-7}}}""")]
    [InlineData("user_data_farawayExpedition", """{"NextResetTime":"9999-12-31T00:00:00"}""")]
    public void A_save_that_can_be_read_but_not_played_gives_way_to_the_one_before(string key, string text)
    {
        using var player = new TestPlayer();
        User.SetStage(40);
        // The set is copied from the current save with one record replaced, and written as the
        // newest save. The game must fall back from it to stage 40.
        player.Store.Write(new(player.Store.Read()) { [key] = text }, false);

        player.Kill();

        Assert.Equal(40, UserContainer.Basic.Stage);
        // The refused text must also be gone from the store, or the next start would meet it
        // again.
        Assert.NotEqual(text, player.Store.Read()[key]);
    }

    [Fact]
    public void Tables_on_which_not_even_a_new_game_starts_cost_no_save()
    {
        using var host = new HeadlessHost();
        // With an empty costume table even a game without any save fails to start, so falling back
        // to an older save or to new records cannot help.
        Stage.Provide(new DataTable(name => name == nameof(CostumeData) ? [] : DataTable.ReadShipped(name)));
        Preferences.SetString(BasicKey, "{\"Stage\":40}");

        Assert.ThrowsAny<Exception>(User.Load);
        // A save after the failed load must write nothing. Otherwise half-built records would
        // replace the player's stage 40.
        User.Save(false);

        Assert.Equal("{\"Stage\":40}", Preferences.GetString(BasicKey));
    }

    [Fact]
    public void A_save_before_the_first_load_leaves_the_store_alone()
    {
        using var host = new HeadlessHost();
        Preferences.SetString(BasicKey, "{\"Stage\":40}");

        // No Load has run, so the records in memory say nothing about the player, and writing them
        // would wipe the stored stage.
        User.Save(true);

        Assert.Equal("{\"Stage\":40}", Preferences.GetString(BasicKey));
    }

    [Fact]
    public void Loading_again_does_nothing_until_the_records_are_cleared()
    {
        using var player = new TestPlayer();
        User.Save(false);
        // The gold is added after the save, so it exists only in memory. A second Load that really
        // read the store would bring it back to 0, as it does below once Clear has run.
        User.AddGold(5);

        User.Load();
        Assert.Equal(5, UserContainer.Basic.Gold);

        User.Clear();
        User.Load();
        Assert.Equal(0, UserContainer.Basic.Gold);
    }

    [Fact]
    public void Signing_out_leaves_only_its_mark_and_the_next_start_is_a_new_game()
    {
        using var player = new TestPlayer();
        ContentObserver.I.MinigameHighestStage = 4;
        User.SetStage(30);

        User.Delete(isSignOut: true);
        // Exact equality matters here: a record left beside the mark would be loaded at the next
        // start.
        Assert.Equal([Global.PREF_KEY_AFTER_SIGN_OUT], player.Store.Read().Keys);

        player.Restart();
        Assert.Equal((1, 0), (UserContainer.Basic.Stage, UserContainer.Basic.MiniGameHighestStage));
    }

    /// <summary>
    /// The first text names its upgrade by word and has no Slots, and the farm starts with an empty
    /// field. In the second, the fairies in Slots follow those already on the field: 5 stays first,
    /// 12 and 7 are appended, and 0 and -1 are dropped as no fairies.
    /// </summary>
    [Theory]
    [InlineData("""{"UpgradeLevels":{"Pedigree":3},"FieldTIDs":[5]}""", new int[0])]
    [InlineData("""{"UpgradeLevels":{"1":3},"FieldTIDs":[5],"Slots":[12,0,7,-1]}""", new[] { 5, 12, 7 })]
    public void An_old_farm_starts_over_or_moves_its_fairies_to_the_field(string text, int[] field)
    {
        using var player = new TestPlayer(() =>
        {
            Preferences.SetString(BasicKey, "{\"Stage\":40}");
            Preferences.SetString("user_data_fairy", text);
            Preferences.SetString("user_data_treasure", "{}");
        });

        Assert.Equal(field, UserContainer.Fairy.FieldTIDs);
        Assert.Empty(UserContainer.Fairy.Slots);
        Assert.Equal(40, UserContainer.Basic.Stage);
    }

    [Fact]
    public void Whoever_finished_the_quest_chain_goes_on_when_it_has_grown()
    {
        var quests = DataTable.I.GetGuideQuestDataList();
        // The stored quest is the last but one, marked as the end of the chain, which is how a
        // save looks after one quest was added to the table. The player must move to the new last
        // quest, with the old count of 7 not carried over.
        using var player = new TestPlayer(() => Preferences.SetString(
            BasicKey, $$"""{"GuideQuest":{"TID":{{quests[^2].TID}},"CountValue":7},"IsLastQuestQuestClear":true}"""));

        var basic = UserContainer.Basic;
        Assert.Equal((quests[^1].TID, 0, false), (basic.GuideQuest.TID, basic.GuideQuest.CountValue, basic.IsLastQuestQuestClear));
    }

    [Fact]
    public void A_save_that_names_rows_which_are_gone_still_loads()
    {
        using var player = new TestPlayer(() =>
        {
            Preferences.SetString(BasicKey, """{"GuideQuest":{"TID":999999},"BasicUpgradeLevels":{"Evasion":9}}""");
            Preferences.SetString("user_data_gear", """{"Slots":{"Weapon":77},"Gears":{"77":{"TID":77,"Level":3}}}""");
            Preferences.SetString(
                "user_data_buddy",
                """{"Buddies":{"107":{"TID":107,"Level":1,"Traits":[{"TID":77777,"Grade":1},{"TID":21,"Grade":4,"Value":77}]}}}""");
            Preferences.SetString("user_data_treasure", """{"Slots":{"0":77}}""");
            Preferences.SetString("user_data_fairy", """{"UpgradeLevels":{"1":999},"FieldTIDs":[3,999]}""");
            Preferences.SetString(
                "user_data_attendance", """{"AttendanceRewards":{"FirstAttendance":{"AttendanceCount":9,"OptionalValue":77}}}""");
            Preferences.SetString("user_data_lab", """{"Progressing":77777}""");
            Preferences.SetString("user_data_costume", """{"CurrentCostume":77}""");
            Preferences.SetString("user_data_pass", """{"VantorPassContainer":{"77":{"Level":3}}}""");
            Preferences.SetString("user_data_shop", """{"CurrencyPackage":{"77":{"TID":77}},"CurrencyPackageADState":{"77":true}}""");
        });

        // A quest TID that is not in the table counts as a finished chain.
        Assert.True(UserContainer.Basic.IsLastQuestQuestClear);
        Assert.DoesNotContain(eStatus.Evasion, UserContainer.Basic.BasicUpgradeLevels);
        // The slot is emptied, but the record of gear 77 stays with its level.
        Assert.Equal((0, 3), (UserContainer.Gear.CurrentWeapon, UserContainer.Gear.Gears[77].Level));
        // Trait 77777 is dropped, so trait 21 moves to the front with its value of 77. The second
        // place is filled again and shows as 0 here because its TID is not 21 or its value is 0.
        Assert.Equal([77, 0], UserContainer.Buddy.Buddies[107].Traits.Select(trait => trait.TID == 21 ? trait.Value : 0));
        Assert.Equal(0, UserContainer.Treasure.Slots[0]);
        // A level beyond the table is cut to the last one there is, here 999 for Pedigree.
        Assert.Equal(DataTable.I.GetFairyUpgradeLastLevel(eFairyUpgrade.Pedigree), UserContainer.Fairy.UpgradeLevels[1]);
        Assert.Equal([3], UserContainer.Fairy.FieldTIDs);
        Assert.Equal(1, UserContainer.UserAttendance.AttendanceRewards[eBulletinType.FirstAttendance].OptionalValue);
        Assert.Equal(0, UserContainer.Lab.Progressing);
        Assert.DoesNotContain(77, UserContainer.Shop.CurrencyPackageADState);
        // Exactly one error may be reported, the one for shop row 77. The other missing rows are
        // handled without an error.
        Assert.Contains("ShopData: <77>", Assert.Single(player.Host.TakeErrors()).Message);
    }

    /// <summary>
    /// The array is built anew at each access, and the deeds look up the records only when they
    /// run, so they act on what the last restart loaded. In the level-up deed the single | makes
    /// all three calls run, where || could stop at the first.
    /// </summary>
    private static Action[] Deeds =>
    [
        () => User.Gacha(Chance.Pick([eCategory.Gear, eCategory.Skill, eCategory.Buddy]), eGachaQuantity.Large),
        () => User.GachaTreasure(eGachaQuantity.Large),
        () => _ = UserContainer.Gear.LevelUp(0) | UserContainer.Skill.LevelUp(0) | UserContainer.Buddy.LevelUp(0),
        () => User.BasicUpgrade.AddLevel(Chance.Pick(User.BasicUpgrade.Statuses), 40),
        () => User.OnPurchased(Chance.Pick(DataTable.I.GetShopDataList()).TID, true),
        () => User.LevelUpCollection(Chance.Pick(DataTable.I.GetCollectionDataList()).TID),
        () => UserContainer.Lab.OnCompleteResearch(Chance.Pick(DataTable.I.GetLabDataList()).TID),
        () => UserContainer.BattleAcademy.Unlock(UserContainer.BattleAcademy.NextCommonData is { Step: 1 } next
            ? next : UserContainer.BattleAcademy.NextUncommonData!),
        () => UserContainer.Costume.CurrentCostumePart.LevelUp(true),
        () => Chance.Pick(UserContainer.Meditation.Buffs).AddBuff(0, false),
        () => UserContainer.Mail.SendFairyBlessing(true),
        () => UserContainer.Setting.SetPushFlag(ePushType.Night, !UserContainer.Setting.HasPushFlag(ePushType.Night)),
        () =>
        {
            // With no treasure owned this gives 0, and the buddy line falls back to 0 in the same
            // way, so the deed also works for a player who has nothing yet.
            UserContainer.Treasure.Slots[0] = UserContainer.Treasure.TreasureLevel.Keys.FirstOrDefault();
            UserContainer.Buddy.Slots[0] = UserContainer.Buddy.Parts.Find(buddy => buddy.IsOwned)?.TID ?? 0;
            UserContainer.Gear.Slots[eGear.Weapon] = User.BestGears[eGear.Weapon];
            // The slots were written directly, so the hero's numbers must be recalculated here.
            // Left stale, they would differ from those computed after the restart.
            User.Recalc(eRecalc.TreasureEquip | eRecalc.BuddyEquip | eRecalc.GearWeaponEquip);
            UserContainer.Treasure.LevelUpAllTreasure();
        },
        () =>
        {
            // The traits of an owned buddy change first and the statuses are refreshed after, so
            // that Snapshot sees numbers that match the new traits. If no buddy is owned, nothing
            // changes.
            UserContainer.Buddy.Parts.FindLast(buddy => buddy.IsOwned)?.ChangeTraits();
            UserContainer.Buddy.RefreshTraitStatuses(false);
        },
    ];

    private static string Snapshot()
    {
        // The save comes first because the texts below are read from Preferences and not from the
        // records.
        User.Save(false);
        var statuses = Enum.GetValues<eStatus>().Select(status => User.GetStatusPercent(status));
        return $"{User.Attack} {User.Health} {User.HealthRecovery} {User.CombatPower} {string.Join(' ', statuses)}\n"
            + string.Join('\n', Keys.Select(key => Preferences.GetString(key)));
    }
}

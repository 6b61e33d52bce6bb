using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

public sealed class TreasurePageTests : CharacterTabScene
{
    private static UserTreasureData Treasures => UserContainer.Treasure;
    private static int Cost => DataTable.Info.TreasureGachaCost;
    private static int[] Listed => [.. UI.Treasure!.AllScrollView.Node.GetAllBelow<UIGridCellTreasure>().Select(cell => cell.TID)];

    [Fact]
    public void The_first_treasure_is_paid_once_stands_in_the_cabinet_and_strengthens_basic_attacks()
    {
        Open(eTab.Treasure, () => Treasures.DEBUG_Reset());
        SetBalance(eCurrency.RainbowStone, 2 * Cost);
        long bonus = User.GetStatusPercent(eStatus.BasicAttackDamageRate);
        var power = User.CombatPower;
        Assert.EndsWith("+0%", Host.Read("UITreasure/OwnedEffectText"));
        Tap("GachaButton");
        Assert.Contains(eCurrency.RainbowStone, ShownCurrencies());

        Tap("GachaMediumButton");
        Assert.Equal(Localizing.Get("toast_0001"), Said);

        var draw = Host.Find("GachaSmallButton");
        Host.Tap(draw);
        Host.Tap(draw);
        AwaitReveal();
        Assert.Equal(Cost, BalanceOf(eCurrency.RainbowStone));
        Assert.Equal(User.GachaResultItems, Listed);
        Assert.Equal(bonus + Treasures.GetOwnStatus(), User.GetStatusPercent(eStatus.BasicAttackDamageRate));
        Assert.EndsWith($"+{Treasures.GetOwnStatus()}%", Host.Read("UITreasure/OwnedEffectText"));
        Assert.True(User.CombatPower > power);

        Host.Tap("UITreasureGachaResult/SmallGachaButton");
        AwaitReveal();
        Tap("ExitButton");
        Assert.StartsWith("2/", Host.Read("UITreasureGachaMenu/CardText"));
        Tap("UITreasureGachaMenu/CloseButton");
        Assert.Equal([eCurrency.Dia], ShownCurrencies());
        Assert.False(Host.IsShown("Tabs/Treasure/Badge/Tween"));
    }

    [Fact]
    public void A_draw_of_treasures_does_not_show_the_banner_of_the_last_draw_of_gear()
    {
        Open(eTab.Treasure);
        while (User.GachaLevelUpIndex is < 0 or > 9)
            User.Gacha(eCategory.Gear, eGachaQuantity.Small, isFree: true);
        Tap("GachaButton");

        Host.Tap("GachaMediumButton");
        Host.RunUntil(() => Host.IsShown("ExitButton") || Host.IsShown("UIShopGachaLevelUpTop"));

        Assert.False(Host.IsShown("UIShopGachaLevelUpTop"));
    }

    [Fact]
    public void A_treasure_that_comes_later_joins_the_end_and_levelling_all_needs_no_popup()
    {
        Open(eTab.Treasure);
        int tid = DataTable.I.GetTreasureDataList().First(row => !Treasures.HasTreasure(row.TID)).TID;
        Treasures.AddTreasure(tid, 5);
        UI.Treasure!.Refresh();
        UI.Treasure.Refresh();
        Host.Step(2);
        Assert.Equal((tid, Treasures.GetOwnTreasureTypeCount()), (Listed[^1], Listed.Length));

        Tap("UITreasure/LevelUpAllButton");

        string cell = $"UIGridCellTreasure_{tid}";
        Assert.Equal(("5", "5/10", 0), (Host.Read($"{cell}/LevelText"), Host.Read($"{cell}/CardText"), UI.GetCount()));
        Assert.False(Host.IsShown("UITreasure/LevelUpAllButton/Badge/Tween"));
    }

    [Fact]
    public void A_treasure_is_levelled_and_swapped_under_glass_and_the_arrows_skip_empty_jars()
    {
        Open(eTab.Treasure);
        int[] tids = Listed;
        int open = Treasures.Slots.Values.Count(slot => slot == UserPresetGroup.Empty);
        Array.ForEach(tids[1..(open + 1)], UI.Treasure!.Equip);

        Tap($"UIGridCellTreasure_{tids[0]}/FrameButton");
        Assert.False(Host.IsShown("UITreasureDetail/LeftButton"));
        Tap("UITreasureDetail/LevelUpButton");
        Tap("UITreasureDetail/EquipButton");
        Assert.False(Host.IsShown($"UITreasure/Slot{open + 1}/Finger"));
        Tap("UITreasure/Slot1/FrameButton");
        Assert.Equal($"Lv {Treasures.GetTotalCount(tids[0])}", Host.Read("UITreasure/Slot1/LevelText"));

        UI.Treasure.Unequip(tids[2]);
        Tap("UITreasure/Slot1/FrameButton");
        Tap("UITreasureDetail/RightButton");
        Assert.Equal(Localizing.Get(DataTable.I.GetTreasureData(tids[3])!.NameKey), Host.Read("UITreasureDetail/NameText"));
    }

    [Fact]
    public void A_treasure_that_came_before_the_first_jar_opened_tells_when_it_opens_and_has_no_level_to_gain()
    {
        Open(eTab.Treasure, () =>
        {
            foreach (int slot in Treasures.Slots.Keys)
                Treasures.Slots[slot] = UserPresetGroup.Locked;
        });
        var (equip, levelUp) = ("UITreasureDetail/EquipButton", "UITreasureDetail/LevelUpButton");
        Treasures.LevelUp(Listed[0], needRecalcStatus: true);

        Tap($"UIGridCellTreasure_{Listed[0]}/FrameButton");
        Assert.All([equip, levelUp], button => Assert.Equal(GlobalGraphics.I.GreyButton, Host.Find($"{button}/Face").Get<Image>()!.Sprite));
        Tap(equip);

        Assert.Equal(DataTable.I.GetContentUnlockData(eContentUnlock.TreasureDungeon, 0)!.GetLockToastMessage(), Said);
        Assert.False(UI.Treasure!.IsChangeMode);
    }

    [Fact]
    public void The_odds_go_round_the_levels_of_the_well_and_tell_each_weight_as_its_share()
    {
        Open(eTab.Treasure);
        Tap("GachaButton");
        Tap("InfoButton");

        Tap("UITreasureGachaRate/LeftButton");

        int last = UserContainer.Shop.Gachas[eCategory.Treasure].LastData.Level;
        var weights = DataTable.I.GetGachaTreasureDataByLevel(last)!;
        var list = Host.Find("UITreasureGachaRate/List").Get<RecyclingList>()!;
        string rate = list.CellAt(0)!.Find("RateText")!.Get<Text>()!.Content;
        Assert.Equal(($"Well Lv {last}", weights.Count), (Host.Read("UITreasureGachaRate/LevelText"), list.Count));
        Assert.Equal(100.0 * weights[0].Weight / weights.Sum(entry => entry.Weight), double.Parse(rate[..^1]), precision: 5);
    }

    private void AwaitReveal()
    {
        Host.RunUntil(() => Host.IsShown("ExitButton"));
        Host.Run(0.5f);
    }
}

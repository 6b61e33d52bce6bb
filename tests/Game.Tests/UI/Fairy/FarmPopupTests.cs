using static Quorvan.Tests.FarmScene;

namespace Quorvan.Tests;

public sealed class FarmPopupTests
{
    private static IEnumerable<eFairyUpgrade> Rows => UI.Get<UIFairyUpgrade>()!.Node.GetAllBelow<UIGridCellFairyUpgrade>()
        .Where(row => row.IsActive).Select(row => row.DisplayData.Kind);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_fairy_pays_her_diamonds_and_strengthens_the_hero_however_her_notice_is_closed(bool byOk)
    {
        using var farm = new FarmScene([8, 8]);
        var attack = UserContainer.I.Attack;
        int diamonds = UserContainer.Basic.Currencies[eCurrency.Dia];
        farm.Drop(Fairy(8), Fairy(8, 1));
        farm.Host.RunUntil(() => farm.Host.IsShown("UINewFairy"));
        Assert.Equal((Bonus(8), Bonus(9)), (farm.Host.Read("AttackBonus/BeforeText"), farm.Host.Read("AttackBonus/AfterText")));
        Assert.Equal(attack, UserContainer.I.Attack);

        if (byOk)
            farm.Tap("UINewFairy/OkButton");
        else
            UI.I.CloseUIs();
        Assert.True(UserContainer.I.Attack > attack);
        Assert.Equal(diamonds + 40, UserContainer.Basic.Currencies[eCurrency.Dia]);
        Assert.Equal("Lv 9", farm.Host.Read("FairyLevelText"));

        static string Bonus(int fairy) => $"+{DataTable.I.GetFairyData(fairy)!.Attack}%";
    }

    [Fact]
    public void The_fairy_of_the_blessings_level_opens_it_also_when_her_notice_is_closed_by_the_back_key()
    {
        var unlock = () => DataTable.I.GetContentUnlockData(eContentUnlock.FairyBlessing, 0)!;
        using var farm = new FarmScene([7, 7], prepare: () => UserContainer.Basic.ContentUnlockStates[unlock().TID] = false);
        farm.Drop(Fairy(7), Fairy(7, 1));
        farm.Host.Run(3);
        farm.Host.PressBack();
        farm.Host.RunUntil(() => ContentObserver.I.IsTutorialRunning || UserContainer.Basic.IsUnlock(unlock()), limitSeconds: 2);
    }

    [Theory]
    [InlineData(3, "UIOpenFairyUpgrade", "FairyFarm/UpgradeButton")]
    [InlineData(6, "UIOpenFairyAutoMerge", "FairyFarm/FreeAutoMergeOn")]
    public void A_feature_is_presented_after_the_fairy_who_opens_it_and_then_has_its_button(int level, string popup, string button)
    {
        using var farm = new FarmScene([level - 1, level - 1]);
        farm.Drop(Fairy(level - 1), Fairy(level - 1, 1));
        farm.Tap("UINewFairy/OkButton");
        Assert.False(farm.Host.IsShown(button));

        farm.Tap($"{popup}/OkButton");
        farm.Host.Run(2);
        Assert.True(farm.Host.IsShown(button));
    }

    [Fact]
    public void The_list_announces_a_reached_upgrade_once_shows_one_lock_and_moves_a_finished_row_to_the_end()
    {
        using var farm = new FarmScene([6], prepare: () =>
        {
            foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList().FindAll(upgrade => !Save.IsUnlocked(upgrade)))
                Save.UpgradeLevels[upgrade.TID] = UserFairyData.Locked;
            Save.UpgradeNewStates[Upgrade(eFairyUpgrade.Magnet).TID] = false;
        });
        farm.Tap("FairyFarm/UpgradeButton");
        Assert.Equal("Magnet", farm.Host.Read("UINewFairyUpgrade/NameText"));
        farm.Tap("UINewFairyUpgrade/OkButton");
        Assert.Equal("Pedigree Summon Food Magnet Moonlight", string.Join(' ', Rows));
        Assert.Equal("10s", farm.Host.Read($"{Row(eFairyUpgrade.Magnet)}/NextValueText"));

        Buy(farm, eFairyUpgrade.Magnet);
        Assert.Equal(eFairyUpgrade.Magnet, Rows.Last());
        farm.Tap($"{Row(eFairyUpgrade.Moonlight)}/Lock");
        Assert.Equal("Opens with a level 7 fairy", farm.Host.Read("UIToast"));

        farm.Tap("UIFairyUpgrade/CloseButton");
        farm.Tap("FairyFarm/UpgradeButton");
        Assert.False(farm.Host.IsShown("UINewFairyUpgrade"));
    }

    [Theory]
    [InlineData(eFairyUpgrade.Pedigree, "Level 11")]
    [InlineData(eFairyUpgrade.Skate, "5%")]
    [InlineData(eFairyUpgrade.Moonlight, "65")]
    [InlineData(eFairyUpgrade.Summon, "11")]
    [InlineData(eFairyUpgrade.Food, "17")]
    [InlineData(eFairyUpgrade.Evolution, "Level 2, 50%")]
    [InlineData(eFairyUpgrade.NewFamily, "1%")]
    public void A_purchase_costs_its_price_gives_what_the_row_promised_and_is_saved_on_closing(eFairyUpgrade kind, string promised)
    {
        using var farm = new FarmScene([10]);
        int level = Save.UpgradeLevels[Upgrade(kind).TID] + 1;
        var cost = DataTable.I.GetFairyUpgradeData(kind, level)!;
        var left = Balance() - (cost.CostType == eCurrency.Gold ? StageInfo.GetGoldPerStage(cost.Cost) * cost.Gold_Correct : cost.Cost);
        farm.Tap("FairyFarm/UpgradeButton");
        Assert.Equal(promised, farm.Host.Read($"{Row(kind)}/NextValueText"));

        Buy(farm, kind);
        Assert.Equal((promised, left), (farm.Host.Read($"{Row(kind)}/CurrentValueText"), Balance()));
        if (kind == eFairyUpgrade.Pedigree)
        {
            Assert.Equal("Lv 11", farm.Host.Read("UINewFairyPedigree/LevelText"));
            farm.Tap("UINewFairyPedigree/OkButton");
        }

        farm.Tap("UIFairyUpgrade/CloseButton");
        farm.Kill();
        Assert.Equal(level, Save.UpgradeLevels[Upgrade(kind).TID]);

        BigValue Balance() => cost.CostType == eCurrency.Gold ? UserContainer.Basic.Gold : UserContainer.Basic.Currencies[cost.CostType];
    }

    [Fact]
    public void A_certain_evolution_raises_the_low_fairies_and_the_hero_when_the_list_closes()
    {
        using var farm = new FarmScene([1, 1], discovered: 9, prepare: () => SetLevel(eFairyUpgrade.Evolution, 1));
        var attack = UserContainer.I.Attack;
        farm.Tap("FairyFarm/UpgradeButton");
        Buy(farm, eFairyUpgrade.Evolution);
        Assert.Equal([1, 1], Saved);

        farm.Tap("UIFairyUpgrade/CloseButton");
        Assert.Equal([2, 2], Saved);
        Assert.Equal([2, 2], Standing);
        Assert.True(UserContainer.I.Attack > attack);
    }

    [Fact]
    public void Without_pudding_the_tip_leads_to_the_dungeons_and_closes_the_list()
    {
        using var farm = new FarmScene([9], prepare: () => UserContainer.I.Set(eCurrency.VantorPudding, 0));
        farm.Tap("FairyFarm/UpgradeButton");
        Buy(farm, eFairyUpgrade.Pedigree);
        Assert.Equal(10, Farm.FairyMaxLevel);

        farm.Tap("UIFairyTip/ShortCutButton");
        Assert.False(farm.Host.IsShown("UIFairyTip") || farm.Host.IsShown("UIFairyUpgrade"));
        Assert.All(UI.I.UICurrency!.UIGridCellCurrencies.Values, cell => Assert.Null(cell.Node.Get<Canvas>()!.Order));
        Assert.Equal(0, Front.I.TouchLockCount);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(UserShopData.ForEver)]
    public void The_gift_adds_an_hour_to_whatever_blessing_there_is_and_switches_merging_off(int days)
    {
        using var farm = new FarmScene([8], prepare: days == 0 ? null : () => Bless(days));
        Save.IsAutoMerge = true;
        int summons = Save.SummonCount;
        UI.ShowPopup<UINewBlessing>(popup => popup.Show());
        farm.Tap("UINewBlessing/OkButton");

        Assert.Equal(days == UserShopData.ForEver, FairyFarm.Blessing!.IsInfinity);
        Assert.Equal(Math.Max(days, 0) * 24 + 1, (FairyFarm.Blessing.EndTime - Clock.Now).TotalHours, 0.01);
        Assert.Equal(("90 / 60", $"{summons + 30} / 30"), (farm.Host.Read("MoonlightProgressText"), farm.Host.Read("SummonButtonText")));
        Assert.True(farm.Host.IsShown("BlessingAutoMergeOff"));
    }

    private static string Row(eFairyUpgrade kind) => $"UIGridCellFairyUpgrade_{kind}";

    private static void Buy(FarmScene farm, eFairyUpgrade kind)
    {
        UI.Get<UIFairyUpgrade>()!.Focus(Upgrade(kind));
        farm.Tap($"{Row(kind)}/UpgradeButton");
    }
}

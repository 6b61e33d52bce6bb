/*
 * Checks the fairy farm's rules for pay, summoning, account change and stock by calling `Farm`
 * directly, with no scene opened. The static helpers of `FarmScene` supply the farm, its save and
 * the upgrades, which are global state. xUnit builds a new instance per case, so every case starts
 * with its own `TestPlayer` and disposes it at the end.
 */
using static Quorvan.Tests.FarmScene;

namespace Quorvan.Tests;

public sealed class FarmRuleTests : IDisposable
{
    private readonly TestPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(3, false, 4)]
    [InlineData(5, false, 12)]
    [InlineData(7, false, 24)]
    [InlineData(7, true, 36)]
    public void The_dew_of_a_merge_rounds_halves_to_even_before_the_blessing_multiplies_it(int level, bool isBlessed, int dew)
    {
        if (isBlessed)
            Bless(1);
        Assert.Equal(dew, Farm.CalculateMergeReward(level));
    }

    [Fact]
    public void The_labs_percent_is_added_to_the_blessings_factor_and_the_product_rounded_down()
    {
        Bless(1);
        UserContainer.Lab.DEBUG_GetAll();
        int percent = UserContainer.Lab.GetStatus(eStatus.FairyDewGainRate);
        // Without a percent above zero the next check would hold even if the lab counted for
        // nothing.
        Assert.True(percent > 0);
        Assert.Equal(24 * (150 + percent) / 100, Farm.CalculateMergeReward(7));
    }

    /// <summary>4 dew and 2 percent: a single merge pays no more for the research, 25 pay two more.</summary>
    [Fact]
    public void The_labs_percent_of_small_merges_adds_up()
    {
        const int FairyDewStudy = 703;
        UserContainer.Lab.OnCompleteResearch(FairyDewStudy);
        int before = Dew;
        // A merge is worth 4 * 1.02 = 4.08, so the 0.08 has to survive from call to call: 25 *
        // 0.08 = 2.
        for (int merge = 0; merge < 25; merge++)
            Farm.ApplyMergeReward(default, DataTable.I.GetFairyData(3)!);

        Assert.Equal(102, Dew - before);
    }

    [Fact]
    public void An_evolution_is_a_chance_at_one_level_and_certain_at_the_next()
    {
        SetLevel(eFairyUpgrade.Evolution, 1);
        var draws = Enumerable.Range(0, 1000).Select(_ => Farm.GetSummonFairyData()).ToList();
        // The range lies 60 around an even chance, nearly four standard deviations for 1000 draws.
        Assert.InRange(draws.Count(draw => draw is ({ TID: 2 }, eFairyHeadUp.Evolution)), 440, 560);
        Assert.Equal([1, 2], draws.Select(draw => draw.Data.TID).Distinct().Order());

        SetLevel(eFairyUpgrade.Evolution, 2);
        Assert.All(Enumerable.Range(0, 50), _ => Assert.Equal(2, Farm.GetSummonFairyData().Data.TID));

        SetLevel(eFairyUpgrade.Evolution, 5);
        // The minimum stays at 2 until the restart, which brings the 3.
        Assert.Equal(2, Farm.FairyMinLevel);
        player.Restart();
        Assert.Equal(3, Farm.FairyMinLevel);
    }

    [Fact]
    public void Another_account_inherits_nothing_of_the_last_ones_farm()
    {
        SetLevel(eFairyUpgrade.Evolution, 6);
        Farm.TutorialStep = FairyFarm.eTutorialStep.Popup;
        Farm.LastMagnetMergeTime = Clock.Now;

        // Written straight into the save, past `Farm.SetLevel`, so only the load can tell the
        // farm.
        Save.UpgradeLevels[Upgrade(eFairyUpgrade.Evolution).TID] = 0;
        Save.FieldTIDs = [1];
        UserContainer.I.Save(false);
        UserContainer.I.Clear();
        UserContainer.I.Load();

        Assert.Equal([1], Saved);
        Assert.Equal(1, Farm.GetSummonFairyData().Data.TID);
        Assert.Equal((false, FairyFarm.eTutorialStep.None), (Farm.IsForceEvolution, Farm.TutorialStep));
        Assert.Equal(DateTime.MinValue, Farm.LastMagnetMergeTime);
    }

    [Fact]
    public void A_larger_capacity_adds_its_gain_to_the_stock()
    {
        Save.SetMoonlightCount(3);
        Save.AddSummonCount(-6);
        SetLevel(eFairyUpgrade.Moonlight, 2);
        SetLevel(eFairyUpgrade.Summon, 3);
        // The 7 of 13 summons still lack the 6 taken above.
        Assert.Equal((13, 70, 7, 13), (Save.MoonlightCount, Farm.MoonlightMax, Save.SummonCount, Farm.SummonMax));
    }
}

/*
 * Checks the rounding of battle damage and of drop amounts against worked numbers: rows go through
 * DamageFormula or MonsterKill.DropAmount and must match to the last unit. Several of them come
 * out differently if a fraction is cut off at another step.
 */
namespace Quorvan.Tests;

public class DamageFormulaTests
{
    /// <summary>
    /// 3 with a bonus of 0.5 is 4.5, cut to 4; at 250 percent that makes 10, and the result lies
    /// one below, at 9.
    /// </summary>
    [Theory]
    [InlineData(1000, 0, null, null, 1000)]
    [InlineData(10, 0.3, null, null, 13)]
    [InlineData(1000, 0, 150.0, null, 1499)]
    [InlineData(1000, 0, null, 50.0, 499)]
    [InlineData(1000, 0.2, 150.0, 50.0, 899)]
    [InlineData(3, 0.5, 250.0, null, 9)]
    public void A_basic_attack_is_cut_off_after_bonus_critical_and_extra_shot(
        long attack, double rate, double? critical, double? extraShot, long expected) =>
        Assert.Equal(expected, DamageFormula.OfBasicAttack(attack, rate, critical, extraShot));

    /// <summary>
    /// The element comes last: 3 * 0.5 is cut to 1, and 1 * 1.5 to 1 again, where the uncut 2.25
    /// would give 2.
    /// </summary>
    [Theory]
    [InlineData(10, 0.3, 0, 0, 3)]
    [InlineData(1000, 2.5, 0.2, 0, 3000)]
    [InlineData(1000, 2.5, 0.2, 25, 3750)]
    [InlineData(3, 0.5, 0, 50, 1)]
    [InlineData(1000, 0, 5, 25, 0)]
    public void A_skill_is_cut_off_before_its_element_adds(long attack, double share, double rate, int element, long expected) =>
        Assert.Equal(expected, DamageFormula.OfSkill(attack, share, rate, element));

    [Theory]
    [InlineData(10, 0.3, 3)]
    [InlineData(999, 1.5, 1498)]
    [InlineData(1000, -0.2, 0)]
    public void Rates_count_as_plain_fractions_and_never_turn_a_blow_into_healing(long damage, double factor, long expected) =>
        Assert.Equal(expected, DamageFormula.AfterRates(damage, factor));

    /// <summary>
    /// 2.5 seconds count as 2, so 40 percent of 1000 gives 400 / 2 = 200 a second.
    /// </summary>
    [Theory]
    [InlineData(1000, 40, 4, 100)]
    [InlineData(1000, 40, 2.5, 200)]
    [InlineData(9, 40, 4, 0)]
    public void Burning_is_shared_among_its_whole_seconds(long damage, float percent, float seconds, long expected) =>
        Assert.Equal(expected, DamageFormula.OfBurning(damage, percent, seconds));

    [Fact]
    public void A_number_of_sixty_digits_loses_none_of_them()
    {
        // The trailing 15 survives only exact arithmetic, as a double carries about 16 digits: 4 *
        // 2.5 * 1.2 * 1.25 = 15.
        var unit = System.Numerics.BigInteger.Pow(10, 60);
        Assert.Equal(unit * 15 + 15, DamageFormula.OfSkill(unit * 4 + 4, 2.5, 0.2, 25).Value);
    }

    /// <summary>
    /// Stage 25 holds two full steps of 10, so 1 + 2 * 2 = 5; a step of 0 means no growth.
    /// </summary>
    [Theory]
    [InlineData(25, 1, 10, 2, 5)]
    [InlineData(9, 1, 10, 2, 1)]
    [InlineData(25, 3, 0, 2, 3)]
    public void Drops_grow_in_steps_of_stages(int stage, int start, int eachStage, int increase, int expected) =>
        Assert.Equal(expected, MonsterKill.DropAmount(stage, start, eachStage, increase));
}

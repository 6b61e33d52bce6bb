namespace Quorvan;

/// <summary>
/// The arithmetic of a hit. Every step cuts off to a whole number, so their order is part of the rule, and so is the width
/// of each factor: a float counts to four decimals, a double as the simplest fraction that it stands for.
/// </summary>
public static class DamageFormula
{
    /// <summary>A hair under a hundredth: a critical hit of 150 % on 1000 deals 1499.</summary>
    private const double Percent = 0.01f;

    /// <param name="rate">The hero's bonus on basic attacks.</param>
    /// <param name="criticalPercent">Null unless the hit is critical.</param>
    /// <param name="extraShotPercent">Null for the main shot.</param>
    public static BigValue OfBasicAttack(BigValue attack, double rate, double? criticalPercent, double? extraShotPercent)
    {
        var damage = Times(attack, 1 + rate);
        damage = Times(damage, criticalPercent * Percent ?? 1);
        return Times(damage, extraShotPercent * Percent ?? 1);
    }

    /// <param name="share">Of the attack, which the skill deals by itself.</param>
    /// <param name="rate">The caster's bonus on skills.</param>
    /// <param name="elementPercent">What its element adds against this defender.</param>
    public static BigValue OfSkill(BigValue attack, double share, double rate, int elementPercent) =>
        Times(attack, (1 + rate) * share) * (1 + elementPercent * 0.01f);

    /// <summary>The last step of every hit. A shield of more than 100 % stops the blow but does not heal.</summary>
    public static BigValue AfterRates(BigValue damage, double factor) => Times(damage, Math.Max(0, factor));

    /// <summary>One second of the burning that a hit leaves.</summary>
    public static BigValue OfBurning(BigValue damage, float percent, float seconds) => damage * percent * 0.01f / (int)seconds;

    private static BigValue Times(BigValue value, double factor) => factor == 1 ? value : (value * Fraction.Of(factor)).Whole;
}

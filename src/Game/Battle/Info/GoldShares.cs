namespace Quorvan;

/// <summary>Gold divided so that nothing is lost: all shares are equal but for the last, which carries the remainder.</summary>
public readonly record struct GoldShares(BigValue Each, BigValue Last)
{
    public static GoldShares Split(BigValue gold, int count)
    {
        var each = gold / count;
        return new GoldShares(each, gold - each * (count - 1));
    }

    /// <summary>A stage's gold by its two weights: a share for each normal wave, and the last for the boss.</summary>
    public static GoldShares OfWaves(BigValue gold, int normalWeight, int bossWeight, int normalWaves)
    {
        var each = gold * ((float)normalWeight / (normalWeight + bossWeight) / normalWaves);
        return new GoldShares(each, gold - each * normalWaves);
    }

    /// <summary>Fewer than wanted where a coin would be worth nothing, but always one.</summary>
    public static int CountCoins(BigValue gold, int wanted) => gold < wanted ? Math.Max((int)gold, 1) : wanted;
}

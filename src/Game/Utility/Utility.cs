namespace Quorvan;

/// <summary>Helpers that extend no type.</summary>
public static class Utility
{
    /// <summary>What purchase, advert and sign-in buttons ask before they act.</summary>
    public static bool ValidateInternetConnection() => Device.Current.IsNetworkReachable;

    /// <summary>Exact, where <see cref="Math.Pow"/> rounds; an overflow wraps.</summary>
    public static long IntPower(int x, short power) => Enumerable.Repeat(x, power).Aggregate(1L, (product, factor) => product * factor);
}

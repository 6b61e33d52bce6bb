namespace Quorvan;

/// <summary>What purchase, advert and sign-in buttons ask before they act.</summary>
public static class Utility
{
    public static bool ValidateInternetConnection() => Device.Current.IsNetworkReachable;
}

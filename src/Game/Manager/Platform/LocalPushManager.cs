namespace Quorvan;

/// <summary>Reminds a player who is away. It does nothing yet.</summary>
public static class LocalPushManager
{
    public static void SetupNotifications() { }
    public static void CancelAllNotifications() { }

    public static void ResetNotifications()
    {
        CancelAllNotifications();
        SetupNotifications();
    }
}

namespace Quorvan;

/// <summary>Reminders that the system shows while the game is closed. It asks for the permission, but schedules none yet.</summary>
public static class LocalPushManager
{
    /// <summary>The player is asked once, whatever he answers.</summary>
    public static IEnumerator<Wait> RequestNotificationPermission()
    {
        yield return Wait.For(Stage.Service<INotificationService, NoNotifications>().RequestPermissionAsync());
        UserContainer.Setting.IsNotificationPermissionRequested = true;
    }

    public static void SetupNotifications() { }
    public static void CancelAllNotifications() { }

    public static void ResetNotifications()
    {
        CancelAllNotifications();
        SetupNotifications();
    }
}

public interface INotificationService
{
    Task RequestPermissionAsync();
}

/// <summary>Shows nothing, so it has nothing to ask.</summary>
public sealed class NoNotifications : INotificationService
{
    public Task RequestPermissionAsync() => Task.CompletedTask;
}

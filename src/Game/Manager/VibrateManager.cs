namespace Quorvan;

public enum NotificationFeedbackStyle { Error, Success, Warning }

/// <summary>Where the game reports a moment worth a haptic nudge. A desktop has nothing to vibrate, so nothing happens.</summary>
public sealed class VibrateManager : Singleton<VibrateManager>
{
    public void ViberateIOS(NotificationFeedbackStyle style = NotificationFeedbackStyle.Success)
    {
    }
}

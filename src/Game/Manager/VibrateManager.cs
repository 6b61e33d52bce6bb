/*
 * Forwards haptic requests to the current device. The gated methods go through AllowedDevice,
 * which is null while the setting is off, so that their calls fall away; Init and TestViberate
 * address the device directly.
 */
namespace Quorvan;

public enum NotificationFeedbackStyle { Error, Success, Warning }

public enum ImpactFeedbackStyle { Heavy, Medium, Light, Rigid, Soft }

/// <summary>Passes haptic nudges on to the device while the player's switch for them is on.</summary>
public sealed class VibrateManager : Singleton<VibrateManager>
{
    private const long TestMilliseconds = 500;

    /// <summary>
    /// The setting is read at every call, so a change counts from the next request on.
    /// </summary>
    private static IDevice? AllowedDevice => UserContainer.Setting.IsVibrate ? Device.Current : null;

    public void Init() => Device.Current.PrepareVibration();

    /// <summary>
    /// The enum member's name is the string sent, so renaming a member changes the request. A call
    /// without arguments lands here.
    /// </summary>
    public void ViberateIOS(NotificationFeedbackStyle style = NotificationFeedbackStyle.Success) => AllowedDevice?.PlayHaptic($"{style}");

    public void ViberateIOS(ImpactFeedbackStyle style) => AllowedDevice?.PlayHaptic($"{style}");

    public void VibrateIOS_SelectionChanged() => AllowedDevice?.PlayHaptic("Selection");

    public void ViberateAndroid(long milliseconds) => ViberateAndroid([0, milliseconds], repeat: -1);

    /// <inheritdoc cref="IDevice.Vibrate"/>
    public void ViberateAndroid(long[] pattern, int repeat) => AllowedDevice?.Vibrate(pattern, repeat);

    /// <summary>Whatever the switch says.</summary>
    public void TestViberate() => Device.Current.Vibrate([0, TestMilliseconds], repeat: -1);
}

namespace Quorvan.Engine;

/// <summary>What the game asks of the machine that it runs on.</summary>
public interface IDevice
{
    /// <summary>Whether the game's services can be reached.</summary>
    bool IsNetworkReachable { get; }

    /// <summary>In pixels of the <see cref="Screen"/>.</summary>
    Rect SafeArea { get; }

    string Clipboard { get; set; }

    /// <summary>From 0 to 1; null without a battery.</summary>
    float? BatteryLevel { get; }

    string Model { get; }
    string SystemName { get; }

    /// <summary>The two letters of the language that the system speaks, such as "ko".</summary>
    string Language { get; }

    bool CanVibrate => false;

    /// <summary>
    /// Has the system's input methods compose words beside this box of the <see cref="Screen"/>, beginning with a new one; for null
    /// they rest.
    /// </summary>
    void SetTextInput(Rect? box)
    {
    }

    /// <summary>Opens a web or mail address in the player's own program for it; false if the system cannot.</summary>
    bool Open(string address);

    /// <summary>Once, before the first haptic or vibration.</summary>
    void PrepareVibration()
    {
    }

    /// <summary>One of the system's own short taps, such as "Success" or "Light". A device without them does nothing.</summary>
    void PlayHaptic(string name)
    {
    }

    /// <summary>Runs the motor. A device without one does nothing.</summary>
    /// <param name="pattern">Milliseconds of rest and of vibration, by turns.</param>
    /// <param name="repeat">The index from which the pattern repeats; -1 plays it once.</param>
    void Vibrate(long[] pattern, int repeat)
    {
    }
}

public static class Device
{
    private static readonly Version Built = typeof(Device).Assembly.GetName().Version!;

    public static IDevice Current => Stage.Service<IDevice, StandInDevice>();

    /// <summary>The program's version, such as "1.4.2".</summary>
    public static string Version => Built.ToString(3);

    /// <summary>The version as one number that only grows: 10402.</summary>
    public static int VersionCode => Built.Major * 10_000 + Built.Minor * 100 + Built.Build;
}

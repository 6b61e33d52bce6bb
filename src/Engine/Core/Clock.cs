namespace Quorvan.Engine;

/// <summary>The only source of time. "Real" times ignore <see cref="Scale"/>, yet still advance only with frames.</summary>
public sealed class Clock
{
    private const float Smoothing = 0.2f;

    private Func<DateTime> deviceTime = () => DateTime.Now;
    private float scale = 1, delta, realDelta, smoothRealDelta, smoothDelta;
    private double time, realTime;
    private long frame;

    /// <summary>0 is the pause. A change counts from the next frame.</summary>
    public static float Scale { get => I.scale; set => I.scale = value; }

    public static float Delta => I.delta;

    /// <summary>The scaled frame time with single uneven frames evened out; all battle motion uses it.</summary>
    public static float SmoothDelta => I.smoothDelta;

    public static float RealDelta => I.realDelta;
    public static double Time => I.time;
    public static double RealTime => I.realTime;
    public static long Frame => I.frame;

    /// <summary>The device's local date and time. The player can set it back.</summary>
    public static DateTime Now => I.deviceTime();

    private static Clock I => Stage.Service<Clock>();

    public static void UseDeviceTime(Func<DateTime> source) => I.deviceTime = source;

    internal static void Advance(float seconds)
    {
        var clock = I;
        bool isEven = clock.frame == 0 || seconds == clock.realDelta;
        clock.smoothRealDelta = isEven ? seconds : float.Lerp(clock.smoothRealDelta, seconds, Smoothing);
        clock.smoothDelta = clock.smoothRealDelta * clock.scale;
        clock.realDelta = seconds;
        clock.delta = seconds * clock.scale;
        clock.realTime += seconds;
        clock.time += clock.delta;
        clock.frame++;
    }
}

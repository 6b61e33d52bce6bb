namespace Quorvan.Engine;

/// <summary>The only source of time. "Real" times ignore <see cref="Scale"/>, yet still advance only with frames.</summary>
public sealed class Clock
{
    private const float Smoothing = 0.2f;

    private Func<DateTime> deviceTime = () => DateTime.UtcNow;
    private TimeZoneInfo? zone;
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

    /// <summary>The device's time, as universal time: neither summer time nor a journey moves it. The player can set it back.</summary>
    public static DateTime Now => I.deviceTime();

    /// <summary>What the player's own clock shows.</summary>
    public static DateTime LocalNow => ToLocal(Now);

    /// <summary>Where the player is. Until it is set, the device knows.</summary>
    public static TimeZoneInfo Zone { get => I.zone ?? TimeZoneInfo.Local; set => I.zone = value; }

    private static Clock I => Stage.Service<Clock>();

    /// <param name="source">Answers in universal time.</param>
    public static void UseDeviceTime(Func<DateTime> source) => I.deviceTime = source;

    /// <summary>After a time in which the device may have travelled: it is asked again where it is.</summary>
    public static void RefreshZone() => TimeZoneInfo.ClearCachedData();

    /// <summary>What the player's own clock shows at that moment.</summary>
    public static DateTime ToLocal(DateTime moment) => TimeZoneInfo.ConvertTimeFromUtc(moment, Zone);

    /// <summary>The moment at which the player's own clock shows this. An hour that summer time leaves out is the one after it.</summary>
    public static DateTime FromLocal(DateTime shown) => DateTime.SpecifyKind(shown - Zone.GetUtcOffset(shown), DateTimeKind.Utc);

    /// <summary>The same hour some days later, however long those days are.</summary>
    public static DateTime AddDays(DateTime moment, int days) => FromLocal(ToLocal(moment).AddDays(days));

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

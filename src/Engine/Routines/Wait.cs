namespace Quorvan.Engine;

/// <summary>Something that a routine can wait for and that is sure to end: a load, a tween, a scroll.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>What a routine yields: the thing it waits for before its next step.</summary>
public readonly struct Wait
{
    /// <summary>Eighteen frames of a sixtieth must count as 0.3 s although floats fall a hair short.</summary>
    internal const double Tolerance = 1e-5;

    private Wait(WaitKind kind, double amount = 0, object? target = null)
    {
        Kind = kind;
        Amount = amount;
        Target = target;
    }

    public static Wait NextFrame => default;

    /// <summary>After layout and drawing of this frame.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    internal WaitKind Kind { get; }
    internal double Amount { get; }
    internal object? Target { get; }

    public static Wait Frames(int count) => new(WaitKind.Frames, count);

    /// <summary>Stands still in the pause.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>First tested in the next frame, even if it holds already.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, target: condition);

    /// <summary>Runs the steps as part of the caller: they stop with it and cost no frame unless they wait.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Inline, target: steps);

    /// <summary>Waits for a routine started by itself. If that one is stopped rather than ending, the caller never wakes.</summary>
    public static Wait For(Routine routine) => new(WaitKind.Routine, target: routine);

    public static Wait For(IWaitable waitable) => new(WaitKind.Waitable, target: waitable);

    /// <summary>A failed task is logged and counts as ended.</summary>
    public static Wait For(Task task) => new(WaitKind.Task, target: task);
}

internal enum WaitKind { Frames, EndOfFrame, Seconds, RealSeconds, Condition, Inline, Routine, Waitable, Task }

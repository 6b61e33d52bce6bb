using System.Collections.Concurrent;

namespace Quorvan.Engine;

/// <summary>
/// Awaited flows on the main thread. Unlike routines they go on while their screen is hidden and outlive scenes,
/// so after each wait they must test that the objects they hold are alive.
/// </summary>
public sealed class Tasks : SynchronizationContext, IDisposable
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> posted = new();
    private readonly List<(Func<bool> IsDue, TaskCompletionSource Done)> waits = [];
    private readonly SynchronizationContext? before = Current;

    /// <summary>Fetch it on the main thread; any thread may then post work to it.</summary>
    public static SynchronizationContext MainThread => I;

    private static Tasks I => Stage.Service<Tasks>();

    /// <summary>
    /// Waits for real seconds of the stage, at least until the next frame. Never use the library's delay: it ignores a simulated
    /// clock.
    /// </summary>
    public static Task Delay(float seconds)
    {
        double end = Clock.RealTime + seconds - Engine.Wait.Tolerance;
        return Until(() => Clock.RealTime >= end);
    }

    public static Task NextFrame() => Until(() => true);

    public static Task Until(Func<bool> condition)
    {
        TakeThread();
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        I.waits.Add((condition, done));
        return done.Task;
    }

    /// <summary>Waits for an outside service, which may never answer.</summary>
    /// <exception cref="TimeoutException">It has not answered within so many real seconds of the stage.</exception>
    public static async Task Within(float seconds, Task call)
    {
        double end = Clock.RealTime + seconds;
        if (!call.IsCompleted)
            await Until(() => call.IsCompleted || Clock.RealTime >= end);
        await (call.IsCompleted ? call : throw new TimeoutException($"There was no answer within {seconds} seconds."));
    }

    public static async Task<T> Within<T>(float seconds, Task<T> call)
    {
        await Within(seconds, (Task)call);
        return await call;
    }

    /// <summary>Lets a flow run by itself; its failure is logged.</summary>
    public static void Forget(Task task)
    {
        TakeThread();
        Watch();

        async void Watch() => await task;
    }

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public override SynchronizationContext CreateCopy() => this;

    public void Dispose()
    {
        if (Current == this)
            SetSynchronizationContext(before);
    }

    /// <summary>Repeated wherever a wait begins, because a test runner swaps the thread's context between its calls.</summary>
    internal static void TakeThread() => SetSynchronizationContext(I);

    internal static void Continue()
    {
        var tasks = I;
        tasks.waits.RemoveAll(static wait => TryFinish(wait.IsDue, wait.Done));
        for (int left = tasks.posted.Count; left > 0 && tasks.posted.TryDequeue(out var next); left--)
            Log.Guard(static next => next.Work(next.State), next);
    }

    private static bool TryFinish(Func<bool> isDue, TaskCompletionSource done)
    {
        try
        {
            return isDue() && done.TrySetResult();
        }
        catch (Exception failure)
        {
            return done.TrySetException(failure);
        }
    }
}

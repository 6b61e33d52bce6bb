/*
 * Drives a chain of enumerators, where each yielded Wait holds the routine until a later call
 * resumes it. Routines starts it with Advance, then calls Step for timed and tested waits and
 * Advance for those on the end of the frame. Both lead to RunToNextWait, which runs steps until
 * one has to wait. Running out of steps or throwing ends the routine and wakes its waiters;
 * stopping wakes nobody.
 */
namespace Quorvan.Engine;

/// <summary>The handle of steps started with <see cref="Component.Run"/>. Hiding the owner stops them for good.</summary>
public sealed class Routine
{
    private const double LongWaitSeconds = 10;

    private IEnumerator<Wait> steps;
    private Stack<IEnumerator<Wait>>? callers;
    private List<Routine>? waiters;
    private Wait wait;
    private long waitingSince;
    /// <summary>
    /// Counts frames or seconds, depending on the kind of wait, and restarts at 0 with each new
    /// one.
    /// </summary>
    private double waited;
    private bool hasEnded, isStopped;

    internal Routine(Component owner, IEnumerator<Wait> first)
    {
        Owner = owner;
        steps = first;
        // Below an inactive node it has ended from the start, so the first Advance runs no step.
        hasEnded = !owner.Node.IsActiveInHierarchy;
    }

    public bool IsRunning => !hasEnded && !isStopped;

    /// <summary>What has ended it before its last step, if anything. It is logged already.</summary>
    public Exception? Failure { get; private set; }

    internal Component Owner { get; }

    /// <summary>No further step runs, nor any clean-up code. A routine that stops itself still runs to its next wait.</summary>
    public void Stop() => isStopped = !hasEnded;

    public override string ToString() => $"{(hasEnded ? "ended" : steps.GetType().Name)} on {Owner.Node.Path}";

    internal void Step(long frame)
    {
        // A wait begun in this frame is first tested in a later one, so Frames(1) never resumes in
        // the frame that yielded it.
        if (IsRunning && waitingSince != frame && wait.Kind != WaitKind.EndOfFrame)
            Advance(onlyIfDue: true);
    }

    internal bool WaitsForEndOfFrame => IsRunning && wait.Kind == WaitKind.EndOfFrame;

    internal void Advance(bool onlyIfDue = false)
    {
        try
        {
            if ((onlyIfDue && !IsDue()) || RunToNextWait())
                return;
        }
        catch (Exception failure)
        {
            Failure = failure;
            Log.Error(failure, Owner.Node);
        }

        hasEnded = !isStopped;
        // Waiters resume at once, without IsDue. Their next wait records this frame, so a Step
        // later in it does not run them again.
        if (hasEnded && waiters is not null)
            waiters.ForEach(static waiter => waiter.Advance());
    }

    private bool RunToNextWait()
    {
        while (IsRunning)
        {
            if (!steps.MoveNext())
            {
                if (callers is not { Count: > 0 })
                    break;
                steps = callers.Pop();
            }
            else if (steps.Current.Kind == WaitKind.Inline)
            {
                (callers ??= []).Push(steps);
                steps = (IEnumerator<Wait>)steps.Current.Target!;
            }
            else
            {
                wait = steps.Current;
                waited = 0;
                waitingSince = Clock.Frame;
                // A child that has already ended takes no waiter; IsDue finds its hasEnded in a
                // later frame.
                if (wait.Target is Routine { IsRunning: true } child)
                    (child.waiters ??= []).Add(this);
                return true;
            }
        }

        return false;
    }

    private bool IsDue() => wait.Kind switch
    {
        WaitKind.Frames => ++waited >= wait.Amount,
        WaitKind.Seconds => (waited += Clock.Delta) >= wait.Amount - Wait.Tolerance,
        WaitKind.RealSeconds => (waited += Clock.RealDelta) >= wait.Amount - Wait.Tolerance,
        WaitKind.Condition => IsConditionMet((Func<bool>)wait.Target!),
        WaitKind.Routine => ((Routine)wait.Target!).hasEnded,
        WaitKind.Waitable => ((IWaitable)wait.Target!).IsDone,
        _ => HasFinished((Task)wait.Target!),
    };

    private bool IsConditionMet(Func<bool> condition)
    {
        // Reports once per wait: 9.99 + 0.02 crosses 10, after which the first test fails and the
        // adding stops.
        if (waited < LongWaitSeconds && (waited += Clock.RealDelta) >= LongWaitSeconds)
            Routines.ReportLongWait(this, steps.GetType());
        return condition();
    }

    private bool HasFinished(Task task)
    {
        // A cancelled task has no Exception, so it ends the wait without a log entry.
        if (task.Exception is { } failure)
            Log.Error(failure.GetBaseException(), Owner.Node);
        return task.IsCompleted;
    }
}

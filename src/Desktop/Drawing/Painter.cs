using System.Diagnostics;

namespace Quorvan.Desktop;

/// <summary>
/// The thread that has the graphics card to itself, and does one order after the other. The main thread hands over what a frame
/// shows and rests meanwhile. While a picture needs longer, the game goes on without another.
/// </summary>
public sealed class Painter
{
    /// <summary>No driver needs as long for one order, also on a busy machine.</summary>
    private static readonly TimeSpan HangTimeout = TimeSpan.FromMinutes(1);

    /// <summary>The timeout is counted in these. A program that was stopped for an hour has then lost only one of them.</summary>
    private static readonly TimeSpan WaitSlice = TimeSpan.FromSeconds(1);

    /// <summary>Whoever closes the game must not wait for a picture that a sleeping display holds up.</summary>
    private static readonly TimeSpan DismissTimeout = TimeSpan.FromSeconds(3);

    private readonly Queue<Action> orders = [];
    private readonly Thread thread;
    private Exception? failure;
    private bool isDismissed;

    public Painter()
    {
        thread = new Thread(Work) { Name = "Painter", IsBackground = true };
        thread.Start();
    }

    public void Order(Action order)
    {
        lock (orders)
        {
            orders.Enqueue(order);
            Monitor.PulseAll(orders);
        }
    }

    /// <summary>Waits until all orders are done.</summary>
    /// <exception cref="StartFailure">One of them has failed, or the driver hangs. The program has to end.</exception>
    public void Finish()
    {
        lock (orders)
        {
            var waited = TimeSpan.Zero;
            while (orders.Count > 0)
            {
                waited = Monitor.Wait(orders, WaitSlice) ? TimeSpan.Zero : waited + WaitSlice;
                if (waited >= HangTimeout)
                    throw new StartFailure("The graphics driver no longer answers, so the game has to end.");
            }
        }

        CheckFailure();
    }

    /// <summary>False if some orders are still not done after so long.</summary>
    /// <exception cref="StartFailure">One of them has failed. The program has to end.</exception>
    public bool FinishWithin(TimeSpan timeout)
    {
        lock (orders)
        {
            long start = Stopwatch.GetTimestamp();
            while (orders.Count > 0)
            {
                var rest = timeout - Stopwatch.GetElapsedTime(start);
                if (rest <= TimeSpan.Zero)
                    return false;
                Monitor.Wait(orders, rest);
            }
        }

        CheckFailure();
        return true;
    }

    /// <summary>Lets the thread do its orders and end. False if it cannot: then nothing of the driver must be touched any more.</summary>
    public bool Dismiss()
    {
        lock (orders)
        {
            isDismissed = true;
            Monitor.PulseAll(orders);
        }

        return thread.Join(DismissTimeout);
    }

    private void CheckFailure()
    {
        if (failure is null)
            return;
        if (failure is StartFailure)
            throw failure;

        Log.Error(failure);
        throw new StartFailure($"The game can no longer draw, and has to end. {failure.Message}");
    }

    private void Work()
    {
        while (Next() is { } order)
        {
            try
            {
                // After a failure the card is in no known state, and the main thread is about to end the program.
                if (failure is null)
                    order();
            }
            catch (Exception cause)
            {
                failure = cause;
            }

            lock (orders)
            {
                orders.Dequeue();
                Monitor.PulseAll(orders);
            }
        }
    }

    /// <summary>Stays in the queue until it is done. Null when there will be no more.</summary>
    private Action? Next()
    {
        lock (orders)
        {
            while (orders.Count == 0 && !isDismissed)
                Monitor.Wait(orders);
            return orders.TryPeek(out var order) ? order : null;
        }
    }
}

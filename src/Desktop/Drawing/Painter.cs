using System.Runtime.ExceptionServices;

namespace Quorvan.Desktop;

/// <summary>
/// The thread that has the graphics card to itself, and does one order after the other. The main thread only hands over what a
/// frame shows, and is not held up by a driver that compiles, draws in software or waits for the monitor.
/// </summary>
internal sealed class Painter : IDisposable
{
    private readonly Queue<Action> orders = [];
    private readonly Thread thread;
    private ExceptionDispatchInfo? failure;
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

    /// <summary>Waits until all orders are done, and throws what one of them has thrown.</summary>
    public void Finish()
    {
        lock (orders)
        {
            while (orders.Count > 0)
                Monitor.Wait(orders);
        }

        failure?.Throw();
    }

    /// <summary>Waits for the thread to end, once it has done its orders.</summary>
    public void Dispose()
    {
        lock (orders)
        {
            isDismissed = true;
            Monitor.PulseAll(orders);
        }

        thread.Join();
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
                failure = ExceptionDispatchInfo.Capture(cause);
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

/*
 * Checks that a Painter carries out its orders in sequence and that an exception in one of them
 * comes out of Finish as a StartFailure.
 */
namespace Quorvan.Tests;

public sealed class PainterTests
{
    [Fact]
    public void A_painter_does_its_orders_in_turn_and_a_failure_reaches_who_waits_for_them()
    {
        using var stage = Stage.Open();
        var painter = new Painter();
        List<int> done = [];
        for (int i = 0; i < 100; i++)
        {
            // Each order needs its own copy, because all lambdas would share the loop's i and see
            // its later values.
            int order = i;
            painter.Order(() => done.Add(order));
        }

        painter.Finish();
        Assert.Equal(Enumerable.Range(0, 100), done);

        painter.Order(static () => throw new InvalidOperationException("No paint."));
        painter.Order(done.Clear);
        var failure = Assert.Throws<StartFailure>(painter.Finish);

        Assert.Contains("No paint.", failure.Message);
        // Still 100, so the Clear that was ordered after the failure has not run.
        Assert.Equal(100, done.Count);
        Assert.Contains(Log.Recent, line => line.Level == LogLevel.Error);
        Assert.True(painter.Dismiss());
    }
}

/*
 * Drives FramePace with invented times in seconds, so no test really waits. TakeFrames says how
 * many frames of a sixtieth of a second are due, and RestAt how long to sleep until the next.
 */
namespace Quorvan.Tests;

public sealed class PaceTests
{
    [Fact]
    public void A_wait_under_a_cover_is_not_made_up()
    {
        var pace = new FramePace();
        pace.TakeFrames(0);
        pace.Restart();

        Assert.Equal(0, pace.RestAt(0.1));
        // Without the restart, the tenth of a second since time 0 would be due as six frames.
        Assert.Equal(1, pace.TakeFrames(0.1));
        Assert.InRange(pace.RestAt(0.1), 0.016, 0.017);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(59.94)]
    [InlineData(75)]
    [InlineData(144)]
    public void A_minute_has_3600_frames_on_any_monitor(double refreshRate)
    {
        var pace = new FramePace();
        int frames = 0;
        for (double now = 0; now < 60; now += pace.RestAt(now))
        {
            frames += pace.TakeFrames(now);
            // Two milliseconds of work, then on to the monitor's next refresh: at 75 Hz, time 0
            // becomes 1/75, about 0.0133.
            now = Math.Ceiling((now + 0.002) * refreshRate) / refreshRate;
        }

        Assert.InRange(frames, 3598, 3602);
    }

    [Fact]
    public void Waiting_for_pictures_costs_no_frame()
    {
        var pace = new FramePace();
        int frames = 0;
        for (double now = 0; now < 60; now += pace.RestAt(now) + FramePace.LongestWait.TotalSeconds)
            frames += pace.TakeFrames(now);

        Assert.InRange(frames, 3590, 3602);
    }

    [Fact]
    public void Of_a_long_stall_only_a_tenth_of_a_second_is_made_up()
    {
        var pace = new FramePace();
        pace.TakeFrames(0);

        // Five seconds would be 300 frames; a tenth of a second is 6, and the rest is dropped for
        // good.
        Assert.Equal(6, pace.TakeFrames(5));
        Assert.Equal(1, pace.TakeFrames(5 + pace.RestAt(5)));
    }
}

namespace Quorvan.Tests;

public sealed class PaceTests
{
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
            now = Math.Ceiling((now + 0.002) * refreshRate) / refreshRate;
        }

        Assert.InRange(frames, 3598, 3602);
    }

    [Fact]
    public void Of_a_long_stall_only_a_tenth_of_a_second_is_made_up()
    {
        var pace = new FramePace();
        pace.TakeFrames(0);

        Assert.Equal(6, pace.TakeFrames(5));
        Assert.Equal(1, pace.TakeFrames(5 + pace.RestAt(5)));
    }
}

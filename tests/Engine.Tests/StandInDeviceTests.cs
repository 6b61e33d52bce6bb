namespace Quorvan.Tests;

public sealed class StandInDeviceTests
{
    [Fact]
    public void A_long_run_keeps_only_the_latest_haptics()
    {
        var device = new StandInDevice();
        for (int i = 0; i < StandInDevice.MostFelt; i++)
            device.PlayHaptic($"{i}");

        device.PlayHaptic("Success");
        device.Vibrate([0, 20], repeat: -1);

        Assert.Equal(StandInDevice.MostFelt, device.Felt.Count);
        // Two entries beyond the limit push out "0" and "1".
        Assert.Equal("2", device.Felt[0]);
        Assert.Equal(["Success", "0 20 from -1"], device.Felt[^2..]);
    }
}

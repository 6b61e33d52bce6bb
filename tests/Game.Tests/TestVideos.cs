namespace Quorvan.Tests;

/// <summary>Videos that run until the test ends them.</summary>
public sealed class TestVideos : IVideoService
{
    private const string Name = "test";

    private readonly HeadlessHost host;

    /// <summary>Takes the place of the films, and ends the developer mode, in which videos are skipped.</summary>
    public TestVideos(HeadlessHost host)
    {
        this.host = host;
        Global.IsAllowDevMode = false;
        Stage.Provide<IVideoService>(this);
    }

    public IVideoListener? Listener { get; set; }
    public bool IsVideoAvailable { get; set; } = true;
    public bool IsPlaying { get; private set; }

    public void Start(string appKey, bool enablesTestSuite) { }

    public void Show() => IsPlaying = true;

    /// <summary>The player watches to the end; the reward is paid when this returns.</summary>
    public void Finish() => End(listener =>
    {
        listener.OnRewarded(Name, "reward", 1);
        listener.OnClosed(Name);
    });

    public void CloseEarly() => End(listener => listener.OnClosed(Name));

    public void Fail() => End(listener => listener.OnShowFailed(Name, 1, "broken"));

    private void End(Action<IVideoListener> tell)
    {
        Assert.True(IsPlaying, "No video is playing.");
        IsPlaying = false;
        tell(Listener!);
        host.Step(3);
    }
}

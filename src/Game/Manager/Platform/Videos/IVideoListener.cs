namespace Quorvan;

/// <summary>What an <see cref="IVideoService"/> tells, on the main thread. Each event names its video for the log.</summary>
public interface IVideoListener
{
    void OnAvailable(string video);

    void OnUnavailable();

    void OnOpened(string video);

    void OnClicked(string video, string reward);

    /// <summary>Comes before <see cref="OnClosed"/> if the video was watched to its end.</summary>
    void OnRewarded(string video, string reward, int amount);

    void OnClosed(string video);

    void OnShowFailed(string video, int code, string reason);
}

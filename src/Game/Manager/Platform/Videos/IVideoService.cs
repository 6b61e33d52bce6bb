namespace Quorvan;

/// <summary>Plays rewarded videos. Every <see cref="Show"/> ends with the listener's OnClosed or OnShowFailed.</summary>
public interface IVideoService
{
    IVideoListener? Listener { set; }

    bool IsVideoAvailable { get; }

    void Start();

    void Show();
}

/// <summary>Never has a video ready.</summary>
public sealed class NoVideos : IVideoService
{
    public IVideoListener? Listener { get; set; }

    public bool IsVideoAvailable => false;

    public void Start() { }

    public void Show() { }
}

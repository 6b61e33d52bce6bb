namespace Quorvan;

/// <summary>Plays rewarded videos. Every <see cref="Show"/> ends with the listener's OnClosed or OnShowFailed.</summary>
public interface IVideoService
{
    IVideoListener? Listener { set; }

    bool IsVideoAvailable { get; }

    /// <param name="enablesTestSuite">For developers: the service may be tried out by itself.</param>
    void Start(string appKey, bool enablesTestSuite);

    void Show();

    /// <summary>Lets a developer try the service by itself; nothing is paid. One without a suite of its own plays a video.</summary>
    void LaunchTestSuite() => Show();
}

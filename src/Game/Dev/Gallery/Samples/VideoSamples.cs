namespace Quorvan;

/// <summary>Each film in one of its shots, and the end of a video.</summary>
public sealed class VideoSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        Film("UIVideo", turn: 0, seconds: 3.5f),
        Film("UIVideo-pillow", turn: 1, seconds: 1),
        Film("UIVideo-earned", turn: 2, seconds: 6.6f),
    ];

    private static ScreenSample Film(string name, int turn, float seconds) =>
        new(name, () => Front.I.Create<UIVideo>(isToast: false, video => video.Play(HouseFilms.Films[turn]))) { Seconds = seconds };
}

namespace Quorvan;

/// <summary>
/// Throws a film on a bed sheet while a candle burns down. It can be closed at any time, but has earned its reward only at the end.
/// It has a canvas above the touch lock, which the offer holds meanwhile.
/// </summary>
public sealed class UIVideo : Component
{
    private const float StumpHeight = 24, CandleHeight = 120;

    [Bind] private readonly Node Picture = null!;
    [Bind] private readonly Node Wax = null!;
    [Bind] private readonly Node Countdown = null!;
    [Bind] private readonly Node Earned = null!;
    [Bind] private readonly Text SecondsText = null!;
    [Bind] private readonly Button CloseButton = null!;

    private Timeline? film;

    public bool IsWatched { get; private set; }

    /// <param name="filmKey">A layout whose top node carries a <see cref="Timeline"/> and the source of its sounds.</param>
    public void Play(string filmKey) => UI.Create<Timeline>(filmKey, Picture, loaded =>
    {
        film = loaded;
        loaded.Node.Get<AudioSource>()!.IsMuted = SoundManager.I.SFX.IsMuted;
    });

    protected override void OnCreated() => CloseButton.Clicked += Node.Release;

    protected override void Update()
    {
        if (Input.IsBackPressed)
            Node.Release();
        else if (film.IsAlive() && !IsWatched)
            ShowTimeLeft(film.Duration - film.Time, film.Duration);
    }

    private void ShowTimeLeft(float seconds, float duration)
    {
        Wax.Size = Wax.Size with { Y = float.Lerp(StumpHeight, CandleHeight, seconds / duration) };
        SecondsText.Content = $"{MathF.Ceiling(seconds)}";
        if (seconds > 0)
            return;

        IsWatched = true;
        film!.Node.Get<AudioSource>()!.IsEnabled = false;
        Countdown.SetActive(false);
        Earned.SetActive(true);
        SoundManager.I.PlayPopup();
    }
}

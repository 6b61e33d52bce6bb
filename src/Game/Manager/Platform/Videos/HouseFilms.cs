/*
 * Show picks the film whose turn is saved and leaves the rest to ShowAsync, which opens a UIVideo
 * screen, waits until it is gone and tells the Listener how it ended.
 */
namespace Quorvan;

/// <summary>The game's own three films, which take turns. They need no key and no network.</summary>
public sealed class HouseFilms : IVideoService
{
    private const string TurnKey = "next_film";

    public static IReadOnlyList<string> Films { get; } = ["FilmFlanExpress", "FilmPillowpuff", "FilmPendingsLamp"];

    public IVideoListener? Listener { private get; set; }

    public bool IsVideoAvailable => Front.I.PopupRoot is not null;

    /// <summary>
    /// A saved number outside the list is pulled back into it: 7 gives 2, the last film.
    /// </summary>
    private static int Turn => Math.Clamp(Preferences.GetInt(TurnKey), 0, Films.Count - 1);

    public void Start(string appKey, bool enablesTestSuite) { }

    public void Show()
    {
        int turn = Turn;
        // Saved before the film opens, so one that fails also uses up its turn; after 2 comes 0.
        Preferences.SetInt(TurnKey, (turn + 1) % Films.Count);
        Tasks.Forget(ShowAsync(Films[turn]));
    }

    private async Task ShowAsync(string film)
    {
        UIVideo? screen = null;
        var request = Front.I.Create<UIVideo>(isToast: false, loaded => (screen = loaded).Play(film));
        // Ends at once if there is no request; the null screen then reports the failure.
        await Tasks.Until(() => request is not { IsDone: false });
        if (screen is null)
        {
            Listener?.OnShowFailed(film, code: 1, "The screen could not be opened.");
            return;
        }

        Listener?.OnOpened(film);
        await Tasks.Until(() => !screen.IsAlive());

        // Paid only now, so that the player sees his reward arrive.
        if (screen.IsWatched)
            Listener?.OnRewarded(film, "reward", amount: 1);
        Listener?.OnClosed(film);
        Listener?.OnAvailable(Films[Turn]);
    }
}

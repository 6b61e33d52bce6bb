namespace Quorvan;

public interface ISocialService
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }

    /// <param name="onGameShown">Hears false while a screen of the service hides the game, and true afterwards.</param>
    void Start(Action onStarted, Action<bool> onGameShown);

    void ActivateApp();
}

/// <summary>Has no users and no screens; it notes each start in the <see cref="EventJournal"/>.</summary>
public sealed class JournalSocial : ISocialService
{
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => false;

    public void Start(Action onStarted, Action<bool> onGameShown)
    {
        IsInitialized = true;
        onStarted();
    }

    public void ActivateApp() => EventJournal.I.Write("social", "ActivateApp", []);
}

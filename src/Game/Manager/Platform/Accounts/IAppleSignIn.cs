namespace Quorvan;

/// <summary>The system's own sign-in on iOS. A credential is the bytes of an identity token.</summary>
public interface IAppleSignIn
{
    bool IsSupported { get; }

    /// <summary>Without a question, for a player who has signed in before.</summary>
    void QuickLogin(Action<byte[]> onCredential, Action onError);

    /// <summary>Asks the player, also for his full name and mail address.</summary>
    void LoginWithAppleId(Action<byte[]> onCredential, Action onError);

    /// <summary>The callbacks run only from here.</summary>
    void Update();
}

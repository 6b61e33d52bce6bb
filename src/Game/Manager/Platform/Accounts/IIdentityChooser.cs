namespace Quorvan;

/// <summary>Asks the player who he is.</summary>
public interface IIdentityChooser
{
    /// <summary>Ends with an identity token, or is cancelled if the player turns back. It takes as long as he does.</summary>
    Task<string> SignInAsync(GoogleSignInConfiguration configuration);
}

/// <param name="WebClientId">How an outside provider of identities knows the game; the game's own chooser needs none.</param>
public sealed record GoogleSignInConfiguration(string WebClientId);

/// <summary>Asks for a name and a passphrase in a popup.</summary>
public sealed class PassphraseChooser : IIdentityChooser
{
    public Task<string> SignInAsync(GoogleSignInConfiguration configuration)
    {
        var answer = new TaskCompletionSource<string>();
        if (Front.I.Create<UIIdentityChooser>(isToast: false, chooser => chooser.Show(answer)) is null)
            answer.SetCanceled();
        return answer.Task;
    }
}

/*
 * Gets an Apple identity token and uses it to link the signed-in player or to sign in to the
 * token's owner. A quick login is tried first, and its error starts the full one. Both deliver
 * through one callback that stores the token and sets a flag, which a polling loop checks before
 * it calls the account service.
 */
using System.Text;

namespace Quorvan;

// The second identity, which only iOS offers. It shows no popup, saves nothing and changes no scene.
public sealed partial class AuthManager
{
    private const float ApplePollSeconds = 1;

    private IAppleSignIn? m_AppleSignInManager;
    private string? AppleIdToken;
    private bool IsLogin;

    /// <summary>After one error no Apple login of this run gets any further.</summary>
    private bool hasAppleFailed;

    /// <param name="link">Links the identity to the signed-in player; else signs in to its owner.</param>
    public Task AppleLogin(bool link) => Global.IsIos ? ProcessAppleLoginOnIOSAsync(link) : Task.CompletedTask;

    private async Task ProcessAppleLoginOnIOSAsync(bool link)
    {
        m_AppleSignInManager ??= Stage.Provided<IAppleSignIn>();
        if (m_AppleSignInManager is not { IsSupported: true } apple)
            return;

        apple.QuickLogin(OnAppleCredential, onError: SignInWithApple);
        // A failed quick login does not end the wait; only a credential or an error of the full
        // login does.
        while (!hasAppleFailed)
        {
            await Tasks.Delay(ApplePollSeconds);
            apple.Update();
            // The failure is tested again because it may have been set during the delay or the
            // update, after the loop's own test.
            if (IsLogin && !hasAppleFailed)
            {
                await UseAppleTokenAsync(link);
                return;
            }
        }
    }

    private void SignInWithApple() => m_AppleSignInManager!.LoginWithAppleId(OnAppleCredential, onError: () => hasAppleFailed = true);

    private void OnAppleCredential(byte[] identityToken)
    {
        AppleIdToken = Encoding.UTF8.GetString(identityToken);
        IsLogin = true;
    }

    /// <summary>
    /// An identity that belongs to another player is only logged here and starts no merge.
    /// Exceptions that are not of the service reach the caller of AppleLogin.
    /// </summary>
    private async Task UseAppleTokenAsync(bool link)
    {
        try
        {
            await (link ? LinkWithAppleAsync() : SignInWithAppleAsync());
        }
        catch (AuthenticationException failure) when (failure.IsAlreadyLinked)
        {
            FenwixLog.LogError("This user is already linked with another account. Log in instead.");
        }
        catch (Exception failure) when (IsOfService(failure))
        {
            FenwixLog.LogWarning($"AuthManager : {failure}");
        }
    }

    private async Task LinkWithAppleAsync()
    {
        // Player is assigned only after the answer, so a failed link leaves the previous one in
        // place.
        Player = await Tasks.Within(AnswerTimeout, Service.LinkAsync(Profile, eIdentity.Apple, AppleIdToken));
        FenwixLog.Log("Link is successful.");
    }

    private async Task SignInWithAppleAsync()
    {
        Player = await Tasks.Within(AnswerTimeout, Service.SignInWithAsync(Profile, eIdentity.Apple, AppleIdToken));
        FenwixLog.Log("SignIn is successful.");
    }
}

namespace Quorvan;

// Linking an identity to the device's player. If it belongs to another player, the link becomes a merge: that player is signed in
// under a second profile, one of the two saves is chosen, he is deleted, and the freed identity is linked.
public sealed partial class AuthManager
{
    private GoogleSignInConfiguration? Gconfiguration;
    private string? GoogleIdToken;

    /// <summary>Of the link in progress, or of the last one.</summary>
    public eIdentity Identity { get; private set; }

    /// <summary>Failed links, less the times that the chooser gave no identity. While it is not 0, a merge may lie unfinished.</summary>
    public int LinkTryCount { get; private set; }

    private static IIdentityChooser Chooser => Stage.Service<IIdentityChooser, PassphraseChooser>();

    /// <summary>Ends with a message: either the game starts again from the title, or it goes on as the device's own player.</summary>
    public async Task LinkAccountAsync(eIdentity identity)
    {
        if (IsAccountLinked(identity))
            return;

        Identity = identity;
        GameProcess.Existing?.SetTimeMute(true);
        var touches = Front.I.BlockTouchesForAccount();
        try
        {
            // The cloud may have been away when the game started.
            if (!IsSignedIn)
                await SignInAnonymouslyAsync();
            if (!IsSignedIn)
                throw new RequestFailedException(AccountErrors.Unreachable);

            // Nobody is asked for a passphrase that could not be used: if the save had no answer, the fetch fails at once.
            await UserContainer.I.SaveAsync(true);
            Player = await Tasks.Within(AnswerTimeout, Service.FetchPlayerInfoAsync(Profile));
            await LinkWithGoogleAsync();
            CloudSaveLock = false;
            FenwixLog.Log("[AUTH] LinkWithGoogleAsync : Link is successful.");
            UI.Get<UISettings>()?.RefreshAccount();
            Front.I.SetQuit(false);
            Popup.I.ShowOKNonClosable("popup_account_0001", ReturnToTitle);
            return;
        }
        catch (AuthenticationException failure) when (failure.IsAlreadyLinked)
        {
            FenwixLog.Log("[AUTH] LinkAccountAsync : This user is already linked with another account. Log in instead.");
        }
        catch (Exception failure)
        {
            LogAndRevert(nameof(LinkAccountAsync), failure);
            return;
        }
        finally
        {
            touches.Dispose();
        }

        await StartMergeAsync();
    }

    /// <summary>Signs the current profile in to the owner of the identity that the player chooses.</summary>
    public async Task SignInWithGoogleAsync()
    {
        await InitializeGoogleSignInAsync();
        Player = await Tasks.Within(AnswerTimeout, Service.SignInWithAsync(Profile, eIdentity.Google, GoogleIdToken));
    }

    /// <summary>The next link or sign-in asks for an identity again.</summary>
    public void SignOutGoogle()
    {
        Gconfiguration = null;
        GoogleIdToken = null;
    }

    /// <summary>Ends a merge: deletes the other player and links his identity to the device's.</summary>
    public async Task DeleteLinkAccountAsync()
    {
        using var touches = Front.I.BlockTouchesForAccount();
        try
        {
            await DeletePlayerAsync();
            await SwitchDefaultProfileAsync();
            await LinkAccountAsync(Identity);
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[{SaveTagOf(failure)}] DeleteLinkAccountAsync : {failure.Message}");
            ShowErrorAndRevert(failure);
        }
    }

    /// <summary>Leaves a merge with both players as they were.</summary>
    public async Task CancelLinkAccountAsync()
    {
        await SwitchDefaultProfileAsync();
        if (Identity == eIdentity.Google)
            SignOutGoogle();
        GameProcess.Existing?.SetTimeMute(false);
    }

    private static void ReturnToTitle()
    {
        Front.I.SetQuit(true);
        UserContainer.I.Clear();
        GameProcess.Existing?.SetTimeMute(false, isTutorial: true);
        ContentObserver.I.ChangeScene("Title");
    }

    private async Task LinkWithGoogleAsync()
    {
        await InitializeGoogleSignInAsync();
        Player = await Tasks.Within(AnswerTimeout, Service.LinkAsync(Profile, eIdentity.Google, GoogleIdToken));
    }

    /// <summary>Asks for an identity unless one was given already. Without one the token stays empty, and the next call fails.</summary>
    private async Task InitializeGoogleSignInAsync()
    {
        if (Global.IsEditor || Gconfiguration is not null)
            return;

        Gconfiguration = new GoogleSignInConfiguration(ServiceSettings.I.CLIENT_ID);
        var request = Chooser.SignInAsync(Gconfiguration);
        await Tasks.Until(() => request.IsCompleted);
        OnGoogleAuthenticationFinished(request);
    }

    private void OnGoogleAuthenticationFinished(Task<string> request)
    {
        if (request.IsCompletedSuccessfully)
        {
            GoogleIdToken = request.Result;
            return;
        }

        LinkTryCount--;
        if (request.Exception?.InnerException is { } failure)
        {
            Gconfiguration = null;
            FenwixLog.LogError($"[OnGoogleAuthenticationFinished] Got Error: {failure.GetType().Name} {failure.Message}");
        }
        else
        {
            FenwixLog.LogError("[OnGoogleAuthenticationFinished] Canceled");
        }
    }

    private async Task StartMergeAsync()
    {
        SignOut(false);
        CloudSaveLock = true;
        Profile = LinkProfile;

        // Held until the comparison covers the screen: the settings below it would act on the other player.
        using var touches = Front.I.BlockTouchesForAccount();
        if (LinkTryCount == 0 || await TryResumeLinkProfileAsync())
            await SignInAccountAsync();
    }

    private async Task<bool> TryResumeLinkProfileAsync()
    {
        try
        {
            await SignInAnonymouslyAsync();
            FenwixLog.Log("[AUTH] SignInAnonymouslyAsync : Sign In is successful.");
            FenwixLog.Log($"PlayerID: {PlayerId}");
            return true;
        }
        catch (Exception failure)
        {
            LogAndRevert(nameof(SignInAnonymouslyAsync), failure);
            return false;
        }
    }

    /// <summary>Signs in to the identity's owner. The merge goes on from the comparison.</summary>
    private async Task SignInAccountAsync()
    {
        try
        {
            await SignInWithGoogleAsync();
            FenwixLog.Log("[AUTH] SignInWithGoogleAsync : SignIn is successful.");
            var other = await UserContainer.LoadBasicOfCopyAsync();
            string? copy = UserContainer.Cloud.LastCopy;
            if (other is null)
                AskToReplaceEmptyCopy(copy);
            else
                Front.I.Create<UIAccountChangeData>(isToast: false, popup => popup.Show(UserContainer.Basic, other, isAccountLink: true, copy));
        }
        catch (Exception failure)
        {
            LogAndRevert(nameof(SignInAccountAsync), failure);
        }
    }

    /// <summary>The owner has played, so his save has not arrived yet, or somebody has put the first, empty one back.</summary>
    private void AskToReplaceEmptyCopy(string? copy)
    {
        Front.I.SetQuit(false);
        Popup.I.ShowMessageOkCancel(
            Localizing.Get("popup_cloud_damaged"),
            () => Tasks.Forget(ReplaceEmptyCopyAsync(copy)),
            () => Tasks.Forget(CancelLinkAccountAsync()),
            isLoss: true);
    }

    private async Task ReplaceEmptyCopyAsync(string? copy)
    {
        using var touches = Front.I.BlockTouchesForAccount();
        try
        {
            await UserContainer.I.SelectDataAsync(isOverwrite: false, copy);
            await DeleteLinkAccountAsync();
        }
        catch (Exception failure)
        {
            LogAndRevert(nameof(ReplaceEmptyCopyAsync), failure);
        }
    }

    private void LogAndRevert(string operation, Exception failure)
    {
        FenwixLog.LogWarning($"[{TagOf(failure)}] {operation} : {failure}");
        ShowErrorAndRevert(failure);
    }

    private void ShowErrorAndRevert(Exception failure)
    {
        string message = AccountErrors.Format("popup_account_0002", failure);
        LinkTryCount++;
        if (UserContainer.I.IsLoaded)
        {
            Popup.I.ShowMessage(message);
            GameProcess.Existing?.SetTimeMute(false);
        }
        else
        {
            // The other save has been taken already, and the running battle was built from the one before.
            Popup.I.ShowMessageNonClosable(message, ReturnToTitle);
        }

        SignOutGoogle();
        Tasks.Forget(SwitchDefaultProfileAsync());
    }
}

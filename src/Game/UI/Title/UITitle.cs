namespace Quorvan;

/// <summary>The title screen: black until the tables are in, then the picture, and at last the ways into the game.</summary>
public sealed class UITitle : Component
{
    public const float AUTO_START_DELAY = 3;

    [Bind] private readonly Node BlackScreen = null!;
    [Bind] private readonly Node Buttons = null!;
    [Bind] private readonly Text VersionText = null!;
    [Bind] private readonly Text CloudIDText = null!;
    [Bind] private readonly Button StartButton = null!;
    [Bind] private readonly Button DevStartButton = null!;
    [Bind] private readonly Button SignInWithGoogleButton = null!;
    [Bind] private readonly Button SignInWithAppleButton = null!;
    [Bind] private readonly Button SignInAnonymouslyButton = null!;

    public void Init()
    {
        VersionText.Content = Global.VersionLine;
        BlackScreen.SetActive(false);
    }

    public void SetCloudID(string id) => CloudIDText.Content = id;

    /// <summary>A player who has signed out is asked how he wants to go on, until he has. For all others the game starts by itself.</summary>
    public void Refresh()
    {
        bool hasSignedOut = Preferences.HasKey(Global.PREF_KEY_AFTER_SIGN_OUT);
        Buttons.SetActive(hasSignedOut);
        if (hasSignedOut)
            return;

        StartButton.SetActive(true);
        DevStartButton.SetActive(Global.IsAllowDevMode);
        Run(CoAutoStart());
    }

    protected override void OnCreated()
    {
        StartButton.Clicked += GameStart;
        SignInWithGoogleButton.Clicked += () => Tasks.Forget(OnClickSignInWithGoogle());
        SignInAnonymouslyButton.Clicked += GameStartWithSignIn;
        DevStartButton.Clicked += () => TitleProcess.I.StartGameForDev();
        SignInWithAppleButton.SetActive(!Global.IsAndroid);
    }

    private static void GameStart() => Tasks.Forget(TitleProcess.I.StartGameAsync(false));

    private static void GameStartWithSignIn() => Tasks.Forget(TitleProcess.I.StartGameAsync(true));

    /// <summary>The account's save takes the place of the device's, which is empty after a sign-out.</summary>
    private static async Task OnClickSignInWithGoogle()
    {
        if (TitleProcess.I.IsGameStart)
            return;

        using var touches = Front.I.BlockTouches();
        try
        {
            await AuthManager.I.SignInWithGoogleAsync();
            await UserContainer.I.LoadFromCloudAsync(withIdentity: true);
            UserContainer.I.Clear();
            await TitleProcess.I.StartGameAsync(false);
        }
        catch (Exception failure)
        {
            ShowError(failure);
        }
    }

    private static IEnumerator<Wait> CoAutoStart()
    {
        yield return Wait.Seconds(AUTO_START_DELAY);
        GameStart();
    }

    private static void ShowError(Exception failure)
    {
        Popup.I.ShowMessage(AccountErrors.Format("popup_account_0007", failure));
        AuthManager.I.SignOutGoogle();

        // Whoever now goes on as a guest must not do so in the account.
        AuthManager.I.SignOut(clearCredentials: true);
    }
}

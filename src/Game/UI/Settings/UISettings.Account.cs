/*
 * Handles the account and help side of the settings: linking sign-ins, copying the player's ID,
 * signing out, deleting the account, the legal pages and mail to support. ConnectAccountAndHelp
 * wires the buttons while the window is created, and RefreshAccount later fills in what depends on
 * the sign-in. The handlers are static and pass the work to AuthManager, popups or Links, so they
 * hold no state in the window.
 */
namespace Quorvan;

// The page of account and help.
public sealed partial class UISettings
{
    private const string MailRule = "___________________________________________";

    [Bind] private readonly Button SignInWithGoogleButton = null!;
    [Bind] private readonly Button SignInWithAppleButton = null!;
    [Bind] private readonly Button LogoutButton = null!;
    [Bind] private readonly Button DeleteAccountButton = null!;
    [Bind] private readonly Button AccountIDCopyIcon = null!;
    [Bind] private readonly Button HelpButton = null!;
    [Bind] private readonly Button TermsOfServiceButton = null!;
    [Bind] private readonly Button PrivacyPolicyButton = null!;
    [Bind] private readonly Text AccountIDCopyText = null!;

    /// <summary>
    /// Reads everything from AuthManager and adds no handlers, so it can be called again whenever
    /// the sign-in changes.
    /// </summary>
    public void RefreshAccount()
    {
        ShowLink(SignInWithAppleButton, AuthManager.eIdentity.Apple);
        ShowLink(SignInWithGoogleButton, AuthManager.eIdentity.Google);
        AccountIDCopyIcon.SetActive(AuthManager.I.IsSignedIn);
        // The label carries a Button of its own beside the copy icon. Both copy the ID, so both
        // follow the sign-in.
        AccountIDCopyText.Node.Get<Button>()!.IsInteractable = AuthManager.I.IsSignedIn;
        // While there is no PlayerId the label keeps the text it had.
        if (AuthManager.I.PlayerId is { } id)
            AccountIDCopyText.Content = id;
    }

    private static void ShowLink(Button button, AuthManager.eIdentity identity)
    {
        // Label and Linked take turns, and a linked button is also ticked and grey. The children
        // are found by path and used without a null check, so renaming one in the layout breaks
        // this method.
        bool isLinked = AuthManager.I.IsAccountLinked(identity);
        button.Node.Find("Line/Label")!.SetActive(!isLinked);
        button.Node.Find("Line/Linked")!.SetActive(isLinked);
        button.Node.Find("Tick")!.SetActive(isLinked);
        button.Node.Find("Line/Icon")!.Get<Image>()!.SetGrayscale(isLinked);
        button.SetGrayscale(isLinked);
    }

    private static void OnClickAccountIDCopy()
    {
        // The copy is fetched from AuthManager and not from the label, so it does not depend on
        // what RefreshAccount last wrote.
        Device.Current.Clipboard = AuthManager.GetCloudUserID();
        Toast.I.ShowKey("toast_0017");
    }

    private static void OnClickSignInWithGoogle() => LinkIfReachable(() => AuthManager.I.LinkAccountAsync(AuthManager.eIdentity.Google));

    private static void OnClickSignInWithApple() => LinkIfReachable(() => AuthManager.I.AppleLogin(link: true));

    private static void OnClickSignOut() => UI.ShowPopup<UIAccountSignOut>(popup => popup.Show());

    private static void OnClickDeleteAccount() => UI.ShowPopup<UIAccountDelete>(popup => popup.Show(withTween: true));

    /// <summary>
    /// Takes a function and not a task, so that the sign-in starts only after the connection check
    /// has passed. Without a connection link is never called and a popup appears instead.
    /// </summary>
    private static void LinkIfReachable(Func<Task> link)
    {
        if (Utility.ValidateInternetConnection())
            Tasks.Forget(link());
        else
            Popup.I.ShowIcon("toast_0011");
    }

    private void ConnectAccountAndHelp()
    {
        SignInWithAppleButton.SetActive(Global.IsIos);
        // Where both sign-in buttons show, Google's takes the size of Apple's so that they match.
        if (Global.IsIos)
            SignInWithGoogleButton.Node.Size = SignInWithAppleButton.Node.Size;
        // OnCreated reads this active state straight after the call to decide the panel's height,
        // so it must be settled here.
        HelpButton.SetActive(ServiceSettings.I.SupportAddress != "");

        SignInWithGoogleButton.Clicked += OnClickSignInWithGoogle;
        SignInWithAppleButton.Clicked += OnClickSignInWithApple;
        LogoutButton.Clicked += OnClickSignOut;
        DeleteAccountButton.Clicked += OnClickDeleteAccount;
        AccountIDCopyIcon.Clicked += OnClickAccountIDCopy;
        AccountIDCopyText.Node.Get<Button>()!.Clicked += OnClickAccountIDCopy;
        HelpButton.Clicked += SendEmail;
        TermsOfServiceButton.Clicked += Links.OpenTerms;
        PrivacyPolicyButton.Clicked += Links.OpenPrivacyPolicy;
    }

    private static void SendEmail()
    {
        var account = UserContainer.UserAccount;
        var device = Device.Current;
        // Packs five figures behind one letter each. A PaidCount of 3, PaidCash of 20,
        // HighestStage of 150, 50 Dia and a fairy level of 4 give N3P20S150D50F4.
        string info = $"N{account.PaidCount}P{account.PaidCash}S{UserContainer.Basic.HighestStage}"
            + $"D{UserContainer.Basic.Currencies[eCurrency.Dia]}F{UserContainer.Fairy.DiscoveredFairyLevel}";
        string body = string.Join("\n\n",
            "Please write your content here.\n\n",
            MailRule,
            $"CreateDate : {Clock.ToLocal(account.CreateDate)}",
            "Game : Quorvan",
            $"Device Model : {device.Model}",
            $"Device OS : {device.SystemName}",
            $"Version : {Device.Version}",
            $"PlayerID : {AuthManager.I.PlayerId ?? "null"}",
            $"Info : {info}",
            MailRule + "\n");
        string subject = Uri.EscapeDataString("[QV]Feedback");
        // Subject and body are escaped because a raw space, line break or & would break the link:
        // & becomes %26, and [QV] becomes %5BQV%5D.
        Links.Open($"mailto:{ServiceSettings.I.SupportAddress}?subject={subject}&body={Uri.EscapeDataString(body)}");
    }
}

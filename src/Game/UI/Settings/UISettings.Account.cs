namespace Quorvan;

// The page of account and help.
public sealed partial class UISettings
{
    private const string MailRule = "___________________________________________";

    [Bind] private readonly Button SignInWithGoogleButton = null!;
    [Bind] private readonly Button SignInWithAppleButton = null!;
    [Bind] private readonly Button AccountIDCopyIcon = null!;
    [Bind] private readonly Button HelpButton = null!;
    [Bind] private readonly Button TermsOfServiceButton = null!;
    [Bind] private readonly Button PrivacyPolicyButton = null!;
    [Bind] private readonly Text AccountIDCopyText = null!;

    /// <summary>Where the feedback mail goes.</summary>
    public required string SupportAddress { get; init; }

    public void RefreshAccount()
    {
        ShowLink(SignInWithAppleButton, AuthManager.eIdentity.Apple);
        ShowLink(SignInWithGoogleButton, AuthManager.eIdentity.Google);
        AccountIDCopyIcon.SetActive(AuthManager.I.IsSignedIn);
        AccountIDCopyText.Node.Get<Button>()!.IsInteractable = AuthManager.I.IsSignedIn;
        if (AuthManager.I.PlayerId is { } id)
            AccountIDCopyText.Content = id;
    }

    private static void ShowLink(Button button, AuthManager.eIdentity identity)
    {
        bool isLinked = AuthManager.I.IsAccountLinked(identity);
        button.Node.Find("Line/Label")!.SetActive(!isLinked);
        button.Node.Find("Line/Linked")!.SetActive(isLinked);
        button.Node.Find("Tick")!.SetActive(isLinked);
        button.Node.Find("Line/Icon")!.Get<Image>()!.SetGrayscale(isLinked);
        button.SetGrayscale(isLinked);
    }

    private static void OnClickAccountIDCopy()
    {
        Device.Current.Clipboard = AuthManager.GetCloudUserID();
        Toast.I.ShowKey("toast_0017");
    }

    private void ConnectAccountAndHelp()
    {
        AccountIDCopyIcon.Clicked += OnClickAccountIDCopy;
        AccountIDCopyText.Node.Get<Button>()!.Clicked += OnClickAccountIDCopy;
        HelpButton.Clicked += SendEmail;
        TermsOfServiceButton.Clicked += () => Device.Current.Open(DataTable.Info.TermsOfServiceURL);
        PrivacyPolicyButton.Clicked += () => Device.Current.Open(DataTable.Info.PrivacyPolicyURL);
    }

    private void SendEmail()
    {
        var account = UserContainer.UserAccount;
        var device = Device.Current;
        string info = $"N{account.PaidCount}P{account.PaidCash}S{UserContainer.Basic.HighestStage}"
            + $"D{UserContainer.Basic.Currencies[eCurrency.Dia]}F{UserContainer.Fairy.DiscoveredFairyLevel}";
        string body = string.Join("\n\n",
            "Please write your content here.\n\n",
            MailRule,
            $"CreateDate : {account.CreateDate}",
            "Game : Quorvan",
            $"Device Model : {device.Model}",
            $"Device OS : {device.SystemName}",
            $"Version : {Device.Version}",
            $"PlayerID : {AuthManager.I.PlayerId ?? "null"}",
            $"Info : {info}",
            MailRule + "\n");
        device.Open($"mailto:{SupportAddress}?subject={Uri.EscapeDataString("[QV]Feedback")}&body={Uri.EscapeDataString(body)}");
    }
}

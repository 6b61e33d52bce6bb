namespace Quorvan;

/// <summary>
/// Who is signed in. Every device plays as a guest of its own, to whom an identity can be linked. This file holds the session:
/// signing in and out, and the two profiles.
/// </summary>
public sealed partial class AuthManager : Singleton<AuthManager>
{
    /// <summary>Seconds that a call to the account or the cloud may take.</summary>
    public const float Patience = 20;

    private const string DefaultProfile = "default", LinkProfile = "link";
    private const string ToolTokenKey = "SessionToken";

    private Task? start;
    private string profile = DefaultProfile;

    /// <summary>The player whose cloud copy has been compared with the local save in this run.</summary>
    private string? ownPlayerId;

    public enum eIdentity { None, Google, Apple }

    /// <summary>Null while nobody is signed in.</summary>
    public PlayerInfo? Player { get; set; }

    public string? PlayerId => Player?.Id;
    public bool IsSignedIn => Player is not null;

    /// <summary>The signed-in player is not the device's own but the other side of a merge; nothing may be uploaded to him.</summary>
    public bool IsMerging => profile == LinkProfile;

    /// <summary>
    /// Held while the player chooses between two saves. Automatic saves stay local meanwhile: <c>Save(!CloudSaveLock)</c>.
    /// </summary>
    public bool CloudSaveLock { get; set; }

    internal static IAuthService Service => Stage.Service<IAuthService, OfflineAuthService>();

    public static string GetCloudUserID() => I.PlayerId ?? "";

    /// <summary>For the developer's tools: the current profile's sign-in. Empty outside developer mode.</summary>
    public static string GetCloudSessionToken() => Global.IsAllowDevMode ? Preferences.GetString(Service.SignInKey(I.profile)) : "";

    /// <summary>For the developer's tools: the next sign-in resumes the test player whose token they have left. It is used up.</summary>
    public void CheckAndHandleSessionToken()
    {
        Global.IsAccountSelectedByTool = Global.IsAllowDevMode && Preferences.HasKey(ToolTokenKey);
        if (!Global.IsAccountSelectedByTool)
            return;

        Preferences.SetString(Service.SignInKey(profile), Preferences.GetString(ToolTokenKey));
        Preferences.DeleteKey(ToolTokenKey);
        Preferences.Flush();
    }

    /// <summary>Only the first call waits for the service; later ones end at once, even while it is still starting.</summary>
    public Task InitializeAsync() =>
        start is null ? start = Service.StartAsync(Global.EnvironmentType == eEnvironmentType.Live ? "live" : "dev") : Task.CompletedTask;

    /// <summary>Signs in as the device's player and brings in the cloud copy. A failure is logged, and the local save goes on.</summary>
    public async Task SignInAsync()
    {
        await LogFailureOf(async () =>
        {
            await SignInAnonymouslyAsync();
            if (!IsSignedIn)
                return;

            ownPlayerId = PlayerId;
            await UserContainer.I.LoadFromCloudAsync(false);
            FenwixLog.Log($"[AUTH] Cached PlayerID: {PlayerId}");
            AttributionHandler.SetUserId(PlayerId);
        });

        if (IsSignedIn)
            await LogFailureOf(async () => Player = await Tasks.Within(Patience, Service.FetchPlayerInfoAsync(profile)));
    }

    public bool ExistsPlayerInfo() => Player is not null;

    public bool IsGuestAccount() => Player is { Identities.Count: 0 };

    public bool IsAccountLinked(eIdentity identity) => Player?.Identities.Contains(identity) ?? false;

    /// <param name="clearCredentials">The profile also forgets its sign-in, so that it cannot be resumed.</param>
    public void SignOut(bool clearCredentials)
    {
        if (!IsSignedIn)
            return;

        Player = null;
        if (clearCredentials)
            Tasks.Forget(LogFailureOf(() => Service.ForgetSignInAsync(profile), nameof(SignOut)));
        AttributionHandler.SetUserId(null);
    }

    /// <summary>Back to the device's own player. A failure is logged and leaves nobody signed in.</summary>
    public async Task SwitchDefaultProfileAsync()
    {
        Front.I.SetTouchLock(true);
        SignOut(false);
        profile = DefaultProfile;
        try
        {
            await SignInAnonymouslyAsync();
            FenwixLog.Log("[SWITCH] SignInAnonymouslyAsync : Sign In is successful.");
            FenwixLog.Log($"PlayerID: {PlayerId}");

            // The sign-in at the start has failed, or the player was replaced since: this one's cloud copy may be the newer.
            if (PlayerId != ownPlayerId)
                UserContainer.I.HoldUploads();
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[{(IsOfService(failure) ? "SWITCH" : "EXCEPTION")}] SignInAnonymouslyAsync : {failure}");
        }

        Front.I.SetTouchLock(false);
    }

    /// <summary>Deletes the signed-in player's cloud save and then the player. Nobody is signed in afterwards.</summary>
    public Task DeleteAccountAsync() => DeletePlayerAsync(withData: true);

    private static bool IsOfService(Exception failure) =>
        failure is CloudSaveException or AuthenticationException or RequestFailedException or TimeoutException;

    private static string TagOf(Exception failure) => IsOfService(failure) ? "AUTH" : "EXCEPTION";

    private static string SaveTagOf(Exception failure) => failure is CloudSaveException ? "SAVE" : TagOf(failure);

    private static async Task LogFailureOf(Func<Task> step, string operation = nameof(SignInAsync))
    {
        try
        {
            await step();
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[{SaveTagOf(failure)}] {operation} : {failure}");
        }
    }

    private async Task SignInAnonymouslyAsync() => Player = await Tasks.Within(Patience, Service.SignInAnonymouslyAsync(profile));

    private async Task DeletePlayerAsync(bool withData)
    {
        if (withData)
            await Tasks.Within(Patience, UserContainer.Cloud.DeleteAllAsync());
        await Tasks.Within(Patience, Service.DeleteAccountAsync(profile, IsMerging));
        SignOut(false);
    }
}

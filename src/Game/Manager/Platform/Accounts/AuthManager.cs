namespace Quorvan;

/// <summary>
/// Who is signed in. Every device plays as a guest of its own, to whom an identity can be linked. This file holds the session:
/// signing in and out, and the two profiles.
/// </summary>
public sealed partial class AuthManager : Singleton<AuthManager>
{
    internal const string DefaultProfile = "default";

    private const string LinkProfile = "link";
    private const string ToolTokenKey = "SessionToken";

    private Task? start;

    public enum eIdentity { None, Google, Apple }

    /// <summary>Seconds that a call to the account or the cloud may take. The first start of the game waits for some of them.</summary>
    public static float AnswerTimeout => UserContainer.I.IsGameStarted ? 20 : 5;

    /// <summary>Whose player is signed in.</summary>
    public string Profile { get; private set; } = DefaultProfile;

    /// <summary>Null while nobody is signed in.</summary>
    public PlayerInfo? Player { get; set; }

    public string? PlayerId => Player?.Id;
    public bool IsSignedIn => Player is not null;

    /// <summary>The signed-in player is not the device's own but the other side of a merge; nothing may be uploaded to him.</summary>
    public bool IsMerging => Profile == LinkProfile;

    /// <summary>The device has a player, even if the cloud was not there to sign him in.</summary>
    public bool HasSignIn => Preferences.HasKey(Service.SignInKey(Profile));

    /// <summary>
    /// Held while the player chooses between two saves. Automatic saves stay local meanwhile: <c>Save(!CloudSaveLock)</c>.
    /// </summary>
    public bool CloudSaveLock { get; set; }

    internal static IAuthService Service => Stage.Service<IAuthService, OfflineAuthService>();

    public static string GetCloudUserID() => I.PlayerId ?? "";

    /// <summary>For the developer's tools: the current profile's sign-in. Empty outside developer mode.</summary>
    public static string GetCloudSessionToken() => Global.IsAllowDevMode ? Preferences.GetString(Service.SignInKey(I.Profile)) : "";

    /// <summary>For the developer's tools: the next sign-in resumes the test player whose token they have left. It is used up.</summary>
    public void CheckAndHandleSessionToken()
    {
        Global.IsAccountSelectedByTool = Global.IsAllowDevMode && Preferences.HasKey(ToolTokenKey);
        if (!Global.IsAccountSelectedByTool)
            return;

        Preferences.SetString(Service.SignInKey(Profile), Preferences.GetString(ToolTokenKey));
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

            await UserContainer.I.LoadFromCloudAsync(false);
            FenwixLog.Log($"[AUTH] Cached PlayerID: {PlayerId}");
            AttributionHandler.SetUserId(PlayerId);
        });

        if (IsSignedIn)
            await RefreshPlayerAsync();
    }

    /// <summary>Whether the player has an identity now, with which he could sign in again: somebody may have deleted it since.</summary>
    public async Task<bool> RefreshPlayerAsync()
    {
        PlayerInfo? player = null;
        await LogFailureOf(async () => Player = player = await Tasks.Within(AnswerTimeout, Service.FetchPlayerInfoAsync(Profile)));
        return player is { Identities.Count: > 0 };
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
            Tasks.Forget(LogFailureOf(() => Service.ForgetSignInAsync(Profile), nameof(SignOut)));
        AttributionHandler.SetUserId(null);
    }

    /// <summary>Back to the device's own player. A failure is logged and leaves nobody signed in.</summary>
    public async Task SwitchDefaultProfileAsync()
    {
        using var touches = Front.I.BlockTouchesForAccount();
        SignOut(false);
        Profile = DefaultProfile;
        try
        {
            await SignInAnonymouslyAsync();
            FenwixLog.Log("[SWITCH] SignInAnonymouslyAsync : Sign In is successful.");
            FenwixLog.Log($"PlayerID: {PlayerId}");
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[{(IsOfService(failure) ? "SWITCH" : "EXCEPTION")}] SignInAnonymouslyAsync : {failure}");
        }
    }

    /// <summary>Deletes the signed-in player's cloud save and then the player. Nobody is signed in afterwards.</summary>
    public async Task DeleteAccountAsync()
    {
        await Tasks.Within(AnswerTimeout, UserContainer.Cloud.DeleteAllAsync());
        await DeletePlayerAsync();
    }

    /// <summary>For a cloud that was away when the game started.</summary>
    public Task SignInAgainAsync() => LogFailureOf(SignInAnonymouslyAsync);

    /// <summary>What is damaged or missing in the cloud gives way to what this device has.</summary>
    public Task RenewCloudAsync() => LogFailureOf(async () =>
    {
        await Tasks.Within(AnswerTimeout, Service.RenewAsync(Profile));
        await SignInAnonymouslyAsync();
        await UserContainer.I.SaveAsync(true);
    });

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
            SaveWarnings.I.NoteCloud(failure);
        }
    }

    private async Task SignInAnonymouslyAsync() => Player = await Tasks.Within(AnswerTimeout, Service.SignInAnonymouslyAsync(Profile));

    private async Task DeletePlayerAsync()
    {
        // A merge deletes no other save than the one that the player has seen.
        var (heirProfile, copy) = IsMerging ? (DefaultProfile, UserContainer.Cloud.LastCopy) : default;
        await Tasks.Within(AnswerTimeout, Service.DeleteAccountAsync(Profile, heirProfile, copy));
        SignOut(false);
    }
}

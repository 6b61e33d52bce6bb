namespace Quorvan;

/// <summary>Who is signed in. With the offline service nobody is, and the cloud copy stays untouched.</summary>
public sealed class AuthManager : Singleton<AuthManager>
{
    /// <summary>Seconds that a call to the account or the cloud may take.</summary>
    public const float Patience = 20;

    private Task? start;
    private IReadOnlyList<eIdentity> identities = [];

    public enum eIdentity { None, Google, Apple }

    public string? PlayerId { get; set; }
    public bool IsSignedIn => PlayerId is not null;

    /// <summary>
    /// Held while the player chooses between two saves. Automatic saves stay local meanwhile: <c>Save(!CloudSaveLock)</c>.
    /// </summary>
    public bool CloudSaveLock { get; set; }

    private static IAuthService Service => Stage.Service<IAuthService, OfflineAuthService>();

    public static string GetCloudUserID() => I.PlayerId ?? "";

    /// <summary>Only the first call waits for the service; later ones end at once, even while it is still starting.</summary>
    public Task InitializeAsync() =>
        start is null ? start = Service.StartAsync(Global.EnvironmentType == eEnvironmentType.Live ? "live" : "dev") : Task.CompletedTask;

    /// <summary>Signs in as a guest and brings in the cloud copy. A failure is logged, and the local save goes on.</summary>
    public async Task SignInAsync()
    {
        await LogFailureOf(async () =>
        {
            if ((PlayerId = await Tasks.Within(Patience, Service.SignInAnonymouslyAsync())) is null)
                return;

            await UserContainer.I.LoadFromCloudAsync(false);
            FenwixLog.Log($"[AUTH] Cached PlayerID: {PlayerId}");
        });

        if (IsSignedIn)
            await LogFailureOf(async () => identities = await Tasks.Within(Patience, Service.FetchIdentitiesAsync()));
    }

    public bool IsAccountLinked(eIdentity identity) => IsSignedIn && identities.Contains(identity);

    private static async Task LogFailureOf(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception failure)
        {
            string tag = failure switch
            {
                CloudSaveException => "SAVE",
                AuthenticationException or RequestFailedException or TimeoutException => "AUTH",
                _ => "EXCEPTION",
            };
            FenwixLog.LogWarning($"[{tag}] SignInAsync : {failure}");
        }
    }
}

namespace Quorvan;

/// <summary>Starts the social service and tells it that the game was opened.</summary>
public sealed class SocialSdkHandler : MonoSingleton<SocialSdkHandler>
{
    private static ISocialService Service => Stage.Service<ISocialService, JournalSocial>();

    /// <summary>A service that is not ready at once is asked a second time.</summary>
    public void Init()
    {
        Service.Start(SetInit, OnGameShown);
        if (Service.IsInitialized)
            Service.ActivateApp();
        else
            Service.Start(OnSecondStart, OnGameShown);
    }

    protected override void OnCreated() => Node.SetParent(Scenes.Lasting);

    private static void SetInit() => FenwixLog.Log($"[SOCIAL] Logged in : {Service.IsLoggedIn}");

    private static void OnSecondStart()
    {
        if (Service.IsInitialized)
            Service.ActivateApp();
        else
            FenwixLog.Log("Couldn't initialize");
    }

    private static void OnGameShown(bool isGameShown) => Clock.Scale = isGameShown ? 1 : 0;
}

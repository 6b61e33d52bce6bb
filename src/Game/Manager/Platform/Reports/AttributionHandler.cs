namespace Quorvan;

/// <summary>Reports payments and watched videos to whoever measures what an install is worth; only from the live game.</summary>
public sealed class AttributionHandler : MonoSingleton<AttributionHandler>
{
    private static IAttributionService Service => Stage.Service<IAttributionService, JournalAttribution>();

    private static bool IsLive => Global.EnvironmentType == eEnvironmentType.Live;

    /// <param name="id">Null after a sign-out.</param>
    public static void SetUserId(string? id) => Service.UserId = id;

    public void Init()
    {
        if (!Global.IsEditor)
            Service.Start();
    }

    public void Event(string eventName)
    {
        if (!IsLive)
            return;

        Service.Send(eventName);
        FenwixLog.Log($"[ATTRIBUTION] Event : {eventName}");
    }

    public void Revenue(int amount)
    {
        if (!IsLive)
            return;

        Service.SendRevenue("KRW", amount);
        FenwixLog.Log($"[ATTRIBUTION] Revenue : {amount}");
    }

    protected override void OnCreated() => Node.SetParent(Scenes.Lasting);
}

namespace Quorvan;

// Making sure that the newest version is the one being played.
public sealed partial class TitleProcess
{
    /// <summary>Number by number: 1.0.10 comes after 1.0.9. A text that is no version locks nobody out.</summary>
    public static bool IsNewer(string offered, string own) =>
        Version.TryParse(offered, out var theirs) && Version.TryParse(own, out var ours) && theirs > ours;

    private static IEnumerator<Wait> CoCheckAppUpdate()
    {
        yield return Wait.For(UpdateAsync(Stage.Service<IAppUpdater, NoAppUpdater>()));
    }

    private static async Task UpdateAsync(IAppUpdater updater)
    {
        try
        {
            if (await updater.IsUpdateAvailableAsync() && !await updater.UpdateAsync())
                Stage.Current.RequestQuit();
        }
        catch (RequestFailedException failure)
        {
            FenwixLog.Log($"[APP UPDATE] handle.Error : {failure.Message}");
        }
    }

    /// <summary>That store cannot update a running game, so an old one stays at the message.</summary>
    private static IEnumerator<Wait> CoCheckAppUpdateIOS()
    {
        while (!Global.IsAllowDevMode && IsNewer(LiveContentManager.I.GetIOSVersion, Device.Version))
        {
            bool isAnswered = false;
            Popup.I.ShowOKNonClosable("popup_system_0001", () => isAnswered = true);
            yield return Wait.Until(() => isAnswered);
            Links.Open(LiveContentManager.I.GetIOSAppstore_URL);
        }
    }
}

namespace Quorvan;

/// <summary>The back key peels off one layer at a time: message, popup, pass, tab, status. Then it asks whether to quit.</summary>
public sealed class QuitChecker : Component
{
    /// <summary>
    /// Not while the scene comes or goes: a question would open unseen behind the loading cover.
    /// The expedition's map counts too, which comes back from a battle before the main stage does.
    /// </summary>
    private static bool IsOnMainStage => Front.I.IsMainScene && (GameProcess.Existing is null or { IsGameLoaded: true, IsMainStage: true }
        || BulletinBoardManager.I.UIExpedition is { IsActive: true });

    protected override void Update()
    {
        if (AdsPlayer.I.IsWatching || GameCamera.IsAsleep)
            return;

        if (Global.IsAndroid && Input.IsBackPressed && Front.I.Quitable && IsOnMainStage && !ContentObserver.I.IsTutorialRunning)
            GoBack();
    }

    private static void GoBack()
    {
        if (TryCloseTop(Front.I.PopupRoot) || TryCloseTop(UI.I.PopupRoot))
            return;

        if (UI.I.PassRoot.Children.FirstOrDefault(pass => pass.IsActive) is { } open)
        {
            open.SetActive(false);
        }
        else if (UI.GameTab is { CurrentTab: not UIGameTab.eTab.None } tabs)
        {
            if (!BackKeyTarget.TryTap(UI.I.SubRoot))
                tabs.SelectTab(UIGameTab.eTab.None);
        }
        else if (UI.Game is { IsStatusDetailOpen: true } display)
        {
            display.DrawStatusDetail(false);
        }
        else if (!BackKeyTarget.TryTap(UI.Game?.Node))
        {
            Popup.I.ShowOkCancel(Preferences.IsDiskBehind ? "popup_quit_unsaved" : "popup_quit", Stage.Current.RequestQuit);
        }
    }

    /// <summary>Anything on the layer but flying rewards uses the press up, also a popup that ignores it.</summary>
    private static bool TryCloseTop(Node? layer)
    {
        if (layer?.Children.LastOrDefault(child => child.Name != UI.AttractRootName) is not { } top)
            return false;

        if (!BackKeyTarget.TryTap(top) && top.Get<UIBase>() is { IgnoreEscape: false } popup)
        {
            Front.I.BlockBackKey(popup);
            popup.Hide();
        }

        return true;
    }
}

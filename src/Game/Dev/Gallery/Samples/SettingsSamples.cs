/*
 * Lists samples of the title scene, the settings and their pages, and a few small popups. The
 * title samples name their own scene, so ScreenSample does not wait for a battle wave, and their
 * Prepare steps change the player or the preferences before that scene reads them. The remaining
 * samples open over the running battle.
 */
namespace Quorvan;

/// <summary>The title, the menu and the settings.</summary>
public sealed class SettingsSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UITitle", () => { }) { Scene = "Title", Seconds = 2 },
        new("UITitle-signed-out", () => { }) { Scene = "Title", Prepare = SignOut, Seconds = 2 },
        new("UITermAgree", () => { }) { Scene = "Title", Prepare = ForgetPlayer, Seconds = 2 },
        ScreenSample.Popup<UIAppTrackAllow>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UISettingTogglePopup>(popup => popup.Show(withTween: false)),
        ScreenSample.Popup<UISettings>(popup => popup.Show(withTween: true)),
        new("UISettings-game", CoShowGamePage),
        new("UISettings-linked", ShowLinkedAccount),
        ScreenSample.Popup<UISettings>(ShowLanguages) with { Name = "UISettingsLanguage" },
        ScreenSample.Popup<UIPopupPushConfigMenu>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UIReview>(popup => popup.Show()),
        new("UIPage", Links.OpenPrivacyPolicy),
        new("UIPage-terms", Links.OpenTerms),
        new("UIPopupSleepMode", () => UI.ShowSleepPopup<UIPopupSleepMode>(popup => popup.Show())),
    ];

    private static void ForgetPlayer() => UserContainer.I.Delete(isSignOut: false);

    /// <summary>
    /// ScreenSample has already switched Preferences to a memory store, so the flag is written
    /// there.
    /// </summary>
    private static void SignOut() => Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true);

    private static void ShowLinkedAccount()
    {
        // The player is set before the popup opens, so that the settings find a linked identity
        // when they draw themselves.
        AuthManager.I.Player = new PlayerInfo("7F3K92QD41C0A5E8", [AuthManager.eIdentity.Google]);
        UI.ShowPopup<UISettings>();
    }

    private static IEnumerator<Wait> CoShowGamePage()
    {
        UI.ShowPopup<UISettings>();
        // The pattern also fails while the popup is missing, so the wait covers both its creation
        // and its opening. Only then is the tab group asked for another page.
        yield return Wait.Until(() => UI.Get<UISettings>() is { IsOpened: true });
        UI.Get<UISettings>()!.Node.GetBelow<UITabGroup>()!.Select(1);
    }

    /// <summary>
    /// The settings open first because the language list takes them as its parent. The list runs
    /// its own routine, which the sample does not await; the sample's Seconds cover it. The sample
    /// is renamed because Popup would name it after UISettings.
    /// </summary>
    private static void ShowLanguages(UISettings settings)
    {
        settings.Show(withTween: false);
        UI.ShowPopup<UISettingsLanguage>(list => list.Run(list.CoShow(settings)));
    }
}

/*
 * Collects the player's consent and his choice about pushes at night. Agree hides the terms and,
 * except on iOS, reports the consent to TitleProcess at once; on iOS the tracking notice comes in
 * between and reports it when its button is tapped.
 */
namespace Quorvan;

/// <summary>The terms, shown before the first game. The title waits for them, so nothing but Agree closes them.</summary>
public sealed class UITermAgree : UIBase
{
    [Bind] private readonly Button TermsOfServiceButton = null!;
    [Bind] private readonly Button PrivacyPolicyButton = null!;
    [Bind] private readonly Button AgreeButton = null!;
    [Bind] private readonly Button PushNotificationNightButton = null!;
    [Bind] private readonly Node PushNotificationNightButtonCover = null!;

    private bool IsPushNotificationNight = true;

    public void Show()
    {
        Show(withTween: true);
        SetEscape(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TermsOfServiceButton.Clicked += Links.OpenTerms;
        PrivacyPolicyButton.Clicked += Links.OpenPrivacyPolicy;
        // The XOR flips the flag and yields its new value, so the first tap turns true to false
        // and hides the cover.
        PushNotificationNightButton.Clicked += () => PushNotificationNightButtonCover.SetActive(IsPushNotificationNight ^= true);
        AgreeButton.Clicked += OnClickAgree;
    }

    private void OnClickAgree()
    {
        Hide();
        if (Global.IsIos)
            Front.I.Create<UIAppTrackAllow>(isToast: false, notice => notice.Show(withTween: true));
        else
            TitleProcess.I.IsAgreed = true;

        // Taps on the night button change only the field; the choice reaches the settings here, on
        // both platforms.
        UserContainer.Setting.SetPushFlag(ePushType.Night, IsPushNotificationNight);
    }
}

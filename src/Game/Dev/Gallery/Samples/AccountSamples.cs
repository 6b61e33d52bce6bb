/*
 * Lists the samples of the account questions: choosing an identity, choosing between two saves,
 * signing out, deleting, and one message for each cloud error. The windows made by Overlay come
 * from Front.I, the others from the popup helper of ScreenSample. The two saves compared are the
 * made-up Earlier and the player's current data.
 */
namespace Quorvan;

/// <summary>The questions about the account, and the choice between two saves.</summary>
public sealed class AccountSamples : IScreenSamples
{
    /// <summary>
    /// Built anew at each read, so the save is 95.4 hours old, just under four days, whenever the
    /// sample is shown.
    /// </summary>
    private static UserBasicData Earlier => new() { HighestStage = 42, CombatPower = "1.23B", LastLocalTime = Clock.Now.AddHours(-95.4) };

    public IEnumerable<ScreenSample> Samples() =>
    [
        Overlay<UIIdentityChooser>(popup => popup.Show(new TaskCompletionSource<string>())),
        Overlay<UIAccountChangeData>(popup => popup.Show(Earlier, UserContainer.Basic, isAccountLink: true)),
        Overlay<UIAccountChangeData>(Confirm) with { Name = nameof(UIAccountSelectData) },
        ScreenSample.Popup<UIAccountSignOut>(popup => popup.Show()),
        ScreenSample.Popup<UIAccountDelete>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UIAccountDeleteDoubleCheck>(popup => popup.Show(withTween: true)),
        .. CloudFailures.Select(static error => new ScreenSample($"UIPopup-{error}", () => ShowFailure(error))),
    ];

    private static string[] CloudFailures =>
    [
        AccountErrors.Unreachable, AccountErrors.Emptied, AccountErrors.Unwritable, AccountErrors.Incomplete, AccountErrors.OtherCopy,
        AccountErrors.Deleted, AccountErrors.BadSettings,
    ];

    private static ScreenSample Overlay<T>(Action<T> show) where T : Component =>
        new(typeof(T).Name, () => Front.I.Create(isToast: false, show));

    private static void ShowFailure(string error)
    {
        // ShowDue takes no error, so the failure has to be noted first.
        SaveWarnings.I.NoteCloud(new RequestFailedException(error));
        SaveWarnings.I.ShowDue();
    }

    private static void Confirm(UIAccountChangeData choice)
    {
        // The choice is filled first because the confirmation is opened on top of it and receives
        // it.
        choice.Show(Earlier, UserContainer.Basic, isAccountLink: true);
        Front.I.Create<UIAccountSelectData>(isToast: false, popup => popup.Show(choice, UserContainer.Basic, isOverwrite: true));
    }
}

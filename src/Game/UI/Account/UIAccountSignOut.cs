/*
 * Warns according to the kind of account and then takes one of three ways. Without player info the
 * local save is wiped at once, a guest goes on to UIAccountDelete, and a linked account is
 * uploaded first and signed out after that. The wipe itself is in the base class.
 */
namespace Quorvan;

/// <summary>Asks before signing out, which wipes the local save. A guest could never come back, so he is sent to the deletion.</summary>
public sealed class UIAccountSignOut : UIFarewellPopup
{
    [Bind] private readonly Node WarningLabel = null!;
    [Bind] private readonly Node LinkedLabel = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button OkButton = null!;

    private static AuthManager Account => AuthManager.I;

    public void Show()
    {
        // Matches the branches of OnClickOk: the warning covers both cases in which no upload
        // comes first.
        bool losesProgress = !Account.ExistsPlayerInfo() || Account.IsGuestAccount();
        WarningLabel.SetActive(losesProgress);
        LinkedLabel.SetActive(!losesProgress);
        if (losesProgress)
            OkButton.Node.Get<ButtonFace>()!.SetRed();
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.Clicked += Hide;
        OkButton.Clicked += OnClickOk;
    }

    private void OnClickOk()
    {
        if (!Account.ExistsPlayerInfo())
            Close();
        else if (Account.IsGuestAccount())
            UI.ShowPopup<UIAccountDelete>(popup => popup.Show(withTween: true));
        else
            Tasks.Forget(UploadAndSignOutAsync());
    }

    private async Task UploadAndSignOutAsync()
    {
        SetEscape(true);
        using var touches = Front.I.BlockTouchesForAccount();
        // The order protects progress: the player is refreshed only after the save succeeded, and
        // signing out and wiping need both. If either returns false, the local save stays.
        if (await UserContainer.I.SaveAsync(true) && await Account.RefreshPlayerAsync())
        {
            Account.SignOut(clearCredentials: true);
            Close();
        }
        else
        {
            // Without a failure, the account's name is gone from the folder.
            var failure = SaveWarnings.I.CloudFailure ?? new CloudSaveException(AccountErrors.Incomplete);
            // Undoes the call made before the upload, since the popup stays open for another try.
            SetEscape(false);
            // The failure is read above first, because this replaces the noted one with null.
            SaveWarnings.I.NoteCloud(null);
            Popup.I.ShowMessage(AccountErrors.Format("popup_sign_out_failed", failure));
        }
    }

    private void Close() => WipeAndQuit(isSignOut: true, "popup_account_0006");
}

/*
 * Deletes the account when confirmed, then wipes the local save and leads to the end of the
 * program; a failure is shown instead and closes the popup.
 */
namespace Quorvan;

/// <summary>The last question before the account, its cloud save and the local save are deleted.</summary>
public sealed class UIAccountDeleteDoubleCheck : UIFarewellPopup
{
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button DeleteButton = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.Clicked += Hide;
        DeleteButton.Clicked += () => Tasks.Forget(OnClickDelete());
    }

    private async Task OnClickDelete()
    {
        Front.I.SetQuit(false);
        // Held until the method ends, by success or by failure, so no second click gets in during
        // the wait.
        using var touches = Front.I.BlockTouchesForAccount();
        try
        {
            await AuthManager.I.DeleteAccountAsync();
            // Reached only when the deletion did not throw, so a failed attempt leaves the local
            // save in place.
            WipeAndQuit(isSignOut: false, "popup_account_0005");
        }
        catch (Exception failure)
        {
            ShowError(failure);
        }
    }

    private void ShowError(Exception failure)
    {
        Popup.I.ShowMessage(AccountErrors.Format("popup_account_0004", failure));
        Hide();
    }
}

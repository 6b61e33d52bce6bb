namespace Quorvan;

/// <summary>Shows the chosen save once more; OK gives up the other one.</summary>
public sealed class UIAccountSelectData : UIBase
{
    [Bind] private readonly UIAccountData UIAcountData = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button OkButton = null!;

    private UIAccountChangeData Parent = null!;
    private bool IsOverwrite;

    /// <param name="isOverwrite">The account's save was chosen, and replaces the device's.</param>
    public void Show(UIAccountChangeData parent, UserBasicData data, bool isOverwrite)
    {
        Parent = parent;
        IsOverwrite = isOverwrite;
        UIAcountData.Init(data, isOverwrite ? UIAccountData.ChangeKey : UIAccountData.CurrentKey);
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += () => Tasks.Forget(OnClickOk());

        // Cancel changes no profile: a choice made afterwards must still act on the player whose save is shown.
        CancelButton.Clicked += Hide;
    }

    private async Task OnClickOk()
    {
        SetEscape(true);
        using var touches = Front.I.BlockTouchesForAccount();
        try
        {
            await UserContainer.I.SelectDataAsync(IsOverwrite, Parent.Copy);
            if (Parent.IsAccountLink)
                await AuthManager.I.DeleteLinkAccountAsync();

            foreach (var popup in (UIBase[])[this, Parent])
            {
                // A link ends with a message that gives the key back; after the title's question nothing would.
                if (Parent.IsAccountLink)
                    popup.CloseCallback += () => Front.I.SetQuit(false);
                popup.Hide();
            }

            AuthManager.I.CloudSaveLock = false;
        }
        catch (Exception failure)
        {
            ShowError(failure);
        }
    }

    private void ShowError(Exception failure)
    {
        Popup.I.ShowMessage(AccountErrors.Format("popup_account_0003", failure));
        Hide();

        // What the comparison shows is gone. Another link or start shows what lies in the cloud by now.
        if (failure.Message == AccountErrors.OtherCopy)
            Tasks.Forget(Parent.CancelAsync());
    }
}

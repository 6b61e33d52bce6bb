namespace Quorvan;

/// <summary>Sets the device's save beside the account's; the player keeps one. Only in a merge can he turn back.</summary>
public sealed class UIAccountChangeData : UIBase
{
    [Bind] private readonly UIAccountData UIAcountDataBefore = null!;
    [Bind] private readonly UIAccountData UIAcountDataAfter = null!;
    [Bind] private readonly Button SelectCurrentButton = null!;
    [Bind] private readonly Button SelectNewButton = null!;
    [Bind] private readonly Button CancelButton = null!;

    private UserBasicData Before = null!;
    private UserBasicData After = null!;

    public bool IsAccountLink { get; private set; }

    /// <summary>Names the copy in the cloud that the second save was read from.</summary>
    public string? Copy { get; private set; }

    public void Show(UserBasicData before, UserBasicData after, bool isAccountLink, string? copy = null)
    {
        Copy = copy;
        Before = before;
        After = after;
        IsAccountLink = isAccountLink;
        UIAcountDataBefore.Init(before, UIAccountData.CurrentKey);
        UIAcountDataAfter.Init(after, UIAccountData.ChangeKey);
        CancelButton.SetActive(isAccountLink);
        Show(withTween: true);
        SetEscape(true);
    }

    /// <summary>Nothing is chosen. The account's save stays in the cloud.</summary>
    public async Task CancelAsync()
    {
        await AuthManager.I.CancelLinkAccountAsync();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SelectCurrentButton.Clicked += OnClickSelectCurrent;
        SelectNewButton.Clicked += OnClickSelectNew;
        CancelButton.Clicked += () => Tasks.Forget(CancelAsync());
    }

    private void OnClickSelectCurrent() => Confirm(Before, isOverwrite: false);

    private void OnClickSelectNew() => Confirm(After, isOverwrite: true);

    private void Confirm(UserBasicData data, bool isOverwrite) =>
        Front.I.Create<UIAccountSelectData>(isToast: false, popup => popup.Show(this, data, isOverwrite));
}

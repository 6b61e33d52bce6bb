/*
 * Sends the prescribed mail at Index on a press, and is active only where developer mode is
 * allowed.
 */
namespace Quorvan;

/// <summary>Sends one of the prescribed mails.</summary>
public sealed class UIDevMailButton : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;

    /// <summary>The mail's place in its table.</summary>
    public int Index { get; init; }

    protected override void OnCreated()
    {
        SetActive(Global.IsAllowDevMode);
        RootButton.Clicked += Send;
    }

    private void Send()
    {
        FenwixLog.Log($"테스트 메일 지급 : {Index}");
        // An Index outside the table gives null, and no mail goes out.
        if (DataTable.I.GetPrescribedMailDataList().ElementAtOrDefault(Index) is { } mail)
            UserContainer.Mail.Send(mail.TID, [], withRefresh: true);
    }
}

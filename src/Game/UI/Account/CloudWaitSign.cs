namespace Quorvan;

/// <summary>Tells a player who can do nothing else that the cloud folder has not answered yet, and lets him turn back.</summary>
public sealed class CloudWaitSign : Component
{
    [Bind] private readonly Node WaitSign = null!;
    [Bind("WaitSign/Root/Buttons/CancelButton")] private readonly Button CancelButton = null!;

    /// <summary>In the game a save waits for the folder unseen. The question for the account has a sign of its own.</summary>
    private static bool IsPlayerWaiting =>
        Stage.Provided<CloudFolder>() is { IsSlow: true }
        && (Front.I.IsAccountAwaited || Front.I.Scene == Front.eScene.Title)
        && Scenes.Only<UIIdentityChooser>() is null;

    protected override void OnCreated() => CancelButton.Clicked += () => Stage.Provided<CloudFolder>()?.GiveUp();

    /// <summary>While it is shown, the back key reaches nothing else.</summary>
    protected override void Update()
    {
        bool wasShown = WaitSign.IsActive;
        WaitSign.SetActive(IsPlayerWaiting);
        if (WaitSign.IsActive && !wasShown)
            Front.I.BlockBackKey(CancelButton);
        if (WaitSign.IsActive && Input.IsBackPressed)
            CancelButton.Click();
    }
}

/*
 * Lets the player retry a lost stage or go to the lobby; either choice runs first and then removes
 * the popup.
 */
namespace Quorvan.Glorbrin;

/// <summary>The defeat: once more, or back to the lobby.</summary>
public sealed class UIPopupExit : UIPopupBase
{
    [Bind] private readonly Button Close = null!;
    [Bind] private readonly Button Retry = null!;
    [Bind] private readonly Button Exit = null!;

    /// <summary>
    /// The base's Init without a parameter wires no button, so this one must be called. Process
    /// passes true, which leaves Close without effect.
    /// </summary>
    public void Init(bool isStrong)
    {
        IsStrong = isStrong;
        Close.Clicked += OnClickClose;
        Retry.Clicked += OnClickRetry;
        Exit.Clicked += OnClickExit;
    }

    public void OnClickClose()
    {
        if (!IsStrong)
            Process.DeletePopup();
    }

    public void OnClickRetry() => CloseAfter(Process.Retry);

    public void OnClickExit() => CloseAfter(Process.Lobby);
}

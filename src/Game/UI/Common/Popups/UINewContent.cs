namespace Quorvan;

/// <summary>A popup that announces something new and shows its OK button only after a moment. Its layout uses "NewContentFrame".</summary>
public abstract class UINewContent : UIBase
{
    [Bind] protected Button OkButton { get; private set; } = null!;

    /// <summary>Opens the popup and starts the wait for its OK button.</summary>
    protected void Announce(bool withSound = true)
    {
        Show(withTween: true);
        if (withSound)
            SoundManager.I.PlayPopup();
        Run(CoShowOk());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += OnClickOk;
    }

    protected virtual void OnOkShown()
    {
    }

    protected virtual void OnClickOk() => Hide();

    private IEnumerator<Wait> CoShowOk()
    {
        yield return Wait.RealSeconds(GlobalGraphics.I.OkButtonDelay);
        OkButton.SetActive(true);
        OnOkShown();
    }
}

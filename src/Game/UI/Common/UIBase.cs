namespace Quorvan;

/// <summary>
/// What all popups share: the body "Root" swells when it opens and shrinks when it closes, and "BlackBackgroundButton" and
/// "CloseButton" close it where the layout has them. A subclass that overrides a hook must call this class's.
/// </summary>
public class UIBase : Component
{
    /// <summary>The tap that opened a popup must not close it again.</summary>
    public const float CANT_CLOSE_DELAY = 0.15f;

    private const float OpenPunch = 0.1f, OpenSeconds = 0.2f, ClosedScale = 0.7f, CloseSeconds = 0.3f;

    [Bind] private readonly Button? BlackBackgroundButton = null;
    [Bind] private readonly Button? CloseButton = null;

    private bool WithTween;

    /// <summary>Runs when it closes, before it is released.</summary>
    public Action? OnHide { get; set; }

    /// <summary>Runs last, when it is gone.</summary>
    public Action? CloseCallback { get; set; }

    public bool IsOpened { get; private set; }
    public bool IsClosing { get; private set; }
    public bool IgnoreEscape { get; private set; }

    protected bool Hidable { get; private set; }

    [Bind] protected Node Root { get; private set; } = null!;

    public virtual void Show(bool withTween)
    {
        Hidable = false;
        IsOpened = false;
        IgnoreEscape = false;
        WithTween = withTween;
        Node.BringToFront();
        Root.SetActive(true);
        if (withTween)
        {
            Root.Scale = Vector2.One;
            Root.PunchScale(OpenPunch, OpenSeconds, vibrato: 1, elasticity: 0).OnComplete(FinishOpening);
        }
        else
        {
            FinishOpening();
        }

        if (Front.I.IsMainScene)
            UI.Regist(this);
    }

    /// <summary>A popup closes once; later calls do nothing.</summary>
    public void Hide()
    {
        if (IsClosing || !this.IsAlive())
            return;

        IsClosing = true;
        if (!WithTween)
        {
            FinishClosing();
            return;
        }

        Front.I.BlockTouches(this);
        Tweens.Stop(Root);
        Node.Get<Group>()?.TweenAlpha(0, CloseSeconds / 2).WithDelay(CloseSeconds / 2).WithEase(Ease.InQuad);
        Root.TweenScale(ClosedScale, CloseSeconds).WithEase(Ease.InBack).OnComplete(FinishClosing);
    }

    /// <summary>Releases it at once. <see cref="OnHide"/> runs, but never twice; <see cref="CloseCallback"/> does not.</summary>
    public void TakeAway()
    {
        var onHide = OnHide;
        OnHide = null;
        IsClosing = true;
        Log.Guard(onHide, Node);
        Node.Release();
    }

    public void HideWeakly()
    {
        if (Hidable)
            Hide();
    }

    /// <summary>Call it after <see cref="Show"/>, which resets it.</summary>
    public void SetEscape(bool ignoreEscape) => IgnoreEscape = ignoreEscape;

    public Node GetRoot() => Root;

    public Button? GetCloseButton() => CloseButton;

    public Button? GetBackButton() => BlackBackgroundButton;

    protected override void OnCreated()
    {
        Root.Add<Curtain>();
        Root.SetActive(false);
        BlackBackgroundButton?.Clicked += HideWeakly;
        CloseButton?.Clicked += HideWeakly;
    }

    protected override void OnDisabled()
    {
        if (!this.IsAlive())
            UI.Remove(this);
    }

    protected override void OnDestroyed() => UI.Remove(this);

    private void FinishOpening()
    {
        IsOpened = true;
        Run(CoReserveSetHidable());
    }

    private IEnumerator<Wait> CoReserveSetHidable()
    {
        yield return Wait.RealSeconds(CANT_CLOSE_DELAY);
        Hidable = true;
    }

    private void FinishClosing()
    {
        TakeAway();
        UI.Remove(this);
        Front.I.SetQuit(true);
        Log.Guard(CloseCallback, Node);
    }
}

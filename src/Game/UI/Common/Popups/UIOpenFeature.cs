namespace Quorvan;

/// <summary>Presents the button of a feature that has just opened. On OK the popup fades and the button flies to its real place.</summary>
public abstract class UIOpenFeature : UINewContent
{
    [Bind] private readonly Group CanvasGroup = null!;
    [Bind] private readonly Node ButtonRoot = null!;
    [Bind] private readonly Node effect_itemopen_idle = null!;

    private bool IsHiding;

    /// <summary>For those whose button would not appear without their OK; then the background does not close them either.</summary>
    protected virtual bool IgnoresBackKey => false;

    public void Show()
    {
        Announce();
        if (IgnoresBackKey)
            StayOpen();
    }

    protected sealed override void OnClickOk()
    {
        if (IsHiding)
            return;

        IsHiding = true;
        effect_itemopen_idle.SetActive(false);

        // Closing it in mid-flight would skip what follows the landing.
        StayOpen();
        Run(CoHide());
    }

    /// <summary>What OK does; it ends by hiding the popup.</summary>
    protected abstract IEnumerator<Wait> CoHide();

    /// <param name="target">A world position. The button shrinks to its real size on the way.</param>
    protected IEnumerator<Wait> CoFlyTo(Vector2 target)
    {
        var settings = GlobalGraphics.I;
        var goal = ButtonRoot.Parent!.WorldToLocal(target);
        float wholeWay = Distance(), enlarged = ButtonRoot.Scale.X - 1;
        CanvasGroup.TweenAlpha(0, 1 / settings.OpenButtonPopupFade).WithEase(Ease.Linear);
        while (Distance() > settings.RectTransformMinDistance)
        {
            float share = Math.Min(settings.OpenButtonMovingLerp * Clock.RealDelta, 1);
            ButtonRoot.LocalPosition = Vector2.Lerp(ButtonRoot.LocalPosition, goal, share);
            ButtonRoot.Scale = new Vector2(Distance() / wholeWay * enlarged + 1);
            yield return Wait.NextFrame;
        }

        ButtonRoot.Scale = Vector2.One;
        ButtonRoot.LocalPosition = goal;

        float Distance() => Vector2.Distance(ButtonRoot.LocalPosition, goal);
    }

    private void StayOpen()
    {
        GetBackButton()?.IsInteractable = false;
        SetEscape(ignoreEscape: true);
    }
}

namespace Quorvan;

/// <summary>The hint at the Pedigree upgrade when two fairies are too high to be merged. It goes by itself or at a tap.</summary>
public sealed class UIHelpFairyPedigree : Component
{
    [Bind(From.Self)] private readonly Tweener Tween = null!;
    [Bind] private readonly Button BGButton = null!;

    /// <summary>Does nothing while one is shown or loading.</summary>
    public static void Show()
    {
        if (UI.I.IsReservedUIHelpFairyPedigree)
            return;

        UI.I.IsReservedUIHelpFairyPedigree = true;
        Front.I.Create<UIHelpFairyPedigree>(isToast: true, hint => hint.Run(hint.CoShow()));
    }

    protected override void OnCreated()
    {
        BGButton.Clicked += Hide;
        Tween.Completed += Node.Release;
    }

    protected override void OnDestroyed() => UI.Existing?.IsReservedUIHelpFairyPedigree = false;

    private IEnumerator<Wait> CoShow()
    {
        yield return Wait.RealSeconds(GlobalGraphics.I.ToastDuration);
        Hide();
    }

    private void Hide()
    {
        if (!Tween.IsPlaying)
            Tween.Restart();
    }
}

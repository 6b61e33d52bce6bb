namespace Quorvan;

/// <summary>A line of text that goes by itself.</summary>
public class UIToast : Component
{
    private const float FadeSeconds = 0.2f, Gap = 0.08f;

    [Bind] private readonly Text MessageText = null!;
    [Bind(From.Self)] private readonly Group Group = null!;

    public void Show(string message, float duration)
    {
        MessageText.Content = message;
        Show(duration);
    }

    protected void Show(float duration)
    {
        SetActive(true);
        Node.BringToFront();
        UncoverPressedButton();
        Run(CoShow(duration == 0 ? GlobalGraphics.I.ToastDuration : duration));
    }

    /// <summary>Stands above the button that it answers, so that the player sees what he may press again.</summary>
    private void UncoverPressedButton()
    {
        if (Pointer.Hit(Input.Position)?.Node.WorldRect is not { } button || button.Max.Y > Camera.Center.Y)
            return;

        Node.RebuildLayout();
        if (Node.WorldRect.Overlaps(button))
            Node.Position += new Vector2(0, button.Max.Y + Gap - Node.WorldRect.Min.Y);
    }

    private IEnumerator<Wait> CoShow(float duration)
    {
        Group.TweenAlpha(0, FadeSeconds).WithDelay(Math.Max(0, duration - FadeSeconds));
        yield return Wait.RealSeconds(duration);
        Node.Release();
    }
}

/// <summary>A note from the developer's tools, in a place of its own.</summary>
public sealed class UIDevToast : UIToast
{
    private const float Seconds = 1;

    public void Show(string message) => Show(message, Seconds);
}

/// <summary>Says that the fairies' family tree has grown; its words are in its layout.</summary>
public sealed class UIToastFairyPedigree : UIToast
{
    public void Show() => Show(0);
}

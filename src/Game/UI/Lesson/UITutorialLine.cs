namespace Quorvan;

/// <summary>A tutorial's line of speech. A tap anywhere ends it, but not the tap that was meant for the line before.</summary>
public sealed class UITutorialLine : Component
{
    public const float HIDABLE_DELAY = 0.3f;

    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Text LineText = null!;
    [Bind] private readonly Node Next = null!;

    private bool Hidable => Next.IsActive;

    public void Show(string key)
    {
        Node.BringToFront();
        SetActive(true);
        LineText.Key = key;
        StopRoutines();
        Run(CoWaitHidableDelay());
    }

    public void Hide()
    {
        if (Hidable)
            SetActive(false);
    }

    protected override void OnCreated() => RootButton.Clicked += Hide;

    private IEnumerator<Wait> CoWaitHidableDelay()
    {
        Next.SetActive(false);
        yield return Wait.RealSeconds(HIDABLE_DELAY);
        Next.SetActive(true);
    }
}

namespace Quorvan;

/// <summary>The village board, with a card for each event that is running and the way to the notices.</summary>
public sealed class UIBulletinBoard : UIBase
{
    private const float RefreshSeconds = 0.1f;
    private const float ScrollSeconds = 0.8f;
    private const float PulsePause = 0.4f;
    private const float TiltDegrees = 1;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Button NoticeButton = null!;

    private readonly PeriodicTimer refreshTimer = new(isIgnoreTimeScale: true);
    private Cells<UIGridCellBulletin> cards = null!;
    private Routine? focus;

    /// <summary>The cards stand and none is being pointed out; only then do they answer taps.</summary>
    public bool IsReady => cards.IsDone && focus is not { IsRunning: true };

    /// <summary>Opens the board, scrolls to the first card of that kind and lets it pulse.</summary>
    public void Show(eBulletinType type)
    {
        Show(withTween: true);
        focus?.Stop();
        focus = Run(CoFocus(type));
    }

    public void Refresh()
    {
        float tilt = TiltDegrees;
        foreach (var card in cards.All)
        {
            card.Refresh();
            if (!card.Node.IsActive)
                continue;

            card.Node.LocalRotation = tilt;
            tilt = -tilt;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NoticeButton.Clicked += UI.ShowPopup<UINotice>;
        refreshTimer.Init(RefreshSeconds);
        cards = new Cells<UIGridCellBulletin>(ScrollView.Content);
        cards.Add(BulletinBoardManager.I.BulletinList, (card, entry) => card.Init(entry, this)).OnDone(Refresh);
    }

    protected override void Update()
    {
        if (refreshTimer.LoopCheck())
            Refresh();
    }

    private IEnumerator<Wait> CoFocus(eBulletinType type)
    {
        yield return Wait.For(cards);
        Refresh();
        if (cards.All.FirstOrDefault(card => card.Node.IsActive && card.BulletinInfo.Data.Type1 == type) is not { } target)
            yield break;

        yield return Wait.For(ScrollView.ScrollIntoView(target.Node, ScrollSeconds));
        yield return Wait.RealSeconds(PulsePause);
        yield return Wait.For(target.Node.PulseTwice());
    }
}

namespace Quorvan;

/// <summary>
/// A speech balloon that lives inside its screen and hides when it is touched. Its node is the point that the tail aims at.
/// </summary>
public sealed class UIBalloon : Component
{
    [Bind] private readonly Text BalloonText = null!;
    [Bind] private readonly Node BG = null!;
    [Bind] private readonly Node Tail = null!;

    public Action? OnHide { get; set; }

    public Node Root => Node;

    public void Show() => SetActive(true);

    /// <summary>Hides again after that many real seconds.</summary>
    public void Show(float time)
    {
        Show();
        StopRoutines();
        Run(CoHideAfter(time));
    }

    /// <summary>Points at the middle of a node's upper edge, with its body kept on the screen.</summary>
    public void ShowAbove(Node target)
    {
        Show();
        Node.Position = target.WorldRect.At(new Vector2(0.5f, 1));
        BG.AnchoredPosition = BG.AnchoredPosition with { X = 0 };
        AdjustPosition();
    }

    public void Hide()
    {
        OnHide?.Invoke();
        SetActive(false);
    }

    /// <param name="width">0 lets the words decide.</param>
    /// <param name="cooldownWidth">Of the cooldown line that the balloon of costume skills has.</param>
    public void SetText(string text, float width = 0, float cooldownWidth = 0)
    {
        if (cooldownWidth != 0)
            UI.Costume?.SetSizeBalloonCooldown(cooldownWidth);
        BalloonText.Fit = width == 0 ? Fit.Both : Fit.Height;
        if (width != 0)
            BalloonText.Node.Size = BalloonText.Node.Size with { X = width };
        BalloonText.Content = text;
    }

    public void SetPosition(Vector2 anchoredPos) => BG.AnchoredPosition = Tail.AnchoredPosition = anchoredPos;

    public void SetPositionYOnly(float y) => Tail.LocalPosition = Tail.LocalPosition with { Y = y };

    public void SetBackgroundPosition(Vector2 anchoredPos) => BG.AnchoredPosition = anchoredPos;

    public Node GetBG() => BG;

    /// <summary>Slides the body sideways onto the screen; the tail keeps pointing at its target.</summary>
    public void AdjustPosition() => AdjustPosition(Camera.View, Vector2.UnitX);

    public void AdjustPosition(Image referenceImage) => AdjustPosition(referenceImage.Node.WorldRect, Vector2.One);

    internal static void KeepOnScreen(Node body) => body.Position += ShiftInto(body, Camera.View) with { Y = 0 };

    protected override void OnCreated() => BG.Add(new Touch(this));

    /// <summary>A balloon that has just opened still grows, and is measured at its full size.</summary>
    private void AdjustPosition(Rect room, Vector2 ways)
    {
        Node.Scale = Vector2.One;
        BG.Position += ShiftInto(BG, room) * ways;
    }

    private static Vector2 ShiftInto(Node body, Rect room)
    {
        body.Scene.RebuildLayout();
        var box = body.WorldRect;
        return Vector2.Max(room.Min - box.Min, Vector2.Min(room.Max - box.Max, Vector2.Zero));
    }

    private IEnumerator<Wait> CoHideAfter(float time)
    {
        yield return Wait.RealSeconds(time);
        Hide();
    }

    private sealed class Touch(UIBalloon balloon) : Control
    {
        public override void OnPointerDown(Vector2 point) => balloon.Hide();
    }
}

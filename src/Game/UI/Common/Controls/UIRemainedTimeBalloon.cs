namespace Quorvan;

/// <summary>A balloon with an entry of the text table that goes at the next touch anywhere. It can also open as a small popup.</summary>
public sealed class UIRemainedTimeBalloon : UIBase
{
    [Bind] private readonly Text BalloonText = null!;
    [Bind] private readonly Node BG = null!;
    [Bind] private readonly Node Tail = null!;

    private bool isPopup;

    /// <param name="key">Empty or "_" keeps the last text.</param>
    /// <param name="isPositionChecked">Opens it as a popup, kept on the screen.</param>
    /// <param name="stringVariable">The value of the entry's first variable.</param>
    public void Show(string key, bool isPositionChecked, int stringVariable = 0)
    {
        if (key is not (null or "" or "_"))
        {
            BalloonText.Key = key;
            if (Localization.Raw(key).Split('{', '}') is [_, var variable, _, ..])
                BalloonText.Set(variable, stringVariable);
        }

        SetActive(true);
        if (!isPositionChecked)
            return;

        isPopup = true;
        AdjustPosition();
        Show(withTween: true);
    }

    /// <summary>Stands above a point of the world, or hangs below it where it would reach into the upper half of the screen.</summary>
    public void Show(Vector2 position)
    {
        Node.Position = position;
        SetActive(true);
        Flip(false);
        Node.RebuildLayout();
        Flip(BG.WorldRect.Max.Y > Camera.Center.Y);
    }

    public new void Hide()
    {
        if (isPopup)
            base.Hide();
        else
            SetActive(false);
    }

    public void AdjustPosition() => UIBalloon.KeepOnScreen(BG);

    public void Flip(bool isFlip)
    {
        float side = isFlip ? -1 : 1;
        BG.Pivot = new Vector2(0.5f, isFlip ? 1 : 0);
        BG.AnchoredPosition = BG.AnchoredPosition with { Y = side * Math.Abs(BG.AnchoredPosition.Y) };
        Tail.AnchoredPosition = Tail.AnchoredPosition with { Y = side * Math.Abs(Tail.AnchoredPosition.Y) };
        Tail.LocalRotation = isFlip ? 180 : 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // As a balloon it comes and goes with its own node.
        Root.SetActive(true);
        SetActive(false);
    }

    protected override void Update()
    {
        if (Input.IsPressed)
            Hide();
    }
}

/*
 * Places a balloon over a fairy and keeps it there while a tween plays. Show picks the texts by
 * the kind of head-up, sets the position at once and restarts the tween. Animate then repeats the
 * positioning as the fairy moves, and the end of the tween releases the node.
 */
namespace Quorvan;

/// <summary>The balloon that follows a new or picked fairy until its animation ends.</summary>
[FrameOrder(FrameTurn.Followers)]
public sealed class UIFairyInfo : Component
{
    [Bind(From.Self)] private readonly Tweener Tween = null!;
    [Bind] private readonly Node Body = null!;
    [Bind] private readonly Node Magnet = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text GuideText = null!;
    private FairyObject? Fairy;

    public void Show(FairyObject fairy, eFairyHeadUp headUp)
    {
        Fairy = fairy;
        LevelText.Content = $"Lv {fairy.Level}";
        NameText.Key = fairy.Data.NameKey;
        NameText.SetActive(headUp == eFairyHeadUp.Pick);
        Magnet.SetActive(headUp == eFairyHeadUp.Magnet);
        GuideText.Key = headUp == eFairyHeadUp.Evolution ? "fairy_ui_0005" : "fairy_ui_0001";
        GuideText.SetActive(headUp is eFairyHeadUp.Evolution or eFairyHeadUp.NewFamily);

        UpdatePosition(fairy);
        SetActive(true);
        Tween.Restart();
    }

    protected override void OnCreated() => Tween.Completed += Node.Release;

    protected override void Animate()
    {
        if (Fairy.IsAlive())
            UpdatePosition(Fairy);
        else
            SetActive(false);
    }

    /// <summary>Points at the fairy's head, with the words kept on the screen.</summary>
    private void UpdatePosition(FairyObject fairy)
    {
        Node.Position = fairy.Node.WorldRect.At(new Vector2(0.5f, 1));
        // Starts again from the centre, so that a shift made earlier to keep the words on the
        // screen does not linger once the fairy has moved away from the edge.
        Body.AnchoredPosition = Body.AnchoredPosition with { X = 0 };
        UIBalloon.KeepOnScreen(Body);
    }
}

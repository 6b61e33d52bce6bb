/*
 * Marks the height on the page from which lessons need a given stage, and looks different once the
 * player has reached it.
 */
namespace Quorvan;

/// <summary>The stage that the lessons above this marker wait for.</summary>
public sealed class UIGridCellBattleAcademyStage : Component
{
    [Bind] private readonly Image BGImage = null!;
    [Bind] private readonly Text StageText = null!;

    public required Sprite ActiveBGSprite { get; init; }
    public required Sprite DeactiveBGSprite { get; init; }
    public required Color DeactiveTextColor { get; init; }

    public void Init(int stage, float y)
    {
        // Reaching exactly the stage counts, as in AcademyPage.StageLineOrder, so the marker and
        // the stage line agree.
        bool isReached = UserContainer.Basic.HighestStage >= stage;
        Node.AnchoredPosition = new Vector2(0, y);
        StageText.Set("stage", stage);
        BGImage.Sprite = isReached ? ActiveBGSprite : DeactiveBGSprite;
        // A reached marker keeps the text colour of its layout.
        if (!isReached)
            StageText.Color = DeactiveTextColor;
    }
}

/*
 * Draws the part of the popup that gear, skills and buddies have in common. The base class calls
 * Refresh after TID has changed or a level-up has succeeded; subclasses call this Refresh first
 * and then add their own texts. The item is found through the category of Owner and TID, so both
 * must fit together.
 */
namespace Quorvan;

/// <summary>The popup of a piece of gear, a skill or a buddy, whose head has the colour of its grade.</summary>
public abstract class UIGradedItemDetail : UIItemDetail
{
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image GradeImage = null!;
    [Bind] private readonly Image GradeDotsImage = null!;
    [Bind] private readonly Image GradeTitleImage = null!;
    [Bind] private readonly Text GradeText = null!;
    [Bind("LevelUpButton/Badge")] private readonly UIRedDot levelUpBadge = null!;

    /// <summary>What owning the item raises.</summary>
    protected abstract eStatus OwnedStatus { get; }

    protected override bool IsMaxLevel => Item.IsMaxLevel;

    private UserItemPart Item => UserContainer.I.GetItemPart(Owner.Category, TID)!;

    protected override void Refresh()
    {
        var item = Item;
        int grade = (int)item.Grade;
        NameText.Key = DrawnItem.Of(item.Category, TID).NameKey;
        FrameImage.Sprite = item.Category.GetFrame(item.Grade);
        // A pure description shows the real icon even for an item that is not owned; otherwise a
        // question mark stands in.
        IconImage.Sprite = IsDescPopup ? item.GetIcon() : item.GetOwnedIcon();
        GradeTitleImage.Sprite = GameDef.GetSprite($"namebar_slice_grade_{grade}");
        GradeDotsImage.Sprite = GameDef.GetSprite($"image_popup_topspace_grade_{grade}");
        GradeImage.Sprite = GameDef.GetSprite($"image_slice_popupgrade_grade_{grade}");
        GradeText.Key = $"grade_{item.Grade}";

        LevelText.Content = $"Lv {item.GetShownLevel()}";
        Copies.Show(item, countsAtMax: true);
        // Button and badge follow the same flag. A level-up that spends nothing is explained by a
        // toast in OnClickLevelUp.
        LevelUpButton.SetGrayscale(!item.AbleLevelUp);
        levelUpBadge.SetActive(item.AbleLevelUp);
        OwnedEffectText.Set(OwnedStatus, item.GetOwnedEffect());
    }
}

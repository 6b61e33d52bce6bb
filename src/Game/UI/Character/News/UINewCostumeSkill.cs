/*
 * Takes name, icon and grade from the skill's row, which must exist, and sets them before
 * Announce; the grade picks the frame.
 */
namespace Quorvan;

/// <summary>Presents the active skill that a costume's level has opened.</summary>
public sealed class UINewCostumeSkill : UINewContent
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image SkillIconImage = null!;

    public void Show(int skillTID)
    {
        var skill = DataTable.I.GetSkillData(skillTID)!;
        NameText.Key = skill.NameKey;
        FrameImage.Sprite = GameDef.SkillFrames[skill.Grade];
        SkillIconImage.Sprite = skill.GetIcon();
        Announce();
    }
}

namespace Quorvan;

/// <summary>A skill that an exam seals: ticked if the hero wears it, else pale.</summary>
public sealed class UIGridCellTrialChamberSkill : Component
{
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Node EquippedMark = null!;
    [Bind] private readonly Node Deactive = null!;

    public void Init(SkillData data)
    {
        bool isWorn = UserContainer.Skill.Slots.Contains(data.TID);
        FrameImage.Sprite = GameDef.SkillFrames[data.Grade];
        IconImage.Sprite = data.GetIcon();
        EquippedMark.SetActive(isWorn);
        Deactive.SetActive(!isWorn);
    }
}

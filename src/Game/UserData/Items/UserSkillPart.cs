namespace Quorvan;

/// <summary>One of the hero's skills. Owning it raises the damage of all.</summary>
public sealed class UserSkillPart : UserItemPart
{
    public SkillData Data { get; private set; } = null!;
    public int OwnedEffect => Grown(Data.OwnedEffect);

    public override void Init()
    {
        Data = DataTable.I.GetSkillData(TID)!;
        Link(eCategory.Skill, Data.Grade, DataTable.I.ExistsSkillData(TID + 1) && DataTable.I.GetSkillData(TID + 1)!.Type == Data.Type);
    }

    public int GetAttack(int damageIndex) => Data.GetSkillAttack(Level, damageIndex);
}

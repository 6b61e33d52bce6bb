namespace Quorvan;

/// <summary>The damage of a skill, written on its slot of the battle display.</summary>
public sealed class DevSkillDamage : Component
{
    [Bind(From.Above)] private readonly UIGridCellGameSkill Cell = null!;
    [Bind(From.Self)] private readonly Text DevText = null!;

    protected override void Update() =>
        DevText.Content = Cell.Skill is null ? "" : UIDev.I?.SkillDamages.ElementAtOrDefault(Cell.Index) ?? "";
}

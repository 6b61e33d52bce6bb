namespace Quorvan;

/// <summary>What cards and lists show of a piece of gear, a skill, a buddy or a treasure.</summary>
public readonly record struct DrawnItem(eGrade Grade, Sprite? Icon, string NameKey)
{
    public static DrawnItem Of(eCategory category, int tid) => category switch
    {
        eCategory.Gear when DataTable.I.GetGearData(tid) is { } gear => new(gear.Grade, gear.GetIcon(), gear.NameKey),
        eCategory.Skill when DataTable.I.GetSkillData(tid) is { } skill => new(skill.Grade, skill.GetIcon(), skill.NameKey),
        eCategory.Buddy when DataTable.I.GetBuddyData(tid) is { } buddy => new(buddy.Grade, buddy.GetIcon(), buddy.NameKey),
        eCategory.Treasure when DataTable.I.GetTreasureData(tid) is { } find => new(find.Grade, find.GetIcon(), find.NameKey),
        _ => new(eGrade.None, null, ""),
    };
}

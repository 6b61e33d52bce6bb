namespace Quorvan;

/// <summary>How gear, skills and buddies look, for the views that serve all three.</summary>
public static class ItemExtension
{
    public static Sprite? GetIcon(this UserItemPart item) => DrawnItem.Of(item.Category, item.TID).Icon;

    /// <summary>A question mark stands for what is not owned.</summary>
    public static Sprite? GetOwnedIcon(this UserItemPart item) => item.IsOwned ? item.GetIcon() : GameDef.UnknownIcons[item.Grade];

    public static long GetOwnedEffect(this UserItemPart item) => item switch
    {
        UserGearPart gear => gear.OwnedEffect,
        UserSkillPart skill => skill.OwnedEffect,
        _ => ((UserBuddyPart)item).OwnedEffect,
    };

    /// <summary>What is not owned shows the level that it would begin with.</summary>
    public static int GetShownLevel(this UserItemPart item) => Math.Max(item.Level, 1);

    /// <summary>Square for gear and costumes, six-sided for skills, round for buddies.</summary>
    public static Sprite? GetFrame(this eCategory category, eGrade grade) => category switch
    {
        eCategory.Skill => GameDef.SkillFrames[grade],
        eCategory.Buddy => GameDef.BuddyFrames[grade],
        _ => GameDef.Frames[grade],
    };

    /// <summary>The status that gear of this type raises.</summary>
    public static eStatus ToStatus(this eGear type) => type switch
    {
        eGear.Weapon => eStatus.AttackRate,
        eGear.Body => eStatus.HealthRate,
        eGear.Head => eStatus.HealthRecoveryRate,
        _ => eStatus.None,
    };
}

/*
 * Names the red dots as compile-time constants and gathers them in KEYS, the list that Init and
 * CheckAll walk. A constant is only a name: GetStatus finds the rule by the same string, and a
 * string without a rule yields None and no error. A spelling that differs from the rule's
 * therefore leaves the badge dark in silence.
 */
namespace Quorvan;

public sealed partial class RedDot
{
    /// <summary>
    /// Being constants, these can stand in case labels and attributes. Their values are compiled
    /// into whatever uses them, so another assembly has to be rebuilt after a change.
    /// </summary>
    public const string KEY_GEAR = "gear";
    public const string KEY_SKILL = "skill";
    public const string KEY_BUDDY = "buddy";
    public const string KEY_COSTUME = "costume";
    public const string KEY_FAIRY = "fairy";
    public const string KEY_MEDITATION = "meditation";
    public const string KEY_DAILY_QUEST = "daily_quest";
    public const string KEY_BEST_WEAPON = "best_weapon";
    public const string KEY_BEST_BODY = "best_body";
    public const string KEY_BEST_HEAD = "best_head";
    public const string KEY_MAIL = "mail";
    public const string KEY_GLORBRIN = "glorbrin";
    public const string KEY_DAILYPACKAGE_FREE = "daily_package_free";
    public const string KEY_EVENTPACKAGE_FREE = "event_package_free";
    public const string KEY_VANTOR_PASS = "vantor_pass";
    public const string KEY_NORMAL_PASS = "normal_pass";
    public const string KEY_NORMAL_ATTENDANCE = "normal_attendance";
    public const string KEY_COMEBACK_ATTENDANCE = "comeback_attendance";
    public const string KEY_SPECIAL_ATTENDANCE = "special_attendance";
    public const string KEY_DUNGEON_TICKET_GOLD = "dungeon_ticket_gold";
    public const string KEY_DUNGEON_TICKET_PUDDING = "dungeon_ticket_pudding";
    public const string KEY_DUNGEON_TICKET_DIA = "dungeon_ticket_dia";
    public const string KEY_DUNGEON_TICKET_DICE = "dungeon_ticket_dice";
    public const string KEY_VANTOR_PASS_REPEAT = "vantor_pass_repeat";
    public const string KEY_COLLECTION = "collection";
    public const string KEY_LAB = "lab";
    public const string KEY_TIME_BOX = "time_box";
    public const string KEY_AGIT = "agit";
    public const string KEY_TREASUREGACHA = "treasuregacha";
    public const string KEY_TREASURELEVEL = "treasurelevel";
    public const string KEY_NOTICE_REWARD = "notice_reward";
    public const string KEY_MERGE_COUNT_REWARD = "merge_count_reward";

    /// <summary>
    /// Has to name each constant above. A key left out is skipped by Init and CheckAll, and Get
    /// answers None for it until someone calls Check or Set with it.
    /// </summary>
    public static IReadOnlyList<string> KEYS { get; } =
    [
        KEY_GEAR, KEY_SKILL, KEY_BUDDY, KEY_COSTUME, KEY_FAIRY, KEY_MEDITATION, KEY_DAILY_QUEST, KEY_BEST_WEAPON, KEY_BEST_BODY,
        KEY_BEST_HEAD, KEY_MAIL, KEY_GLORBRIN, KEY_DAILYPACKAGE_FREE, KEY_EVENTPACKAGE_FREE, KEY_VANTOR_PASS, KEY_NORMAL_PASS,
        KEY_NORMAL_ATTENDANCE, KEY_COMEBACK_ATTENDANCE, KEY_SPECIAL_ATTENDANCE, KEY_DUNGEON_TICKET_GOLD, KEY_DUNGEON_TICKET_PUDDING,
        KEY_DUNGEON_TICKET_DIA, KEY_DUNGEON_TICKET_DICE, KEY_VANTOR_PASS_REPEAT, KEY_COLLECTION, KEY_LAB, KEY_TIME_BOX, KEY_AGIT,
        KEY_TREASUREGACHA, KEY_TREASURELEVEL, KEY_NOTICE_REWARD, KEY_MERGE_COUNT_REWARD,
    ];
}

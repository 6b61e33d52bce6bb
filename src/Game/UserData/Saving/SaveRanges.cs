/*
 * Rejects a record whose numbers lie outside fixed limits by throwing a JsonException. Check
 * chooses the tests by the record's runtime type and passes single numbers, lists of numbers and
 * preset groups down to Within, where both limits count as allowed. The first bad value ends the
 * check. Nothing is corrected or clamped, and a record type without a case passes untested.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The saved numbers that serve as an index or as the length of a calculation, and how far they may go. A record beyond that is
/// damaged. The limits are far out and independent of the tables, so that no new balance can turn a sound save into a damaged one.
/// </summary>
internal static class SaveRanges
{
    public const int LastStage = 100_000;
    public const int LastLevel = 1_000_000;
    public const int LastDifficulty = 10_000;
    public const int LastFairyUpgrade = 10_000;
    private const int BossesOfALand = 3;

    /// <exception cref="JsonException">A value is out of its range.</exception>
    public static void Check(UserDataBase record)
    {
        switch (record)
        {
            case UserBasicData basic:
                Within(basic.Stage, 1, LastStage);
                Within(basic.HighestStage, 0, LastStage);
                Within(basic.Wave, GameDef.INFINITY_WAVE, int.MaxValue);
                // With three bosses the index may be 0, 1 or 2, and -1 is accepted as well; 3
                // throws.
                Within(basic.BossIndex, -1, BossesOfALand - 1);
                Within(basic.BasicUpgradeLevels.Values, 1, LastLevel);
                break;
            case UserSkillData skills:
                CheckItems(skills.Skills.Values);
                CheckPresets(skills.Preset, GameDef.SKILL_SLOT);
                // Only too few entries are an error here; a longer array passes.
                Within(skills.SlotNewStates.Length, GameDef.SKILL_SLOT, int.MaxValue);
                break;
            case UserBuddyData buddies:
                CheckItems(buddies.Buddies.Values);
                CheckPresets(buddies.Preset, GameDef.BUDDY_SLOT);
                break;
            case UserGearData gear:
                CheckItems(gear.Gears.Values);
                break;
            case UserCostumeData costumes:
                Within(costumes.Costumes.Values.Select(costume => costume.LimitBreakLevel), 1, LastLevel);
                break;
            case UserFairyData fairies:
                Within(fairies.UpgradeLevels.Values, UserFairyData.Locked, LastFairyUpgrade);
                break;
            case UserDungeonData dungeons:
                Within(dungeons.Dungeons.Values.Select(dungeon => dungeon.Difficulty), 1, LastDifficulty);
                Within(dungeons.Dungeons.Values.Select(dungeon => dungeon.LastDifficulty), 1, LastDifficulty);
                break;
            case UserExpeditionData expedition:
                Within(expedition.StandardStage, 0, LastStage);
                Within(expedition.PlayerCurrentArea, 0, UserExpeditionData.MAX_AREA);
                break;
        }
    }

    /// <summary>
    /// Level 0 is accepted for these items, while costumes and basic upgrades must start at 1.
    /// </summary>
    private static void CheckItems(IEnumerable<UserItemPart> items) => Within(items.Select(item => item.Level), 0, LastLevel);

    private static void CheckPresets(UserPresetGroup group, int slotCount)
    {
        // More presets than PRESET_COUNT are tolerated, but Current must still point into the
        // first PRESET_COUNT of them, and each preset, extra ones included, needs exactly
        // slotCount slots.
        Within(group.Presets.Count, GameDef.PRESET_COUNT, int.MaxValue);
        Within(group.Current, 0, GameDef.PRESET_COUNT - 1);
        Within(group.Presets.Select(slots => slots.Length), slotCount, slotCount);
    }

    /// <summary>
    /// The name is passed on by hand; otherwise the inner call would capture its own argument and
    /// the message would just say "value". An empty sequence passes.
    /// </summary>
    private static void Within(IEnumerable<int> values, int least, int most, [CallerArgumentExpression(nameof(values))] string name = "")
    {
        foreach (int value in values)
            Within(value, least, most, name);
    }

    private static void Within(int value, int least, int most, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        if (value < least || value > most)
            throw new JsonException($"{name} is {value}.");
    }
}

/*
 * Finds the pictures for grades, statuses, skill elements, fairy slots, currencies and the current
 * weapon. The static tables are each given their keys and a function that turns a key into a
 * sprite name, while single lookups go through the GetSprite overloads to Sprites.Find, in the
 * "Main" atlas unless another is named. Lookups can give null, so callers must cope with no
 * picture.
 */
namespace Quorvan;

// Frames and icons. The name "_" gives the placeholder, an unknown name no picture.
public sealed partial class GameDef
{
    /// <summary>Square, for items.</summary>
    public static SpriteMap<eGrade> Frames { get; } = ByGrade("image_itemslot_square_grade");

    public static SpriteMap<eGrade> SkillFrames { get; } = ByGrade("image_itemslot_hexagon_grade");
    public static SpriteMap<eGrade> BuddyFrames { get; } = ByGrade("image_itemslot_circle_grade");

    /// <summary>The question marks of what is not owned yet.</summary>
    public static SpriteMap<eGrade> UnknownIcons { get; } = ByGrade("question_item_grade_");

    public static SpriteMap<eStatus> StatusIcons { get; } = new(Enum.GetValues<eStatus>(), StatusIconName);

    /// <summary>
    /// Leaves out the elements with the lowest and the highest value, so a new last member of the
    /// enum changes which one has no icon. Lowercasing is invariant, so the names do not depend on
    /// the player's language.
    /// </summary>
    public static SpriteMap<eSkillElement> SkillElementIcons { get; } =
        new(Enum.GetValues<eSkillElement>()[1..^1], element => $"icon_attribute_{element}".ToLowerInvariant());

    /// <summary>By the index of the slot.</summary>
    public static SpriteMap<int> FairyStatusIcons { get; } =
        new([0, 1, 2], slot => "icon_fairy_status_" + slot switch { 0 => "attack", 1 => "hp", _ => "critical" });

    public static Sprite DummySprite => Sprites.Placeholder;
    public static Sprite? DiaFrame => Frames[eGrade.Epic];
    public static Sprite? CommonFrame => GetSprite("image_itemslot_square_currency");

    public static Sprite? GetSprite(string atlasName, string spriteName) => Sprites.Find(atlasName, spriteName);

    public static Sprite? GetSprite(string spriteName) => GetSprite("Main", spriteName);

    public static Sprite? GetShopSprite(string spriteName) => GetSprite("Shop", spriteName);

    /// <summary>
    /// Without a weapon number above 0 this is the picture numbered 000. A number that has no gear
    /// row gives null, not that picture.
    /// </summary>
    public static Sprite? GetCurrentWeaponSprite() => UserContainer.Gear.CurrentWeapon is > 0 and var weapon
        ? DataTable.I.GetGearData(weapon)?.GetIcon()
        : GetSprite("IconGear", "image_equip_weapon_000");

    public static Sprite? GetFrame(eCurrency currency) => currency == eCurrency.Dia ? DiaFrame : CommonFrame;

    /// <summary>
    /// Leaves out the highest grade. Names end in the grade's number, as in "question_item_grade_3"
    /// for value 3, so renumbering the enum changes which pictures are asked for.
    /// </summary>
    private static SpriteMap<eGrade> ByGrade(string prefix) => new(Enum.GetValues<eGrade>()[..^1], grade => prefix + (int)grade);

    /// <summary>
    /// The names follow no rule that could be derived from the enum: AccuracyHit is "target". A
    /// status not listed here has a null name.
    /// </summary>
    private static string? StatusIconName(eStatus status) => status switch
    {
        eStatus.Attack => "icon_status_attack",
        eStatus.CriticalRate => "icon_status_fatalchance",
        eStatus.CriticalDamageRate => "icon_status_fataldamage",
        eStatus.AccuracyHit => "icon_status_target",
        eStatus.Health => "icon_status_hp",
        eStatus.HealthRecovery => "icon_status_hprecover",
        eStatus.AttackSpeed => "icon_status_attackspeed",
        eStatus.DoubleShotRate => "icon_status_doublechance",
        eStatus.DoubleShotDamageRate => "icon_status_doubledamage",
        eStatus.TripleShotRate => "icon_status_triplechance",
        eStatus.TripleShotDamageRate => "icon_status_tripledamage",
        eStatus.QuadrupleShotRate => "icon_status_quadruplechance",
        eStatus.QuadrupleShotDamageRate => "icon_status_quadrupledamage",
        _ => null,
    };
}

namespace Quorvan;

/// <summary>
/// What all of the game's presentation shares: constants, frames and icons, and the making and giving back of everything
/// that appears on the battlefield. This file holds the constants and the roots of the field.
/// </summary>
public sealed partial class GameDef : Singleton<GameDef>
{
    /// <summary>The duration of a buff or status effect that never runs out.</summary>
    public const float INTINITY = -100;

    /// <summary>The saved wave number while the current stage repeats without advancing.</summary>
    public const int INFINITY_WAVE = -1;

    public const int MAIL_BOX_SIZE = 100;
    public const int PRESET_COUNT = 5;
    public const int SKILL_SLOT = 6;
    public const int BUDDY_SLOT = 5;

    private Node? skillRoot, projectileRoot, mapRoot;

    public static IReadOnlyList<string> FaceNames { get; } =
        ["face_normal_2", "face_angry_1", "face_happy_1", "face_happy_2", "face_boring_1", "face_special_2"];

    public static IReadOnlyList<string> DamageFaceNames { get; } = ["face_sad_1", "face_sad_2", "face_sad_3"];

    /// <summary>The cells of the currency bar.</summary>
    public static IReadOnlyList<eCurrency> CurrencyOrders { get; } =
    [
        eCurrency.Dia, eCurrency.Gold, eCurrency.Dice, eCurrency.FairyDew, eCurrency.FairyJewel, eCurrency.BluePudding,
        eCurrency.VantorPudding, eCurrency.SuperFenwix, eCurrency.RainbowStone,
    ];

    public static IReadOnlyList<eGear> GearSlots { get; } = [eGear.Weapon, eGear.Body, eGear.Head];

    public static IReadOnlyList<eStatus> BuddyStatuses { get; } =
        [eStatus.BuddyAttackRate, eStatus.BuddyAttackSpeed, eStatus.BuddyCriticalRate, eStatus.BuddyCriticalDamageRate];

    /// <summary>What the fairy in each slot raises.</summary>
    public static IReadOnlyList<eStatus> FairySlots { get; } = [eStatus.AttackRate, eStatus.HealthRate, eStatus.CriticalDamageRate];

    /// <summary>The parent of skill objects and effects. Like the other two, null outside the game scene.</summary>
    public static Node? SkillRoot => I.skillRoot.IfAlive();

    /// <summary>The parent of the projectiles of basic attacks.</summary>
    public static Node? ProjectileRoot => I.projectileRoot.IfAlive();

    public static Node? MapRoot => I.mapRoot.IfAlive();

    /// <summary>At every start of the game scene: finds the roots, and reads the settings before the first fight needs them.</summary>
    public static IEnumerator<Wait> CoLoad()
    {
        Init();
        _ = (GlobalGraphics.I, BattleGraphics.I, AttractSettings.I);
        yield break;
    }

    public static void Init()
    {
        I.skillRoot = Scenes.Find("SkillRoot");
        I.projectileRoot = Scenes.Find("ProjectileRoot");
        I.mapRoot = Scenes.Find("MapRoot");
    }

    /// <summary>When the game scene is left.</summary>
    public static void Clear()
    {
        ReleaseWave();
        I.skillRoot = I.projectileRoot = I.mapRoot = null;
    }
}

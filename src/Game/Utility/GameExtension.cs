namespace Quorvan;

/// <summary>What the game's kinds and grades mean on screen.</summary>
public static class GameExtension
{
    public static void SetGrayscale(this Image image, bool isOn) => image.Look = isOn ? ImageLook.Grey : ImageLook.Normal;

    /// <summary>Only its look: a grey button still answers.</summary>
    public static void SetGrayscale(this Control button, bool isOn) => button.Node.Get<ButtonFace>()!.SetGrey(isOn);

    public static void MixDarkGray(this Image image, bool isOn) => image.Look = isOn ? ImageLook.Dark : ImageLook.Normal;

    /// <summary>The status that a rate raises, whose name it goes by; any other status is itself.</summary>
    public static eStatus ToStatus(this eStatus status) => status switch
    {
        eStatus.AttackRate => eStatus.Attack,
        eStatus.HealthRate => eStatus.Health,
        eStatus.HealthRecoveryRate => eStatus.HealthRecovery,
        eStatus.AttackSpeedRate => eStatus.AttackSpeed,
        eStatus.BuddyAttackSpeedRate => eStatus.BuddyAttackSpeed,
        eStatus.BuddyNormalMonsterDamageRate => eStatus.NormalMonsterDamageRate,
        eStatus.BuddyBossMonsterDamageRate => eStatus.BossMonsterDamageRate,
        _ => status,
    };

    /// <summary>What stands before the status's value: "x" for those that multiply, else "+".</summary>
    public static string ToSign(this eStatus status) => status is eStatus.SkillDamageRate or eStatus.BuddyAttackRate ? "x" : "+";

    /// <summary>The ticket that summons from a category.</summary>
    public static eCurrency ToCurrency(this eCategory category)
    {
        var ticket = category switch
        {
            eCategory.Gear => eCurrency.GachaGear,
            eCategory.Skill => eCurrency.GachaSkill,
            eCategory.Buddy => eCurrency.GachaBuddy,
            eCategory.Treasure => eCurrency.RainbowStone,
            _ => eCurrency.Dia,
        };

        if (ticket == eCurrency.Dia)
            FenwixLog.LogWarning($"{category} : 등록된 소환권이 없습니다.");
        return ticket;
    }

    /// <summary>The currency of the same name, if there is one.</summary>
    public static eCurrency ToCurrency(this eReward reward) =>
        Enum.TryParse(Enum.GetName(reward), out eCurrency same) ? same : eCurrency.None;

    /// <summary>The dungeons with keys, sweeps and the automatic retry.</summary>
    public static bool IsStandardDungeon(this eBattleContent content) =>
        content is eBattleContent.DiaWanted or eBattleContent.GoldCave or eBattleContent.PuddingRush or eBattleContent.DiceRage;

    public static string GetColorString(this eGrade grade) => ColorsOf(grade).Item;

    public static string GetBuddyTraitColorString(int traitGrade) => ColorsOf((eGrade)traitGrade).Trait;

    private static (string Item, string Trait) ColorsOf(eGrade grade) => grade switch
    {
        eGrade.Uncommon => ("#6ddcacff", "#3e8d76ff"),
        eGrade.Rare => ("#49c4fcff", "#277294ff"),
        eGrade.Epic => ("#b057fbff", "#65219fff"),
        eGrade.Legendary => ("#ffd149ff", "#e2973fff"),
        eGrade.Mythical => ("#f84d51ff", "#b33335ff"),
        eGrade.Immortal => ("#ff0000ff", "#ff0000ff"),
        eGrade.Transcendent => ("#0000ffff", "#0000ffff"),
        _ => ("#ffffffff", "#39a3a3ff"),
    };
}

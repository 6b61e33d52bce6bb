namespace Quorvan;

public enum eEnvironmentType { Dev, Live, Max }

/// <summary>The few flags and measures that every part of the game reads.</summary>
public static class Global
{
    public const string PREF_KEY_AFTER_SIGN_OUT = "after_sign_out";

    /// <summary>Half the width of the battlefield, in world units.</summary>
    public const float HalfWidth = 5.4f;

    /// <summary>Width by height of the picture that everything is laid out for.</summary>
    public const float MaximumRatio = 9f / 16;

    // The desktop program follows the rules of the Android build.
    public static bool IsAndroid => !IsIos;
    public static bool IsIos { get => I.IsIos; set => I.IsIos = value; }
    public static string PlatformName => IsAndroid ? "Android" : IsIos ? "iOS" : "NotMobile";

    /// <summary>Switches on what is meant for the developer's own desk: hot keys, extra log lines.</summary>
    public static bool IsEditor { get => I.IsEditor; set => I.IsEditor = value; }

    public static eEnvironmentType EnvironmentType { get => I.EnvironmentType; set => I.EnvironmentType = value; }

    /// <summary>Such as "v1.0.3 Live".</summary>
    public static string VersionLine => $"v{Device.Version} {EnvironmentType}";

    /// <summary>Cheat panels and developer buttons exist only while this holds.</summary>
    public static bool IsAllowDevMode { get => I.IsAllowDevMode; set => I.IsAllowDevMode = value; }

    /// <summary>Developer mode as a start-up has read it. A scene that is started alone, as in tests, does without the overlay.</summary>
    public static bool HasDevOverlay => I.IsEnvironmentRead && IsAllowDevMode;

    /// <summary>The skill test scene runs: fighters attack without the battle's usual conditions.</summary>
    public static bool IsSkillDev { get => I.IsSkillDev; set => I.IsSkillDev = value; }

    public static bool IsBuddyTraitDev { get => I.IsBuddyTraitDev; set => I.IsBuddyTraitDev = value; }
    public static bool IsShowCharacterInfoDev { get => I.IsShowCharacterInfoDev; set => I.IsShowCharacterInfoDev = value; }
    public static bool IsShowSkillDamageDev { get => I.IsShowSkillDamageDev; set => I.IsShowSkillDamageDev = value; }
    public static bool IsAccountSelectedByTool { get => I.IsAccountSelectedByTool; set => I.IsAccountSelectedByTool = value; }

    private static Flags I => Stage.Service<Flags>();

    /// <summary>Makes this run a developer's, whatever the resource says.</summary>
    public static void ForceDev()
    {
        I.IsDevForced = true;
        ReadEnvironment();
    }

    /// <summary>The title's first step. Anything but exactly "Live" in the resource, or no resource, is a developer's build.</summary>
    public static void ReadEnvironment()
    {
        bool isLive = !I.IsDevForced && Resource.Find("Environment")?.Text == nameof(eEnvironmentType.Live);
        EnvironmentType = isLive ? eEnvironmentType.Live : eEnvironmentType.Dev;
        IsAllowDevMode = !isLive;
        I.IsEnvironmentRead = true;
    }

    private sealed class Flags
    {
        public eEnvironmentType EnvironmentType;
        public bool IsAllowDevMode = true;
        public bool IsDevForced, IsEditor, IsIos;
        public bool IsEnvironmentRead;
        public bool IsSkillDev, IsBuddyTraitDev, IsShowCharacterInfoDev, IsShowSkillDamageDev, IsAccountSelectedByTool;
    }
}

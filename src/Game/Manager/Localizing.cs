namespace Quorvan;

/// <summary>Texts in the player's language for code that puts words together, and the keys of the game's recurring vocabulary.</summary>
public static class Localizing
{
    private const string LanguageKey = "language";

    /// <summary>The language that the player has chosen, else the system's, else English.</summary>
    public static string Preferred =>
        new[] { Preferences.GetString(LanguageKey), Device.Current.Language, Localization.Locales[0] }.First(Localization.Locales.Contains);

    /// <summary>Switches the language, for later starts too.</summary>
    public static void Choose(string locale)
    {
        Localization.Locale = locale;
        Preferences.SetString(LanguageKey, locale);
        Preferences.Flush();
    }

    /// <summary>Reads the table ahead of the first screen. A look-up never has to wait for it, nor for a change of language.</summary>
    public static IEnumerator<Wait> CoInit()
    {
        Localization.GetTable();
        yield break;
    }

    /// <summary>The entry as it was written. A missing one is logged and shows as its key.</summary>
    public static string Get(string key)
    {
        if (Localization.GetTable().Entries.TryGetValue(key, out string? text))
            return text;

        CDebug.LogError($"[Localizing] 로컬라이즈 키 값이 없습니다. {key}");
        return key;
    }

    /// <summary>A line such as "Attack +12%", the value in the colour if one is given.</summary>
    public static string Get(eStatus status, long value, string? color = null)
    {
        string name = status == eStatus.None ? "" : Get(GetKey(status));
        string amount = status.ToSign() + value.ToPercent0Text();
        return string.IsNullOrEmpty(color) ? $"{name} {amount}" : $"{name} <color={color}>{amount}</color>";
    }

    /// <param name="isStatus">A rate goes by the name of the status that it raises.</param>
    public static string GetKey(eStatus status, bool isStatus = true) => $"status_{(isStatus ? status.ToStatus() : status)}";

    public static string GetKey(eCategory category) => $"category_{category}";

    public static string GetKey(eFairyUpgrade upgrade) => $"fairy_upgrade_{upgrade}";

    /// <param name="isName">Else the key of its description.</param>
    public static string GetKey(eBattleContent content, bool isName = true) => isName ? $"dungeon_{content}" : $"dungeon_desc_{content}";

    /// <summary>"+12%", "x150%", or hours for the idle reward.</summary>
    public static string GetValue(eStatus status, long value) =>
        status.ToSign() + (status == eStatus.IdleRewardTime ? value + Get("hour") : value.ToPercent0Text());

    /// <param name="digits">With 2 the value is rounded to two decimals; else it shows all that it has.</param>
    public static string GetValue(eStatus status, double value, int digits) => status.ToSign() +
        (status == eStatus.IdleRewardTime ? $"{value:G15}{Get("hour")}" : digits == 2 ? value.ToPercent2Text() : value.ToPercent0Text());
}

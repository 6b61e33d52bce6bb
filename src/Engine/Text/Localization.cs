namespace Quorvan.Engine;

/// <summary>The selected locale and its text tables. A table is read at its first use, so a look-up never has to wait.</summary>
public sealed class Localization
{
    public const string MainTable = "Localization", GlobalTable = "Global";

    private readonly Dictionary<(string Table, string Locale), TextTable> tables = [];
    private string locale = Locales[0];
    private Action? changed;

    /// <summary>Raised when all texts on nodes already follow the new locale.</summary>
    public static event Action Changed { add => I.changed += value; remove => I.changed -= value; }

    public static IReadOnlyList<string> Locales { get; } = ["en", "ko"];

    public static string Locale
    {
        get => I.locale;
        set
        {
            if (!Locales.Contains(value))
                throw new ArgumentException($"There is no locale '{value}'.");
            if (I.locale == value)
                return;

            I.locale = value;
            Scenes.Root.GetAllBelow<Text>().ForEach(static text => text.Refresh());
            foreach (var listener in Delegate.EnumerateInvocationList(I.changed))
                Log.Guard(listener);
        }
    }

    private static Localization I => Stage.Service<Localization>();

    /// <param name="locale">The selected one unless named.</param>
    public static TextTable GetTable(string table = MainTable, string? locale = null)
    {
        var name = (table, locale ??= Locale);
        return I.tables.GetValueOrDefault(name) ?? (I.tables[name] = AssetLibrary.Current.Get<TextTable>(TextTable.KeyOf(table, locale)));
    }

    /// <summary>Puts a table in the place of a shipped one for this stage alone: for tests.</summary>
    public static void UseTable(string table, string locale, params (string Key, string Text)[] entries) =>
        I.tables[(table, locale)] = TextTable.Read(table, TextTable.Write(entries));

    public static bool Has(string key, string table = MainTable) => GetTable(table).Entries.ContainsKey(key);

    /// <summary>The entry untouched, braces and all. A missing one is logged and shows as its key.</summary>
    public static string Raw(string key, string table = MainTable, string? locale = null)
    {
        if (GetTable(table, locale).Entries.TryGetValue(key, out string? text))
            return text;

        Log.Error($"There is no text '{key}' in the table {table}.");
        return key;
    }

    /// <summary>The entry with its variables filled in. One that cannot be formatted is logged and shows as it was written.</summary>
    public static string Format(string key, IReadOnlyDictionary<string, object>? variables = null, string table = MainTable)
    {
        string template = Raw(key, table);
        if (!TextTemplates.NeedsFormatting(template))
            return template;
        if (Stage.Service<TextTemplates>().TryFormat(template, variables, out string result))
            return result;

        Log.Warning($"The text '{key}' cannot be formatted: {result}");
        return template;
    }
}

/*
 * Reads the localized texts from JSON and either ships them or checks them. Both Make and Check
 * start with ReadAll, which merges the files, reports entries that lack a locale or repeat a key,
 * and leaves those out. Because of that, the code after it may look up each locale without a
 * check. Faults then compares the variables of an entry's languages and tries out the texts with
 * sample values.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>Merges the files of content/texts into one asset for each table and locale, and proves that every entry can be shown.</summary>
public sealed partial class TextMaker : IAssetMaker, IAssetCheck
{
    public void Make(Workbench bench)
    {
        var entries = ReadAll(bench);
        foreach (string table in (string[])[Localization.MainTable, Localization.GlobalTable])
        {
            foreach (string locale in Localization.Locales)
            {
                var texts = entries.Where(entry => entry.Table == table).Select(entry => (entry.Key, entry.Texts[locale]));
                bench.Ship(TextTable.Kind, TextTable.KeyOf(table, locale), TextTable.Write(texts));
            }
        }
    }

    public void Check(Workbench bench)
    {
        var templates = new TextTemplates();
        foreach (var entry in ReadAll(bench))
        {
            foreach (string fault in Faults(entry, templates))
                entry.Report(bench, fault);
        }
    }

    private static IEnumerable<string> Faults(Entry entry, TextTemplates templates)
    {
        // Names are sorted before they are compared, so languages may use them in another order:
        // "{a} of {b}" and "{b}: {a}" both give "a b".
        if (entry.Texts.Values.Select(text => string.Join(' ', Samples(text).Keys.Order())).Distinct().Count() > 1)
            yield return "has different variables in its languages";

        foreach (var (locale, text) in entry.Texts)
        {
            if (TextTemplates.NeedsFormatting(text) && !templates.TryFormat(text, Samples(text), out string problem))
                yield return $"cannot be formatted in {locale}: {problem}";
            foreach (char sign in text.Where(sign => sign != '\n' && Fonts.FaceFor(sign, FontFace.Main) is null))
                yield return $"has the sign '{sign}', which no font has";
        }
    }

    /// <summary>A value of the right kind for each variable of a text.</summary>
    private static Dictionary<string, object> Samples(string text) => Variable().Matches(text)
        .DistinctBy(match => match.Groups[1].Value)
        .ToDictionary(match => match.Groups[1].Value, match => match.Groups[2].Success ? TimeSpan.FromHours(1) : (object)1);

    private static List<Entry> ReadAll(Workbench bench)
    {
        // The table is part of the key, so the same key may stand in both tables. Within one table
        // the first entry read is kept.
        Dictionary<(string, string), Entry> entries = [];
        foreach (var entry in bench.ContentFiles("texts", "*.json").SelectMany(file => Read(bench, file)))
        {
            if (!entry.Texts.Keys.Order().SequenceEqual(Localization.Locales.Order()) || entry.Texts.ContainsValue(null!))
                entry.Report(bench, $"needs exactly {string.Join(" and ", Localization.Locales)}");
            else if (!entries.TryAdd((entry.Table, entry.Key), entry))
                entry.Report(bench, $"is already in {entries[(entry.Table, entry.Key)].Origin.File}");
        }

        return [.. entries.Values];
    }

    private static List<Entry> Read(Workbench bench, string file)
    {
        bool isGlobal = file.StartsWith("content/texts/global/", StringComparison.Ordinal);
        string table = isGlobal ? Localization.GlobalTable : Localization.MainTable;
        // The reader counts in bytes, so LineAt needs these same bytes, not the string, to turn a
        // position into a line.
        byte[] bytes = System.Text.Encoding.UTF8.GetBytes(bench.ReadText(file));
        var reader = new Utf8JsonReader(bytes, new JsonReaderOptions { AllowTrailingCommas = true });
        List<Entry> entries = [];
        try
        {
            // The first Read steps onto the opening brace. Deserialize takes the reader from a
            // name to the end of its value, so the next Read finds the next name or the closing
            // brace, which ends the loop.
            for (reader.Read(); reader.Read() && reader.TokenType == JsonTokenType.PropertyName;)
            {
                var origin = new Origin(file, LineAt(bytes, reader.TokenStartIndex));
                string key = reader.GetString()!;
                // A value of null becomes an entry without texts, which ReadAll then reports for
                // its missing locales.
                entries.Add(new Entry(table, key, origin, JsonSerializer.Deserialize<Dictionary<string, string>>(ref reader) ?? []));
            }
        }
        catch (JsonException mistake)
        {
            bench.Report(file, LineAt(bytes, reader.BytesConsumed), mistake.Message);
        }

        return entries;
    }

    private static int LineAt(byte[] bytes, long position) => bytes.AsSpan(0, (int)position).Count((byte)'\n') + 1;

    /// <summary>
    /// Group 2 tells a time span from other variables: {left:timespan()} gets an hour as its
    /// sample, {count} gets 1. A brace after a backslash starts no variable.
    /// </summary>
    [GeneratedRegex(@"(?<!\\)\{(\w+)(:timespan\(\))?")]
    private static partial Regex Variable();

    private sealed record Entry(string Table, string Key, Origin Origin, Dictionary<string, string> Texts)
    {
        public void Report(Workbench bench, string fault) => bench.Report(Origin.File, Origin.Line, $"'{Key}' {fault}");
    }
}

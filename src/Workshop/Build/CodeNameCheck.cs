using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>Every sound, text and layout that the game's code names by a literal must be shipped.</summary>
public sealed partial class CodeNameCheck : IAssetCheck
{
    private const string TextKey = @"[a-z]+[_0-9]\w*";

    [GeneratedRegex("""(?<=")(sfx|bgm)_\w+(?=")""")]
    private static partial Regex SoundName { get; }

    /// <summary>A key with a prefix that only texts have, or one that is handed to what shows texts, also as a branch of a choice.</summary>
    [GeneratedRegex($"""(?<=(?<!\$)")(toast|popup|common)[_\d]\w+(?=")"""
        + $"""|(?<=(Localizing\.Get\(|ShowKey\(|Popup\.I\.Show\w*\(|\.Key = )([^;,"\n]*\? ("\w+" : )?)?"){TextKey}(?=")""")]
    private static partial Regex TextName { get; }

    [GeneratedRegex("""(?<=(ShowPopup|Assets\.Instantiate|UI\.Create)(<\w+>)?\(")\w+(?=")""")]
    private static partial Regex LayoutName { get; }

    public void Check(Workbench bench)
    {
        foreach (string path in Directory.EnumerateFiles(Path.Combine(bench.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories))
        {
            foreach (var (line, fault) in Faults(File.ReadAllText(path)))
                bench.Report(Path.GetRelativePath(bench.Root, path), line, fault);
        }
    }

    public static IEnumerable<(int Line, string Fault)> Faults(string code) =>
    [
        .. Missing(code, SoundName, "sound", name => AssetLibrary.Current.Has(Sound.Kind, name)),
        .. Missing(code, TextName, "text", name => Localization.Has(name) || Localization.Has(name, Localization.GlobalTable)),
        .. Missing(code, LayoutName, "layout", name => AssetLibrary.Current.Has(Template.Kind, name)),
    ];

    private static IEnumerable<(int, string)> Missing(string code, Regex names, string kind, Func<string, bool> exists) =>
        from name in names.Matches(code)
        where !exists(name.Value)
        select (code.AsSpan(0, name.Index).Count('\n') + 1, $"there is no {kind} '{name.Value}'");
}

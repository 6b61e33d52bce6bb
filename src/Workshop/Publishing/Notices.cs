using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quorvan.Workshop;

/// <summary>The notices of the fonts, the libraries and the runtime, read from the packages that they came in.</summary>
public static partial class Notices
{
    private static readonly string Rule = new('=', 100);

    /// <param name="packageFiles">The files that the program has taken from packages.</param>
    public static string Of(string root, IEnumerable<string> packageFiles)
    {
        var fonts = Directory.GetDirectories(Path.Combine(root, "node_modules", "@expo-google-fonts")).Order().Select(OfFont);
        var packages = packageFiles.Select(file => Path.GetDirectoryName(file)!).Distinct().Select(FindManifest).Distinct().Order();
        string known = Path.Combine(root, "src", "Workshop", "Publishing", "Licences");
        return "Quorvan contains the following work of others.\n"
            + string.Concat(fonts.Concat(packages.Select(manifest => OfPackage(manifest, known))));
    }

    private static string OfFont(string folder) =>
        Section($"The font {Path.GetFileName(folder)}", [File.ReadAllText(Path.Combine(folder, "LICENSE_FONT"))]);

    /// <summary>What the manifest says about the package's rights, then every licence text that the package carries.</summary>
    /// <param name="known">Where the texts lie of licences that a package only names, and of packages that name none.</param>
    private static string OfPackage(string manifest, string known)
    {
        var fields = XDocument.Load(manifest).Descendants().ToLookup(field => field.Name.LocalName);
        string? Field(string name) => fields[name].FirstOrDefault()?.Value;

        bool isNamedLicence = fields["license"].Any(licence => licence.Attribute("type")?.Value == "expression");
        string?[] facts =
        [
            Field("copyright") ?? $"By {Field("authors")}",
            Field("projectUrl"),
            isNamedLicence ? $"Licence: {Field("license")}, {Field("licenseUrl")}" : null,
        ];
        string[] carried = [.. Directory.GetFiles(Path.GetDirectoryName(manifest)!).Order()
            .Where(file => LicenceFile().IsMatch(Path.GetFileName(file)))];
        string[] licences = carried is [] ? [Path.Combine(known, (isNamedLicence ? Field("license") : Field("id")) + ".txt")] : carried;
        var texts = licences.Select(static file => "\n" + File.ReadAllText(file));
        return Section($"{Field("id")} {Field("version")}", facts.OfType<string>().Concat(texts));
    }

    private static string FindManifest(string folder) => Directory.GetFiles(folder, "*.nuspec").FirstOrDefault()
        ?? FindManifest(Path.GetDirectoryName(folder) ?? throw new FileNotFoundException("A published file lies in no package."));

    private static string Section(string title, IEnumerable<string> lines) =>
        $"\n{Rule}\n{title}\n{Rule}\n{string.Join('\n', lines).ReplaceLineEndings("\n").TrimEnd()}\n";

    [GeneratedRegex("^(licen[cs]e|copying|third-party-notices)", RegexOptions.IgnoreCase)]
    private static partial Regex LicenceFile();
}

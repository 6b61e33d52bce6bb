/*
 * Copies two fonts and their licences from the installed npm packages into the shipped assets, and
 * reports a font that is not installed.
 */
namespace Quorvan.Workshop;

/// <summary>Ships the fonts, each with the licence that must travel with it.</summary>
public sealed class FontMaker : IAssetMaker
{
    public void Make(Workbench bench)
    {
        Ship(bench, FontFace.Main, "jua", "Jua");
        Ship(bench, FontFace.Title, "bagel-fat-one", "BagelFatOne");
    }

    private static void Ship(Workbench bench, FontFace face, string package, string family)
    {
        string folder = Path.Combine(bench.Root, "node_modules", "@expo-google-fonts", package);
        string font = Path.Combine(folder, "400Regular", $"{family}_400Regular.ttf");
        // Nothing of this font is shipped then, not even its licence, but Make still goes on to
        // the next one.
        if (!File.Exists(font))
        {
            bench.Report("package.json", 1, $"the font {family} is missing; run 'npm ci'");
            return;
        }

        bench.Ship(Font.Kind, face.ToString(), File.ReadAllBytes(font));
        bench.Ship("licence", $"{family}.txt", File.ReadAllBytes(Path.Combine(folder, "LICENSE_FONT")));
    }
}

/*
 * Writes a small JSON text file into a temporary folder for each case, runs the TextMaker check
 * over it and compares the problems collected on the Workbench.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

public sealed class TextCheckTests : IDisposable
{
    private readonly TemporaryFolder root = new();

    public void Dispose() => root.Dispose();

    /// <summary>
    /// Raw strings keep backslashes as typed, so JSON decoding turns \\{ into \{ before the text is
    /// checked.
    /// </summary>
    [Theory]
    [InlineData("""  "left": { "en": "{t:timespan()} \\{left\\}", "ko": "{t:timespan()} 남음 ×" }""", null)]
    [InlineData("""  "half": { "en": "Lamp" }""", "needs exactly en and ko")]
    [InlineData("""  "lamp": { "en": "Lamp", "ko": "등" }""", "is already in")]
    [InlineData("""  "typo": { "en": "{count}", "ko": "{cuont}" }""", "different variables")]
    [InlineData("""  "open": { "en": "Lamp", "ko": "등 {" }""", "cannot be formatted in ko")]
    [InlineData("""  "sign": { "en": "⌘", "ko": "등" }""", "no font has")]
    [InlineData("""  "flat": "Lamp" """, "could not be converted")]
    public void A_wrong_entry_is_reported_with_its_line(string line, string? problem)
    {
        string folder = Directory.CreateDirectory(root.File("content/texts")).FullName;
        File.WriteAllLines(Path.Combine(folder, "a.json"), ["{", """  "lamp": { "en": "Lamp", "ko": "등불" },""", line, "}"]);
        var bench = new Workbench(root.Path, root.Path);
        new TextMaker().Check(bench);

        Assert.Equal(problem is null ? [] : [3], bench.Problems.Select(found => found.Line));
        // With a null problem the list is already proven empty, so this lambda never runs.
        Assert.All(bench.Problems, found => Assert.Contains(problem!, found.Message));
    }
}

/*
 * Builds sounds from small JSON sources in a temporary folder and checks the score that comes out
 * or the mistakes that are reported. Make writes the three sources, spoiled if a test asks for it,
 * and runs SoundMaker on them. The resulting Workbench holds the problems and the output folder.
 * One test runs CodeNameCheck on a piece of code instead.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

public sealed class SoundMakerTests : IDisposable
{
    private const string Instruments = """{"bell": {"kind": "struck", "gain": 0.3, "attack": 0.001, "partials": [[1, 1, 0.2]]}}""";

    private const string Effects = """
        {"sfx_ding": {"use": "a test", "class": "small", "parts": [
          {"wave": [1], "f": [[0, 440]], "env": [0.01, 0, 0.1]}]}}
        """;

    /// <summary>
    /// A bar has two beats of one second, and four steps fill it. Swing 0.75 puts the steps at 0,
    /// 0.75, 1 and 1.75.
    /// </summary>
    private const string Piece = """
        {"title": "Test", "bpm": 60, "meter": 2, "swing": 0.75,
         "tracks": {"tune": {"ins": "bell", "floor": "c3", "gate": 1}},
         "order": ["A", "B"],
         "sections": {
          "A": {"chords": "C | G7/B",
                "tune": "e4 - - f#4 | - R 1+2 ."},
          "B": {"like": "A", "tune": "F"}}}
        """;

    private readonly TemporaryFolder root = new();

    public void Dispose() => root.Dispose();

    [Fact]
    public void A_score_is_written_out_with_its_holds_its_swing_and_its_chords()
    {
        var bench = Make();
        var score = Sound.Read("bgm", File.ReadAllBytes(Path.Combine(bench.OutputFolder, Sound.Kind, "bgm"))).ReadScore();

        // Two sections of two bars, with two seconds to a bar.
        Assert.Equal(8, score.Seconds);
        Assert.Equal(
            [(0, 1.75f, 64), (1.75f, 1, 66), (2.75f, 0.25f, 59), (3, 0.75f, 50), (3, 0.75f, 53), (4, 2, 55), (6, 2, 50)],
            score.Notes.Select(note => (note.Start, note.Length, note.Key)));
    }

    [Theory]
    [InlineData("f#4", "h4", "bgm.json", 6, "'h4' is no note")]
    [InlineData("G7/B", "G13", "bgm.json", 5, "'G13' is no chord")]
    [InlineData("\"ins\": \"bell\"", "\"ins\": \"gong\"", "bgm.json", 2, "no instrument 'gong'")]
    [InlineData("\"F\"", "\"F | F | F\"", "bgm.json", 7, "3 bars")]
    [InlineData("\"like\": \"A\"", "\"like\": \"B\"", "bgm.json", 7, "no section 'B' before")]
    [InlineData("\"gate\"", "\"gait\"", "bgm.json", 2, "gait")]
    [InlineData("[0.01, 0, 0.1]", "[0.01]", "effects.json", 1, "'env'")]
    public void A_mistake_is_reported_where_it_stands(string right, string wrong, string file, int line, string message)
    {
        // The replacement is tried on all three sources, so the text to be spoiled should occur
        // just where the mistake is meant to be.
        var problem = Assert.Single(Make(text => text.Replace(right, wrong)).Problems);
        Assert.Equal((file, line), (Path.GetFileName(problem.File), problem.Line));
        Assert.Contains(message, problem.Message);
    }

    [Fact]
    public void Code_that_names_a_sound_which_does_not_exist_stops_the_build()
    {
        Put("src/Game/Cell.cs", "Play(\"sfx_ui_win\");\nPlay(\"sfx_ui_wim\");");
        var bench = new Workbench(root.Path, root.Path);
        new CodeNameCheck().Check(bench);
        var problem = Assert.Single(bench.Problems);
        Assert.Equal((2, "there is no sound 'sfx_ui_wim'"), (problem.Line, problem.Message));
    }

    private Workbench Make(Func<string, string>? spoil = null)
    {
        foreach (var (file, text) in new[] { ("instruments.json", Instruments), ("effects.json", Effects), ("scores/bgm.json", Piece) })
            Put($"content/sound/{file}", spoil?.Invoke(text) ?? text);

        var bench = new Workbench(root.Path, root.File("assets"));
        new SoundMaker().Make(bench);
        return bench;
    }

    private void Put(string file, string text)
    {
        var target = new FileInfo(root.File(file));
        target.Directory!.Create();
        File.WriteAllText(target.FullName, text);
    }
}

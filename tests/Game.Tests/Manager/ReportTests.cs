/*
 * Checks what reaches the event journal, a file with one JSON object per line, and how the service
 * settings are read. The constructor provides a journal in a temporary folder and sets the
 * environment to Live, since the Dev environment reports no videos. Tests then log events, offer
 * videos or raise errors and read the file back through Lines.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Tests;

public sealed class ReportTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly TestPlayer player = new();

    public ReportTests()
    {
        Stage.Provide(new EventJournal(folder.Path));
        Global.EnvironmentType = eEnvironmentType.Live;
    }

    private string Journal => folder.File("events.jsonl");
    /// <summary>
    /// Reads the file anew at each use and gives an empty array before the first write. A line cut
    /// in half would fail to parse, so reading also proves that the lines are whole.
    /// </summary>
    private JsonNode[] Lines => File.Exists(Journal) ? [.. File.ReadLines(Journal).Select(line => JsonNode.Parse(line)!)] : [];

    public void Dispose()
    {
        player.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void An_event_has_the_common_parameters_first_and_keeps_the_kinds_of_its_values()
    {
        UserContainer.Basic.HighestStage = 12;
        AnalyticsManager.I.LogEvent("Achieve", "Category", "등불", "Step", 3, "Share", 0.5f);

        var parameters = Assert.Single(Lines)["parameters"]!.AsObject();
        Assert.Equal(
            "UUID AttendanceCount PaidCount PaidCash HighestStage HighestFairyLevel AccountCreateDate Category Step Share",
            string.Join(' ', parameters.Select(parameter => parameter.Key)));
        // Seven common parameters fill places 0 to 6, so the caller's own start at 7. The casts
        // fail on a number that was stored as text.
        Assert.Equal((12, "등불", 3, 0.5), ((int)parameters[4]!, (string)parameters[7]!, (int)parameters[8]!, (double)parameters[9]!));
    }

    /// <summary>
    /// Parameters come as pairs of name and value. The rows break this with a name without a value,
    /// a bool and a null; the valid Step beside them is dropped as well.
    /// </summary>
    [Theory]
    [InlineData("Invalid Parameter<", "Step", 1, "Lonely")]
    [InlineData("Invalid Parameter : IsFree", "Step", 1, "IsFree", true)]
    [InlineData("Invalid Parameter : Name", "Name", null)]
    public void A_bad_parameter_drops_the_whole_event(string error, params object?[] parameters)
    {
        AnalyticsManager.I.LogEvent("Achieve", parameters);

        Assert.Contains(error, Assert.Single(player.Host.TakeErrors()).Message);
        Assert.Empty(Lines);
    }

    /// <summary>
    /// A reported video writes two lines, one per service. A player who bought the ads away is left
    /// out unless the offer asks for reportsSpared, and the Dev environment writes none.
    /// </summary>
    [Theory]
    [InlineData(eEnvironmentType.Live, false, false, "analytics attribution")]
    [InlineData(eEnvironmentType.Live, true, false, "")]
    [InlineData(eEnvironmentType.Live, true, true, "analytics attribution")]
    [InlineData(eEnvironmentType.Dev, false, false, "")]
    public void A_video_is_reported_from_the_live_game_unless_the_player_was_spared(
        eEnvironmentType environment, bool isSpared, bool reportsSpared, string services)
    {
        Global.EnvironmentType = environment;
        var videos = new TestVideos(player.Host);
        if (isSpared)
            UserContainer.Shop.ActiveItemEffect(eItemEffect.RemoveAds, 1);
        AdsPlayer.Offer("Fairy", () => { }, detail: "Summon", reportsSpared: reportsSpared);
        // A spared player gets the reward without a video, so there is nothing to finish.
        if (!isSpared)
            videos.Finish();

        Assert.Equal(services, string.Join(' ', Lines.Where(line => (string?)line["event"] == "WatchAds").Select(line => line["service"])));
    }

    [Fact]
    public void An_error_that_comes_every_frame_is_one_crash_report_with_the_players_id()
    {
        Tasks.Forget(AnalyticsManager.I.InitializeAsync());
        // The id has to be set before the first error, because that error writes the one report.
        AnalyticsManager.SetCrashUserId("7F3K");
        Log.Error("The wick is wet.");
        Log.Error("The wick is wet.");
        player.Host.TakeErrors();

        Assert.Equal("7F3K", (string?)Assert.Single(Lines)["parameters"]!["UserID"]);
    }

    [Fact]
    public void A_full_journal_keeps_its_newer_lines_whole()
    {
        // These lines add up to more than 1.2 million characters, enough to make the journal drop
        // old ones.
        for (int i = 1; i <= 400; i++)
            EventJournal.I.Write("test", $"{i}", [new("Filling", new string('x', 3000))]);

        Assert.InRange(new FileInfo(Journal).Length, EventJournal.MostBytes / 3, EventJournal.MostBytes);
        // The lines left must be the newest without a gap: if 100 remain, they are 301 to 400.
        Assert.Equal(Enumerable.Range(401 - Lines.Length, Lines.Length), Lines.Select(line => int.Parse((string)line["event"]!)));
    }

    [Theory]
    [InlineData("""{ "cloudFolder": "synced", /* by hand */ "videoKey": "k", }""", "synced")]
    [InlineData("""{ "cloudFolder": "C:\Users\mara\new" }""", @"C:\Users\mara\new")]
    [InlineData("""{ "cloudFolder": "C:\temp\new" }""", @"C:\temp\new")]
    [InlineData("""{ "cloudFolder": "C:\\Users\\mara" }""", @"C:\Users\mara")]
    [InlineData("""{ "cloudFolder": "C:\\Users\\\ud55c\uae00" }""", @"C:\Users\한글")]
    [InlineData("""{ "cloudFolder": "\\server\share\" }""", @"\\server\share\")]
    [InlineData("""{ "cloudFolder": 3 }""", null)]
    [InlineData("[", null)]
    [InlineData(null, null)]
    public void The_settings_file_names_a_folder_from_beside_the_save_and_a_bad_one_is_known_to_be_bad(string? text, string? cloud)
    {
        if (text is not null)
            File.WriteAllText(folder.File("services.json"), text);

        var settings = ServiceSettings.Read(folder.Path);

        Assert.Equal(cloud is null ? null : folder.File(cloud), settings.CloudFolder);
        // A missing file is no damage; one that is there but yields no folder is.
        Assert.Equal(text is not null && cloud is null, settings.IsDamaged);
    }
}

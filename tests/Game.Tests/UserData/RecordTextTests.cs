/*
 * Pins the JSON that RecordText writes for user records and what it accepts when reading them
 * back. The tests cover exact member names and number forms, tolerance for texts of other
 * versions, and JsonException as the common failure. xUnit makes a new instance for each test, so
 * each gets its own HeadlessHost and disposes it.
 */
using System.Text.Json;

namespace Quorvan.Tests;

public sealed class RecordTextTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_board_is_written_with_its_saved_members_and_nothing_else()
    {
        var board = new UserAttendancePart { AttendanceCount = 3, Rewards = { [1001] = (true, false) } };

        Assert.Equal(
            """{"IsActive":true,"AttendanceCount":3,"OptionalValue":0,"Rewards":{"1001":{"Item1":true,"Item2":false}}}""",
            RecordText.Write(board));
    }

    [Fact]
    public void Gold_is_a_string_currencies_have_names_and_only_local_times_have_an_offset()
    {
        // The quarter second shows that fractions survive. The pattern below leaves day, hour and
        // offset open, because they depend on the time zone of the machine.
        var moment = HeadlessHost.DefaultStart.AddSeconds(0.25);
        string text = RecordText.Write(new UserBasicData
        {
            Gold = -BigInteger.Pow(10, 20),
            Currencies = { [eCurrency.Dia] = 50 },
            LastLocalTime = moment,
        });

        Assert.Contains("\"Gold\":\"-100000000000000000000\",\"Currencies\":{\"Dia\":50}", text);
        Assert.Contains("\"ReviewState\":-1", text);
        Assert.Matches("\"LastLocalTime\":\"2027-01-0\\dT\\d\\d:\\d\\d:00.25[+-]\\d\\d:\\d\\d\"", text);
        Assert.Contains("\"NextResetTime\":\"0001-01-01T00:00:00\"", text);
        Assert.Equal(moment, RecordText.Read<UserBasicData>(text).LastLocalTime);
    }

    [Fact]
    public void A_text_of_another_version_loads_as_far_as_it_goes()
    {
        var basic =
            RecordText.Read<UserBasicData>("""{"Currencies":{"1":50,"Dice":7},"Stage":null,"GuideQuest":{"CountValue":2},"Pets":[1]}""");
        // The expectations hold for Read and Init together: the text names no quest TID, yet the
        // first quest of the table must be there with the stored count of 2.
        basic.Init();

        // Currency keys may be numbers or names: "1" gives the first entry its 50 and "Dice" the
        // second its 7, while the 14 currencies not named are present at zero.
        Assert.Equal([50, 7, .. new int[14]], basic.Currencies.Values);
        Assert.Equal((1, -1), (basic.Stage, basic.BossIndex));
        Assert.Equal((DataTable.I.GetGuideQuestDataList()[0].TID, 2), (basic.GuideQuest.TID, basic.GuideQuest.CountValue));
    }

    /// <summary>
    /// A bare number such as 500 reads as 0 and not as its value, while a decimal string may have
    /// spaces around its digits.
    /// </summary>
    [Theory]
    [InlineData("\" -12 \"", -12)]
    [InlineData("\"6AM=\"", 1000)]
    [InlineData("\"\"", 0)]
    [InlineData("500", 0)]
    public void Gold_is_read_in_all_its_old_forms(string json, int gold) =>
        Assert.Equal(gold, RecordText.Read<UserBasicData>($"{{\"Gold\":{json}}}").Gold);

    [Fact]
    public void An_entry_under_an_unknown_name_is_skipped() => Assert.Equal(
        new() { [eCurrency.Dia] = 7 },
        RecordText.Read<UserBasicData>("""{"Currencies":{"Beans":1,"Dia":7}}""").Currencies);

    /// <summary>
    /// The cases are a cut-off text, a wrong root, wrong types and numbers beyond int, both as
    /// value and as key. ThrowsAny also accepts subclasses, so a caller needs to catch
    /// JsonException only.
    /// </summary>
    [Theory]
    [InlineData("{\"Stage\":1")]
    [InlineData("[]")]
    [InlineData("{\"Stage\":\"high\"}")]
    [InlineData("{\"Stage\":99999999999}")]
    [InlineData("{\"Gold\":\"much!\"}")]
    [InlineData("{\"ContentUnlockStates\":{\"99999999999\":true}}")]
    [InlineData("{\"LastLocalTime\":\"yesterday\"}")]
    public void Whatever_is_wrong_with_a_text_is_one_kind_of_failure(string text) =>
        Assert.ThrowsAny<JsonException>(() => RecordText.Read<UserBasicData>(text));
}

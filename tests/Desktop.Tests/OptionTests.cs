/*
 * Checks how Options.Parse turns a command line into settings, both for developers, as the Parse
 * helper here does, and for a published program, which knows fewer options. No program is started:
 * a refused line shows as a StartFailure with a message and an exit code.
 */
namespace Quorvan.Tests;

public sealed class OptionTests
{
    [Fact]
    public void Every_option_is_read_in_any_order()
    {
        var options = Parse("--gallery --clock -90.5 --after 2.5 --size 1080x1920 --shot a.png --seed 7 --language ko --data here");

        // The gallery is an empty text because another option follows --gallery at once, so no
        // page is named.
        Assert.Equal(("", 7, "ko", (1080, 1920), 2.5), (options.Gallery, options.Seed, options.Language, options.Size, options.After));
        // The shift counts in minutes: -90.5 is one hour, 30 minutes and 30 seconds back. Its
        // single dash does not make it an option.
        Assert.Equal(TimeSpan.FromMinutes(-90.5), options.ClockShift);
        Assert.Equal(Path.GetFullPath("here"), options.DataFolder);
    }

    [Theory]
    [InlineData("--fullscreen", "no option '--fullscreen'")]
    [InlineData("--data --size 540x960", "--data needs a value")]
    [InlineData("--language fr", "'fr'")]
    [InlineData("--size 540", "'540'")]
    [InlineData("--size 0x960", "'0x960'")]
    [InlineData("--seed 99999999999", "'99999999999'")]
    [InlineData("--simulate -1", "'-1'")]
    [InlineData("--clock NaN", "'NaN'")]
    [InlineData("--after 3", "needs --shot")]
    [InlineData("--simulate 3 --visits 1", "needs --days")]
    [InlineData("--no-videos", "need --simulate")]
    [InlineData("--simulate 3 --shot a.png", "no window")]
    public void A_mistake_is_named(string line, string complaint)
    {
        // A row gives only the part of the message that names the culprit; 99999999999, for one,
        // does not fit into 32 bits.
        var failure = Assert.Throws<StartFailure>(() => Parse(line));

        Assert.Contains(complaint, failure.Message);
        Assert.Equal(2, failure.ExitCode);
    }

    [Fact]
    public void A_published_program_knows_no_developers_option()
    {
        Assert.Throws<StartFailure>(() => Options.Parse(["--clock", "+30"], isPublished: true));
        Assert.DoesNotContain("--gallery", Options.Help(isPublished: true));
        Assert.Equal("ko", Options.Parse(["--language", "ko"], isPublished: true).Language);
    }

    [Theory]
    [InlineData("--seed 1", true)]
    [InlineData("--gallery", false)]
    [InlineData("--shot a.png", false)]
    [InlineData("--simulate 60", false)]
    public void Tools_leave_the_players_save_alone(string line, bool usesIt) => Assert.Equal(usesIt, Parse(line).DataFolder is not null);

    /// <summary>
    /// Splits at each space, so no value in these lines can contain one.
    /// </summary>
    private static Options Parse(string line) => Options.Parse(line.Split(' '), isPublished: false);
}

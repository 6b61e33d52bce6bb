/*
 * Runs one seeded simulation of the real program without a display and checks the pace of the game
 * by the figures it prints as JSON.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Tests;

public sealed class FirstDayTests
{
    /// <summary>The ranges are wide, so that a change that only shifts the dice does not fail here.</summary>
    [Fact]
    public void The_simulated_player_taps_his_way_from_the_title_through_the_first_day_at_the_intended_pace()
    {
        using var game = new RealProgram(null, "--simulate", "7200", "--days", "1", "--seed", "1");
        var ending = game.WaitForEnd(TimeSpan.FromMinutes(6));
        // The figures are the last line of the output, so whatever is printed before them does not
        // disturb the parser.
        var figures = JsonNode.Parse(ending.Output.Split('\n')[^1])!;

        Assert.True(ending is { ExitCode: 0, Errors: "" }, ending.Errors);
        Assert.InRange((double)figures["firstBossSeconds"]!, 25, 60);
        Assert.InRange((double)figures["stageSeconds"]!, 38, 61);
        Assert.InRange((int)figures["stage"]!, 60, 90);
        Assert.InRange((int)figures["guideQuest"]!, 67, 83);
        Assert.InRange((int)figures["lessons"]!, 24, 32);
        Assert.InRange((int)figures["popups"]!, 38, 60);
    }
}

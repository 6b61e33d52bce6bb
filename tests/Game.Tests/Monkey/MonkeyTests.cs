/*
 * Runs the random player over many seeds and reports all failed seeds together. The two facts hand
 * Run a default plan and a way to create a Monkey from a seed; Run lets each one fidget, gathers
 * the failures and lists the popups that no seed has shown. The theory stands apart: it
 * strengthens the hero by a given level and calls Meddle directly.
 */
using Xunit.Abstractions;

namespace Quorvan.Tests;

/// <summary>
/// For a long run, MONKEY names the first seed, the number of seeds and the moves of each; a failed seed is repeated in the same way:
/// <c>MONKEY=100,40,2500 dotnet test tests/Game.Tests --filter from_the_title --logger "console;verbosity=detailed"</c>
/// </summary>
public sealed class MonkeyTests(ITestOutputHelper output)
{
    /// <summary>Their samples ask for something that nobody waits for, so they never go.</summary>
    private static readonly string[] Unasked =
        [nameof(UIAccountChangeData), nameof(UIAccountSelectData), nameof(UIAppTrackAllow), nameof(UIGuideFinger)];

    private static ScreenSample[] Samples =>
        Array.FindAll(ScreenSample.All, sample => sample.Scene == "Game" && !Unasked.Contains(sample.ClassName) && !IsDev(sample.Name));

    /// <summary>
    /// The seed also chooses the save, so the default seeds 0 to 3 cover None, Midway, Advanced and
    /// Rich once each, and seed 4 would begin with None again.
    /// </summary>
    [Fact]
    public void Nothing_he_does_from_the_title_on_breaks_the_game_or_keeps_him_from_the_battle() => Run("0,4,500", seed =>
    {
        var saves = Enum.GetValues<Monkey.Save>();
        return new Monkey(seed, saves[seed % saves.Length]);
    });

    [Fact]
    public void Nothing_he_does_in_a_deep_screen_breaks_the_game_or_keeps_him_from_the_battle() => Run("0,4,100", seed =>
    {
        // The sample is used twice: Prepare changes the records before they are saved, and
        // FirstScreen opens the screen once the game runs.
        var sample = Samples[seed % Samples.Length];
        return new Monkey(seed, Monkey.Save.Advanced, sample.Prepare) { FirstScreen = sample };
    });

    [Theory]
    [InlineData(1, 2000)]
    [InlineData(2, 3000)]
    public void No_order_of_requests_deaths_pauses_and_changes_breaks_the_battle(int seed, int level)
    {
        using var monkey = new Monkey(seed, Monkey.Save.Advanced, () =>
        {
            UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, level);
            UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, level);
        });
        monkey.Meddle(deeds: 200);
    }

    private static bool IsDev(string name) => name.Contains("Dev");

    private void Run(string shortPlan, Func<int, Monkey> create)
    {
        // First seed, number of seeds, moves: "0,4,500" plays seeds 0 to 3 with 500 moves each.
        int[] plan = [.. (Environment.GetEnvironmentVariable("MONKEY") ?? shortPlan).Split(',').Select(int.Parse)];
        var unseen = typeof(UIBase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(UIBase)) && !type.IsAbstract && !IsDev(type.Name))
            .ToHashSet();
        List<string> failures = [];
        foreach (int seed in Enumerable.Range(plan[0], plan[1]))
        {
            using var monkey = create(seed);
            // A failure is kept rather than thrown, so the remaining seeds still run. An
            // expectation of the Monkey already tells its story in the message; another exception
            // is written whole, for its stack trace.
            if (Record.Exception(() => monkey.Fidget(moves: plan[2])) is { } failure)
                failures.Add($"Seed {seed}: {(failure is Xunit.Sdk.FailException ? failure.Message : failure)}");
            // A popup also counts as seen when a class derived from it was shown.
            unseen.RemoveWhere(type => monkey.SeenPopups.Any(type.IsAssignableFrom));
        }

        output.WriteLine($"Popups that he never saw: {string.Join(' ', unseen.Select(type => type.Name).Order())}");
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
    }
}

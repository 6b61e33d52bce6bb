/*
 * Starts one build on a saved player, clicks through the battle's tabs and then leaves it idle,
 * sampling the memory of the process on the way. The figures go to Goals.Report with their limits
 * in megabytes. It is all one run, so the order matters: the idle samples come from a process that
 * has already had the tabs open.
 */
namespace Quorvan.Tests;

/// <summary>What the developers' build holds in memory, with the software renderer's share: it is left open all day.</summary>
public static class MemoryGoals
{
    private const int IdleMinutes = 20;

    public static void Measure(string[] command)
    {
        using var game = new MeasuredGame(command);
        using var program = game.Start();
        game.PressStart();
        // The moment it returns is not needed; the watching lets the cover go before the tabs are
        // clicked.
        game.AwaitBattle(() => program.Age);

        double most = 0;
        foreach (var tab in game.Tabs)
        {
            game.Click(tab);
            Thread.Sleep(TimeSpan.FromSeconds(3));
            most = Math.Max(most, program.Megabytes!.Value);
            game.Click(tab);
            Thread.Sleep(TimeSpan.FromSeconds(1));
        }

        Goals.Report("most memory while the tabs open in turn", most, 550, "MB");
        Thread.Sleep(TimeSpan.FromMinutes(5));
        Goals.Report("five minutes later", program.Megabytes!.Value, 400, "MB");
        Goals.Report("of this the game's own data", MeasuredGame.OwnMegabytesOf(program), 60, "MB");

        List<double> idle = [];
        for (int minute = 0; minute < IdleMinutes; minute++)
        {
            Thread.Sleep(TimeSpan.FromMinutes(1));
            idle.Add(program.Megabytes!.Value);
        }

        Goals.Report($"most in {IdleMinutes} minutes of an idle battle", idle.Max(), 370, "MB");
        // Ten samples a side: averages of 340 and 343 MB report a growth of 3, and a shrinking
        // process reports a negative one.
        double growth = idle.Skip(IdleMinutes / 2).Average() - idle.Take(IdleMinutes / 2).Average();
        Goals.Report("growth from their first half to their second", growth, 5, "MB");
        program.Quit().AssertClean();
    }
}

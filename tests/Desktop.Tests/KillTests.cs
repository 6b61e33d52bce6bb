using System.Text.Json.Nodes;

namespace Quorvan.Tests;

public sealed class KillTests
{
    private const int Kills = 12;

    /// <summary>Each run also starts with the clock set back, because the one before has simulated its way into the future.</summary>
    [Fact]
    public void The_real_program_killed_again_and_again_while_it_saves_always_wakes_with_one_whole_save()
    {
        using var folder = new TemporaryFolder();
        using (Wake(folder))
            UserContainer.I.Save(false);

        int monstersSlain = 0;
        for (int run = 0; run < Kills; run++)
        {
            using (new RealProgram(null, "--data", folder.Path, "--simulate", "1000000", "--seed", $"{run}"))
            {
                // A draft lies there only while it is being written: the first of the two files in even runs, the second in odd ones.
                WaitForSaves(folder, 3);
                SpinWait.SpinUntil(() => File.Exists(folder.File(run % 2 == 0 ? "preferences.new" : "preferences.copy.new")), 2000);
            }

            using var host = Wake(folder);
            Assert.All(UserContainer.UserDataNames.Skip(1), key => Assert.StartsWith("{", Preferences.GetString(key)));
            Assert.Empty(Directory.GetFiles(folder.Path, "*set-aside*"));
            Assert.Equal(UserContainer.Basic.HighestStage, PassManager.I.GetPassQuest(eQuest.HighestStage));
            Assert.True(PassManager.I.GetPassQuest(eQuest.MonsterKill) >= monstersSlain);
            monstersSlain = PassManager.I.GetPassQuest(eQuest.MonsterKill);
        }

        var ending = RealProgram.Run("--data", folder.Path, "--simulate", "130");
        var figures = JsonNode.Parse(ending.Output.Split('\n')[^1])!;
        Assert.True(ending.ExitCode == 0, ending.Errors);
        Assert.True(monstersSlain > 0 && (int)figures["saves"]! >= 3);
    }

    private static HeadlessHost Wake(TemporaryFolder folder)
    {
        var host = new HeadlessHost { Now = DateTime.Now };
        Launch.Prepare();
        Preferences.Use(new FileStore(folder.Path));
        UserContainer.I.CoLoad().MoveNext();
        return host;
    }

    private static void WaitForSaves(TemporaryFolder folder, int count)
    {
        for (int seen = 0; seen < count; seen++)
        {
            var last = File.GetLastWriteTimeUtc(folder.File("preferences"));
            Assert.True(SpinWait.SpinUntil(() => File.GetLastWriteTimeUtc(folder.File("preferences")) != last, RealProgram.Patience));
        }
    }
}

using System.Text.Json.Nodes;

namespace Quorvan.Tests;

public sealed class KillTests
{
    private const int Kills = 12;

    /// <summary>Each run also starts with the clock set back, because the one before has simulated its way into the future.</summary>
    [LinuxFact]
    public void The_real_program_killed_again_and_again_while_it_saves_always_wakes_with_one_whole_save()
    {
        using var folder = new TemporaryFolder();
        using (Wake(folder))
            UserContainer.I.Save(false);

        int slain = 0;
        for (int run = 0; run < Kills; run++)
        {
            using (new RealProgram(null, "--data", folder.Path, "--simulate", "1000000", "--seed", $"{run}"))
            {
                // Counting saves would not do: a start makes several before the first monster falls.
                Assert.True(SpinWait.SpinUntil(() => SlainOnDisk(folder) > slain, RealProgram.Timeout), "No progress is saved.");
                slain = SlainOnDisk(folder);

                // A draft lies there only while it is being written: the first of the two files in even runs, the second in odd ones.
                SpinWait.SpinUntil(() => File.Exists(folder.File(run % 2 == 0 ? "preferences.new" : "preferences.copy.new")), 2000);
            }

            using var host = Wake(folder);
            Assert.All(UserContainer.UserDataNames.Skip(1), key => Assert.StartsWith("{", Preferences.GetString(key)));
            Assert.Empty(Directory.GetFiles(folder.Path, "*set-aside*"));
            Assert.Equal(UserContainer.Basic.HighestStage, PassManager.I.GetPassQuest(eQuest.HighestStage));
            Assert.InRange(PassManager.I.GetPassQuest(eQuest.MonsterKill), slain, int.MaxValue);
            slain = PassManager.I.GetPassQuest(eQuest.MonsterKill);
        }

        var ending = RealProgram.Run("--data", folder.Path, "--simulate", "130");
        Assert.True(ending.ExitCode == 0, ending.Errors);
        Assert.InRange((int)JsonNode.Parse(ending.Output.Split('\n')[^1])!["saves"]!, 3, int.MaxValue);
    }

    private static HeadlessHost Wake(TemporaryFolder folder)
    {
        var host = new HeadlessHost { Now = DateTime.UtcNow };
        Launch.Prepare();
        Preferences.Use(new FileStore(folder.Path));
        UserContainer.I.Load();
        return host;
    }

    /// <summary>Read under the running program, which must leave a whole file there at every moment.</summary>
    private static int SlainOnDisk(TemporaryFolder folder)
    {
        var state = StateFile.Read(folder.File("preferences"));
        Assert.NotNull(state);
        return RecordText.Read<UserPassData>(state["user_data_pass"]).PassQuestCounts[eQuest.MonsterKill];
    }
}

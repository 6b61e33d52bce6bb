/*
 * Checks how a JSON list fetched under "DevContentsControll" switches features on or off and
 * overrides their numbers. Fetch provides a fake server, runs RemoteConfigManager.Init and steps
 * the host until the answer is in; Drone then reads the outcome through a new GameContent. The
 * shipped-values test calls Init without the fake server.
 */
namespace Quorvan.Tests;

public sealed class RemoteConfigTests : IDisposable
{
    /// <summary>
    /// Handed to SetData as the fallback, so reading 30 means that the remote value was not taken.
    /// </summary>
    private const int TableAmmo = 30;

    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// AmmoMax needs useRemoteVar to count, and one that is no number falls back to the table. An
    /// entry without isEnabled switches its feature off, while a feature that is not listed stays
    /// on. A stray 7 in the list does no harm to its neighbours, and a list that can't be read
    /// leaves all as it was.
    /// </summary>
    [Theory]
    [InlineData("""{"features": [{"name": "Drone", "isEnabled": true, "useRemoteVar": true, "AmmoMax": 80}]}""", true, 80)]
    [InlineData("""{"features": [{"name": "Drone", "isEnabled": true, "AmmoMax": 80}]}""", true, TableAmmo)]
    [InlineData("""{"features": [{"name": "Drone", "useRemoteVar": true, "AmmoMax": "plenty"}, 7]}""", false, TableAmmo)]
    [InlineData("""{"features": [{"name": "TimeBox"}]}""", true, TableAmmo)]
    [InlineData("""{"features": 7}""", true, TableAmmo)]
    [InlineData("{not json", true, TableAmmo)]
    [InlineData("", true, TableAmmo)]
    public void A_feature_takes_only_what_its_entry_allows(string list, bool isEnabled, int ammo)
    {
        Fetch(new() { ["DevContentsControll"] = list });
        Assert.True(RemoteConfigManager.I.IsInited);
        Assert.Equal((isEnabled, ammo), Drone());
    }

    [Theory]
    [InlineData(eQuest.DroneAmmo, "Drone")]
    [InlineData(eQuest.TimeBox, "TimeBox")]
    public void A_quest_of_a_feature_that_is_switched_off_counts_as_done(eQuest kind, string feature)
    {
        Fetch(new() { ["DevContentsControll"] = $$"""{"features": [{"name": "{{feature}}", "isEnabled": false}]}""" });
        var quest = new Quest(static () => new UserQuestPart());

        // No progress is made towards the goal of 5, so completion can come just from the
        // switched-off feature.
        quest.Set(DataTable.I.GetQuestPartDataList().First(part => part.Kind == kind).TID, goal: 5);

        Assert.True(quest.IsComplete);
    }

    [Fact]
    public void Players_never_see_the_developers_list()
    {
        Global.IsAllowDevMode = false;
        Fetch(new() { ["DevContentsControll"] = """{"features": [{"name": "Drone"}]}""" });
        // This entry would switch the drone off if it were read, so true shows that the list was
        // ignored.
        Assert.Equal((true, TableAmmo), Drone());
    }

    [Fact]
    public void Without_a_network_all_runs_on_the_tables_and_the_next_start_tries_again()
    {
        Fetch(null);
        Assert.Single(host.TakeErrors());
        Assert.Equal((true, TableAmmo), Drone());

        // A fetch that brought nothing must not count as done, or this second Init would keep the
        // drone on.
        Fetch(new() { ["DevContentsControll"] = """{"features": [{"name": "Drone"}]}""" });
        Assert.Equal((false, TableAmmo), Drone());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_shipped_values_switch_every_feature_on(bool isDeveloper)
    {
        Global.IsAllowDevMode = isDeveloper;
        // No frame is stepped here, so the shipped values must be in force as soon as Init
        // returns.
        RemoteConfigManager.I.Init();
        Assert.All(["BonusBox", "BulletinBoard", "Drone", "TimeBox"], name => Assert.True(LiveContentManager.I.Get(name)?.IsEnabled));
    }

    private static (bool IsEnabled, int Ammo) Drone()
    {
        var content = new GameContent(LiveContentManager.I.Get("Drone"));
        content.SetData("AmmoMax", out int ammo, TableAmmo);
        return (content.IsEnabled, ammo);
    }

    private void Fetch(Dictionary<string, string>? values)
    {
        Stage.Provide<IRemoteConfigService>(new Server(values));
        RemoteConfigManager.I.Init();
        // The server answers one frame late; without these steps the tests would read the state
        // from before the answer.
        host.Step(2);
    }

    private sealed class Server(Dictionary<string, string>? values) : IRemoteConfigService
    {
        public async Task<IReadOnlyDictionary<string, string>?> FetchAsync()
        {
            await Tasks.NextFrame();
            return values;
        }
    }
}

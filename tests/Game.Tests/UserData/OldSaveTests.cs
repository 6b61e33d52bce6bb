/*
 * Loads a stored save from an embedded resource into a fresh player, enters the Game scene and
 * waits for an active wave, so the old records are played on and not just parsed. It then sends
 * each record through LoadData and RecordText.Write and compares the member paths of both trees.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Tests;

/// <summary>Saves as released versions wrote them. Never edit one: players have them, and every later version must load them.</summary>
public sealed class OldSaveTests
{
    [Theory]
    [InlineData("0.1.0.json", 271)]
    public void It_is_played_on_and_nothing_in_it_has_lost_its_name(string file, int stage)
    {
        var save = JsonNode.Parse(typeof(OldSaveTests).Assembly.GetManifestResourceStream(file)!)!.AsObject();
        using var player = new TestPlayer(() =>
        {
            foreach (var (key, record) in save)
                Preferences.SetString(key, record!.ToJsonString());
        });

        Scenes.Load("Game");
        player.Host.RunUntil(() => GameProcess.Existing is { IsWaveActive: true });
        Assert.Equal(stage, UserContainer.Basic.Stage);

        Dictionary<string, UserDataBase> records = [];
        JsonObject written = [];
        foreach (var (key, record) in save)
        {
            UserContainer.I.LoadData(key, record!.ToJsonString(), records);
            written[key] = JsonNode.Parse(RecordText.Write(records[key]));
        }

        // Only paths are compared, not values. Paths found only in the written records are
        // allowed, so a new member passes while a renamed one fails.
        Assert.Empty(PathsOf(save).Except(PathsOf(written)));
    }

    /// <summary>
    /// A null or an empty container yields no path, so its loss goes unnoticed.
    /// </summary>
    private static IEnumerable<string> PathsOf(JsonNode? node) => node switch
    {
        JsonObject members => members.SelectMany(member => PathsOf(member.Value)),
        JsonArray elements => elements.SelectMany(PathsOf),
        _ => node is null ? [] : [node.GetPath()],
    };
}

/*
 * Plays and reads stages of the mini-game in a scene built anew for each test, since the test
 * class is constructed per case. The theory goes through the solutions, while the facts check how
 * a stage's text is read, written and counted. A test with stages of its own replaces
 * ResourceManager.I.Stages after the scene has loaded.
 */
using System.Text.Json.Nodes;
using Quorvan.Glorbrin;
using static Quorvan.Tests.MinigameScene;

namespace Quorvan.Tests;

public sealed class MinigameStageTests : IDisposable
{
    private readonly MinigameScene scene = new();

    /// <summary>
    /// The cases run from 1 to the number of labelled stage assets, so a new asset also needs its
    /// entry in MinigameSolution.All.
    /// </summary>
    public static TheoryData<int> Stages => [.. Enumerable.Range(1, AssetLibrary.Current.Labelled(ResourceManager.StageLabel).Count())];

    public void Dispose() => scene.Dispose();

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_stage_is_won_by_its_known_solution(int stage)
    {
        Game.StartStage(stage);
        MinigameSolution.Play(scene.Host);

        scene.Host.Run(0.4f);
        Assert.True(scene.Host.IsShown(nameof(UIPopupResult)), Game.ToJson().ToJsonString());
    }

    [Fact]
    public void Every_stage_is_written_as_it_was_read()
    {
        foreach (var (index, file) in ResourceManager.I.Stages.Index())
        {
            Game.StartStage(index + 1);
            scene.Host.Step();

            var read = JsonNode.Parse(file.Text)!.AsObject();
            Assert.Equal((int)read["StartWithRope"]!, Game.Ropes.Count);
            // ToJson gives no StartWithRope, so the number is checked against the ropes in play
            // and then removed. The order of the remaining keys counts.
            read.Remove("StartWithRope");
            Assert.Equal(read.ToJsonString(), Game.ToJson().ToJsonString());
        }
    }

    [Fact]
    public void Short_vectors_are_filled_up_and_the_shop_has_each_item_once()
    {
        scene.Start("""{"ID": "RopeHole", "Position": [1.5]}""", items: """ "Rope", "Rope", "None", "SlimePink" """);

        Assert.Equal(new Vector2(1.5f, 0), Game.RopeHoles[0].Node.Position);
        Assert.Equal("""["Rope","SlimePink"]""", Game.ToJson()["Items"]!.ToJsonString());
    }

    [Fact]
    public void The_official_stages_end_at_the_first_gap()
    {
        ResourceManager.I.Stages = [new("Stage_1", ""), new("Stage_2", ""), new("Stage_4", "")];

        Assert.Equal(2, ResourceManager.I.GetOfficialLastStage());
    }
}

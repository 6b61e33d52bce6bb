/*
 * Checks the life of nodes: creation, showing and hiding, release, frame order, asset requests,
 * scenes and quitting. Witness components write what happens to them into one shared diary, and
 * Witness.Told returns it as text and empties it. Tests therefore call Told once before the part
 * they care about, to drop earlier entries. Most events need a step of the host, since requests
 * and destruction are carried out within a frame.
 */
namespace Quorvan.Tests;

public sealed class LifeTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_new_instance_is_created_enabled_handed_over_and_started_in_that_order()
    {
        var scene = host.Show("""
            Scene
            Popup | Witness
              Later hidden | Witness
              Shy | Witness HidesWhenCreated
            """);
        // Only asks for the popup; nothing is in the scene until the next step.
        Assets.Instantiate("Popup", scene, popup => Witness.Diary.Add($"{popup.Name} arrived"));
        Assert.Empty(scene.Children);

        host.Step();
        // All three are created, the hidden one included. Later is hidden and Shy hides itself on
        // creation, so only Popup is enabled. The callback runs after enabling but before the
        // start, so it can still prepare the node.
        Assert.Equal("Popup created, Later created, Shy created, Popup enabled, Popup arrived, Popup started", Witness.Told());

        scene.Find("Popup/Later")!.SetActive(true);
        // The second call changes nothing and leaves no entry. Showing the scene again enables
        // both nodes anew, but they are not started a second time.
        scene.Find("Popup/Later")!.SetActive(true);
        host.Step();
        scene.SetActive(false);
        scene.SetActive(true);
        host.Step();
        Assert.Equal("Later enabled, Later started, Popup disabled, Later disabled, Popup enabled, Later enabled", Witness.Told());
    }

    [Fact]
    public void A_released_node_is_gone_at_once_while_a_destroyed_one_acts_until_the_frame_ends()
    {
        var scene = host.Show("""
            Scene | Witness
              Released | Witness
              Destroyed | Witness
            """);
        var released = scene.Children[0];
        var destroyed = scene.Children[1];
        host.Step();
        Witness.Told();

        destroyed.Get<Witness>()!.EachFrame = () => Witness.Diary.Add($"still acting among {scene.Children.Count}");
        // The scene's witness acts before those of its children, so both nodes are ended before
        // the destroyed one has its turn.
        scene.Get<Witness>()!.EachFrame = () =>
        {
            released.Release();
            // After the first release, a second one and an attempt to show the node have no
            // effect.
            released.Release();
            released.SetActive(true);
            destroyed.Destroy();
            Assert.False(released.IsAlive());
            Assert.True(destroyed.IsAlive());
        };
        host.Step();

        // The released node is disabled and out of the children at once, hence "among 1", but its
        // destruction waits for the end of the frame. The destroyed node still acts in this frame
        // and is disabled only afterwards.
        Assert.Equal("Released disabled, still acting among 1, Destroyed disabled, Destroyed destroyed, Released destroyed",
            Witness.Told());
        Assert.Empty(scene.Children);
    }

    [Fact]
    public void Steps_follow_the_declared_order_and_a_failing_one_ends_only_itself()
    {
        var scene = host.Show("""
            Scene
              Broken | Witness
              Plain | Witness
              Conductor | EarlyWitness
            """);
        host.Step();
        Witness.Told();
        // The order of these two assignments matters: this gives every witness its entry, and the
        // next replaces that of Broken with one that throws.
        scene.GetAllBelow<Witness>().ForEach(witness => witness.EachFrame = () => Witness.Diary.Add(witness.Name));
        scene.Children[0].Get<Witness>()!.EachFrame = () => throw new InvalidOperationException("broken");

        host.Step();

        // Conductor is the last child but goes first because of its declared frame order. The
        // exception costs only Broken its turn and is reported with that node's path.
        Assert.Equal("Conductor, Plain", Witness.Told());
        Assert.Equal("Scene/Broken", Assert.Single(host.TakeErrors()).Source);
    }

    [Fact]
    public void Requests_are_answered_in_order_and_a_missing_asset_is_loud()
    {
        var grid = host.Show("Grid\nA\nC");
        List<AssetOutcome> answers = [];
        // No layout is called "B". Its failure is answered in its place between the other two and
        // does not hold up "C".
        foreach (string key in new[] { "A", "B", "C" })
            Assets.Instantiate(key, grid).OnEnded(answers.Add);

        host.Step();

        Assert.Equal(["A", "C"], grid.Children.Select(cell => cell.Name));
        Assert.Equal([AssetOutcome.Arrived, AssetOutcome.Failed, AssetOutcome.Arrived], answers);
        Assert.Contains("'B'", Assert.Single(host.TakeErrors()).Message);
    }

    [Fact]
    public void A_request_ends_with_its_owner_but_not_when_the_owner_is_only_hidden()
    {
        var scene = host.Show("Scene\n  Gone\n  Hidden hidden\nCell | Witness");
        // The parent stays alive here; only the named owner goes. The other request names no owner
        // and asks for a place under a hidden node.
        var forGone = Assets.Instantiate("Cell", scene, owner: scene.Children[0]);
        var forHidden = Assets.Instantiate("Cell", scene.Children[1]);
        // Both requests must be made first, because releasing the first child moves Hidden to
        // index 0.
        scene.Children[0].Release();

        host.Step();

        Assert.Equal((AssetOutcome.OwnerGone, AssetOutcome.Arrived), (forGone.Outcome, forHidden.Outcome));
        // One entry stands for both requests: the first never built its cell, and the second built
        // one that is not enabled under its hidden parent.
        Assert.Equal("Cell created", Witness.Told());
    }

    [Fact]
    public void Unloading_a_scene_ends_all_in_it_and_quitting_is_heard_once_by_the_rest()
    {
        var scene = host.Show("Title\n  Logo | Witness\n  Sound | Witness");
        // Moved out of the scene, Sound survives the unloading of "Title".
        scene.Children[1].SetParent(Scenes.Lasting);
        Witness.Told();

        Scenes.Unload("Title");
        host.Stage.RequestQuit();
        host.Step(3);
        host.Stage.Quit();

        // No frame ran before the unloading, so Logo ends without having started, while Sound
        // starts in the first step after it. Quitting is both requested and called directly, yet
        // heard once.
        Assert.Equal("Logo disabled, Logo destroyed, Sound started, Sound quit", Witness.Told());
        Assert.Empty(Scenes.Loaded);
    }

    [Theory]
    [InlineData(true, 3, 2)]
    [InlineData(false, 10, 2)]
    public void A_node_moves_to_another_parent_with_or_without_its_place(bool keepWorldPlace, float x, float y)
    {
        var scene = host.Show("""
            Scene
              From at=2,2
                Coin at=1,0
              To at=10,0 scale=2 turn=90
            """);
        var coin = scene.Find("From/Coin")!;

        // The coin stands at 2 + 1 = 3, 2 in the world. Kept there, it stays so with scale 1.
        // Otherwise its own 1, 0 is doubled and turned to 0, 2 and added to 10, 0, which makes 10,
        // 2 with scale 2.
        coin.SetParent(scene.Find("To")!, keepWorldPlace);

        Assert.True(Vector2.Distance(new Vector2(x, y), coin.Position) < 1e-4f, coin.Position.ToString());
        Assert.Equal(keepWorldPlace ? 1 : 2, coin.WorldScale.X);
    }

    /// <summary>
    /// Behaves like any Witness and differs only in its frame turn, which is what the test of the
    /// order relies on.
    /// </summary>
    [FrameOrder(FrameTurn.Screens)]
    private sealed class EarlyWitness : Witness;
}

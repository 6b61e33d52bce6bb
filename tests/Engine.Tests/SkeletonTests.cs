/*
 * Plays animations of a small text-defined puppet and checks events, bone positions, blending and
 * drawing order. Data builds the rig from Puppet and the skins from Figure, with a made-up 20 by
 * 20 picture for each name. The view sits under the scene root, so host.Run and host.Step drive
 * it; tests that need exact times call view.Advance instead. The constructor's listeners write to
 * heard, X reads a bone's position in rig units, and Drawn lists the pictures in drawing order.
 */
namespace Quorvan.Tests;

public sealed class SkeletonTests : IDisposable
{
    /// <summary>
    /// Positions count downwards in y and from the rig's origin, not from the parent bone: the arm
    /// at -60 stands 60 units up although its body is at -50. A child still follows its parent, so
    /// moving the body by 40 takes the arm from x 20 to 60.
    /// </summary>
    private const string Puppet = """
        bone root
        bone body on=root at=0,-50
        bone arm on=body at=20,-60
        slot body
        slot sword on=arm grip=-10,0 scale=2
        slot eyes on=body

        animation idle 1 loop rest mix=0
          body move 0:0,0
        animation move 1 loop mix=.2 ground=200
          body move 0:40,0
        animation attack .5 mix=0
          hit fires .2
          body move 0:-30,0
          eyes shows 0:angry
          sword above .1:eyes
        animation damage .3 over mix=0
          arm move 0:10,0
        """;

    /// <summary>
    /// The pink skin has a single picture; for the body the view falls back on the default skin.
    /// </summary>
    private const string Figure = """
        rig Puppet
        skin default
        picture body normal sheet body
        picture sword normal sheet sword
        picture eyes normal sheet eyes
        picture eyes angry sheet glare
        skin pink
        picture eyes normal sheet pink-eyes
        """;

    private readonly HeadlessHost host = new();
    private readonly List<string> heard = [];
    private readonly SkeletonView view;

    public SkeletonTests()
    {
        view = new Node("Figure", Scenes.Root).Add(new SkeletonView { Data = Data(Figure) });
        view.Fired += news => heard.Add(news.Name);
        view.Completed += news => heard.Add($"complete {news.Animation}");
        view.Ended += news => heard.Add($"end {news.Animation}");
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("Hood", "move", 0.01f, "lantern", -59.66f, 178.23f)]
    [InlineData("Hood", "move", 0.35f, "leg-back", 63.91f, 66.22f)]
    [InlineData("Hood", "range_attack", 0.14f, "weapon", 138.99f, 64.10f)]
    [InlineData("Hood", "dead", 2f, "lantern", -87.88f, 136.86f)]
    [InlineData("Trotter left", "run", 0.2f, "tail", 66.35f, 84.10f)]
    [InlineData("Brute left", "melee_attack", 0.47f, "tool", -198.25f, 117.08f)]
    [InlineData("Flutter", "idle", 1.79f, "wing-low", 20.08f, 137.54f)]
    [InlineData("Box", "open", 0.35f, "sparks", 8.37f, 178.05f)]
    public void A_point_on_a_bone_stands_where_the_animator_saw_it(string rig, string animation, float time, string bone, float x, float y)
    {
        // Pictures are left out, as the bones alone decide the result.
        view.Data = new SkeletonData("bare", $"rig {rig}", AssetLibrary.Current.Get<Rig>, (_, _) => null);
        view.Play(0, animation);
        view.Advance(time);

        // The point lies away from the bone's origin, so a wrong rotation or scale shifts it as
        // well as a wrong position does.
        var point = Vector2.Transform(new Vector2(30, 40), view.BoneToWorld(bone)!.Value) * Sprite.UnitsPerWorldUnit;
        Assert.Equal(x, point.X, 0.05f);
        Assert.Equal(y, point.Y, 0.05f);
    }

    [Fact]
    public void A_finished_attack_holds_its_pose_and_ends_only_when_it_is_cleared_or_replaced()
    {
        view.Play(1, "attack");
        host.Run(2);
        Assert.Equal(["hit", "complete attack"], heard);
        Assert.Equal(-30, X("body"));

        heard.Clear();
        // Playing replaces the attack and ends it. Clearing then ends the damage animation, while
        // the queued attack never began and so reports no end.
        view.Play(1, "damage");
        view.Queue(1, "attack");
        view.ClearTracks();
        host.Run(1);
        Assert.Equal(["end attack", "end damage"], heard);
        Assert.Equal(0, X("body"));
    }

    [Fact]
    public void One_long_frame_loses_no_event_and_hands_the_rest_of_its_time_on()
    {
        view.Play(0, "attack");
        view.Queue(0, "attack", loop: true);
        view.Advance(1.25f);

        // The first attack fires at 0.2 and ends at 0.5. The remaining 0.75 seconds go to the
        // queued loop: a hit at 0.2, a full round at 0.5, and 0.25 seconds of the next round with
        // one more hit.
        Assert.Equal(["hit", "complete attack", "end attack", "hit", "complete attack", "hit"], heard);
    }

    /// <summary>
    /// The hit lies at 0.2 seconds, which is frame 12 at 60 frames a second. The speeds multiply: 2
    /// gives frame 6, and 2 times 0.25 gives frame 24.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 12)]
    [InlineData(2, 1, 6)]
    [InlineData(2, 0.25f, 24)]
    public void The_blow_lands_in_the_frame_that_both_speeds_make_it(float trackSpeed, float timeScale, int frame)
    {
        view.TimeScale = timeScale;
        view.Play(1, "attack", speed: trackSpeed);
        host.Step(frame - 1);
        Assert.Empty(heard);
        host.Step();
        Assert.Equal(["hit"], heard);
    }

    [Fact]
    public void A_queued_animation_waits_for_its_delay_or_for_the_end_of_the_round()
    {
        view.Play(0, "move", loop: true);
        host.Run(1.5f);
        view.Queue(0, "idle", loop: true);
        // At 1.5 seconds the second round of move is half done, so idle begins at 2.0. The delay
        // counts from there and puts the attack at 4.5. The samples fall at 1.9, 2.1, 4.4 and 4.6
        // seconds.
        view.Queue(0, "attack", delay: 2.5f);

        List<string?> seen = [];
        foreach (float seconds in new[] { 0.4f, 0.2f, 2.3f, 0.2f })
        {
            host.Run(seconds);
            seen.Add(view.Playing(0));
        }

        Assert.Equal(["move", "idle", "idle", "attack"], seen);
    }

    [Fact]
    public void An_attack_hides_the_walk_a_flinch_lies_on_top_and_both_give_way_again()
    {
        view.Play(0, "move", loop: true);
        view.Play(1, "attack");
        view.Queue(1, "idle", loop: true);
        view.Play(3, "damage");
        view.QueueEmpty(3);

        view.Advance(0.3f);
        // The attack on the higher track replaces the walk, so the body is at -30 and the arm at
        // 20 - 30 = -10. The flinch adds its 10 on top, which makes 0.
        Assert.Equal((-30, 0), (X("body"), X("arm")));
        view.Advance(0.05f);
        // The flinch ended at 0.3. Half of its 10 units is left after 0.05 seconds of fading out:
        // -10 + 5.
        Assert.Equal(-5, X("arm"));
        view.Advance(0.5f);
        view.Advance(0.1f);
        // Idle now plays on track 1 and has a key for the body, yet as a rest animation it lets
        // the walk below show through.
        Assert.Equal((40, 60), (X("body"), X("arm")));
        Assert.Null(view.Playing(3));
    }

    [Fact]
    public void A_new_animation_blends_in_even_while_it_stands_still()
    {
        view.Play(0, "idle", loop: true);
        view.Play(0, "move", speed: 0);
        view.Advance(0.05f);

        // Blending takes 0.2 seconds of the view's time, whatever the track's speed. After 0.05
        // seconds a quarter of the 40 units is reached.
        Assert.Equal(10, X("body"));
    }

    [Fact]
    public void A_listener_may_clear_the_track_that_calls_it()
    {
        view.Fired += _ => view.ClearTracks();
        view.Play(1, "attack", loop: true);
        host.Run(2);

        // The constructor's listener was added first, so it notes the hit before this one clears
        // the track.
        Assert.Equal(["hit", "end attack"], heard);
    }

    [Fact]
    public void New_data_drops_tracks_listeners_and_skin_even_on_a_view_that_was_never_shown()
    {
        view.SetActive(false);
        view.Skin = "pink";
        view.Play(1, "attack");
        view.Animations = ["move"];
        view.Data = Data(Figure);

        // The new data starts the listed animation again on track 0, and the attack on track 1 is
        // gone.
        Assert.Equal(("move", null, "default"), (view.Playing(0), view.Playing(1), view.Skin));
        // Would report the end of move if the constructor's listeners were still attached.
        view.ClearTracks();
        Assert.Empty(heard);
    }

    [Fact]
    public void Skins_faces_and_lifts_decide_what_is_drawn_in_which_order()
    {
        view.Play(0, "attack");
        // At time 0 the slots are drawn in the order the rig lists them, and the attack already
        // shows the angry eyes.
        Assert.Equal(["body", "sword", "glare"], Drawn());

        view.Skin = "pink";
        view.AttachPicture("sword", Picture("spear"));
        view.Advance(0.2f);
        // From 0.1 seconds on, the sword's slot is above the eyes. Pink has no angry picture, and
        // its normal one is drawn rather than the default skin's glare.
        Assert.Equal(["body", "pink-eyes", "spear"], Drawn());
    }

    [Fact]
    public void Bounds_and_followers_go_with_the_pose_the_mirror_and_a_held_picture()
    {
        var follower = new Node("Hand", view.Node).Add(new BoneFollower { Bone = "arm" });
        view.Node.Scale = new Vector2(-1, 1);
        view.AttachPicture("sword", Picture("spear"));
        view.Play(0, "move");
        host.Step();

        Assert.Equal(-0.6f, follower.Node.Position.X, 0.001f);
        // The arm stands at 40 + 20 = 60. The grip of -10, doubled, puts the spear's middle at 80,
        // and half its doubled width reaches 100 units or 1.0, mirrored to -1.0. The top is 60 +
        // 20 = 80 units.
        Assert.Equal(-1.0f, view.Bounds.Min.X, 0.001f);
        Assert.Equal(0.8f, view.Bounds.Max.Y, 0.001f);
    }

    [Fact]
    public void Playing_and_posing_allocate_nothing()
    {
        // New data drops the constructor's listeners, whose message strings would count as
        // allocations. The first fight then takes the one-time costs, such as compiling, and the
        // second is measured.
        view.Data = Data(Figure);
        Fight();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Fight();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Fight()
        {
            view.Play(1, "attack");
            view.Queue(1, "idle", loop: true);
            for (int frame = 0; frame < 60; frame++)
            {
                view.Advance(Stage.FrameSeconds);
                _ = view.Bounds;
            }
        }
    }

    /// <summary>
    /// The indented lines continue the puppet's last animation, damage, which lasts 0.3 seconds; a
    /// key at 2 is therefore outside it.
    /// </summary>
    [Theory]
    [InlineData("bone arm on=torso", "no bone 'torso'")]
    [InlineData("animation wave 1 lop", "'lop' means nothing")]
    [InlineData("  arm rotate 0:0 2:10", "lies outside")]
    [InlineData("  arm rotate .2:0 .1:10", "in the order")]
    [InlineData("  arm move 0:5~bouncy", "no pair")]
    public void A_mistake_in_a_rig_is_named_with_its_line(string line, string problem)
    {
        var failure = Assert.Throws<LayoutException>(() => new Rig("Puppet", $"{Puppet}\n{line}", "Puppet.rig"));

        Assert.Contains(problem, failure.Problem);
        Assert.Equal(Puppet.Split('\n').Length + 1, failure.Origin.Line);
    }

    [Fact]
    public void The_build_finds_an_animation_or_a_skin_that_a_layout_misspells()
    {
        Assets.AddLayouts("Cast | SkeletonView Data=monster_Bramble_SkeletonData Animations=[idle dance] Skin=plaid");

        // Collection demands exactly these two faults in this order, so the known animation idle
        // must not be reported.
        Assert.Collection(
            Assets.FindTemplate("Cast")!.Check(),
            fault => Assert.Contains("no animation 'dance'", fault.Problem),
            fault => Assert.Contains("no skin 'plaid'", fault.Problem));
    }

    private static SkeletonData Data(string text) => new("puppet", text, name => new Rig(name, Puppet, name), (_, name) => Picture(name));

    private static Sprite Picture(string name) =>
        new(name, "sheet", new TexturePage(name, 1, 1), default, Rect.Around(default, new Vector2(20)), default);

    /// <summary>
    /// Rounding to whole units hides float noise. An unknown bone gives null and fails here.
    /// </summary>
    private int X(string bone) => (int)MathF.Round(view.BoneToWorld(bone)!.Value.Translation.X * Sprite.UnitsPerWorldUnit);

    private List<string> Drawn()
    {
        var pages = new Pages();
        view.Draw(pages, new DrawState(1, 1));
        return pages;
    }

    /// <summary>
    /// Records the page key of each quad; Picture uses the picture's name as that key. Text and
    /// clipping are ignored.
    /// </summary>
    private sealed class Pages : List<string>, ISurface
    {
        public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint) => Add(page.Key);

        public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) { }

        public void PushClip(Rect box) { }

        public void PopClip() { }
    }
}

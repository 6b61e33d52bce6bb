/*
 * Tests single pieces of the minigame stage under running physics. Start builds a stage from JSON
 * fragments, Launch sets slimes flying, Hang and Drag move rope ends, and Host.Run or RunUntil
 * lets time pass. Positions, speeds and waiting times in a test belong together: moving a pin or
 * changing a speed shifts the expected values too. RunUntil is used where the moment of contact
 * matters, fixed times where a state must have settled.
 */
using Quorvan.Glorbrin;
using static Quorvan.Tests.MinigameScene;

namespace Quorvan.Tests;

/// <summary>Ropes, slimes and hazards in the real physics.</summary>
public sealed class MinigameObjectTests : IDisposable
{
    private const string Cannon = """{"ID": "SlimeCannon", "SlimeType": "Blue", "SlimeCount": 1, "Position": [-4, 5], "Rotation": []}""";
    /// <summary>
    /// The first two pins are 4 apart, which a rope can span. The first and the third are about
    /// 4.56 apart (4.1 across, 2 up), which is too far.
    /// </summary>
    private const string Pins = """
        {"ID": "RopeHole", "Position": [-2, 0]}, {"ID": "RopeHole", "Position": [2, 0]}, {"ID": "RopeHole", "Position": [2.1, 2]}
        """;

    private readonly MinigameScene scene = new();

    private HeadlessHost Host => scene.Host;
    /// <summary>
    /// Fails on a stage that was started without ropes.
    /// </summary>
    private static Rope Rope => Game.Ropes[0];

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_rope_works_only_while_both_ends_hang_within_its_length()
    {
        Start(Pins, ropes: 1);
        List<string> heard = [];
        GlorbrinHandler.I.OnPut = () => heard.Add("put");
        GlorbrinHandler.I.OnActiveRope = () => heard.Add("active");
        Assert.Equal(-5, Rope.FirstHandle.Node.Position.Y, 0.01f);
        Assert.Same(Rope.FirstHandle.Node, GlorbrinHandler.I.GetNotUsedRopeHandle());

        Hang(Host, Rope, Game.RopeHoles[0], Game.RopeHoles[1]);
        // Hanging the second end reports the working rope before it reports the put.
        Assert.Equal(["put", "active", "put"], heard);
        Assert.True(Host.Draw().Quads.Exists(quad => quad.Page == Sprite.Parse("LineGreen").Page));
        Assert.Null(GlorbrinHandler.I.GetNotUsedRopeHandle());
        Assert.Same(Game.RopeHoles[2].Node, GlorbrinHandler.I.GetEmptyHole());

        // Moves the second end to the pin that is out of range. The rope hangs there without
        // working, and the pin it left must be free again.
        Hang(Host, Rope, Game.RopeHoles[0], Game.RopeHoles[2]);
        Assert.False(Rope.IsWorking);
        Assert.Null(Game.RopeHoles[1].ConnectedHandle);

        var slime = Launch(SlimeType.Blue, new Vector2(0, 3));
        Host.Run(1.1f);
        Assert.True(slime.Rigid.Position.Y < -1, "A red rope stops nobody.");
    }

    /// <summary>
    /// The snapping distance to the pin at (-2, 0) lies between 0.98 and 1.02. Beyond it the end
    /// stays where it was dropped, and an end dragged too far is held back by the rope's length.
    /// </summary>
    [Theory]
    [InlineData(-2, 0.98f, true, -2, 0)]
    [InlineData(-2, 1.02f, false, -2, 1.02f)]
    [InlineData(-9, -12, false, -5.2f, -6.6f)]
    public void A_dropped_end_snaps_to_a_near_pin_or_stays_within_reach(float x, float y, bool isPinned, float endX, float endY)
    {
        Start(Pins, ropes: 1);
        Drag(Host, Rope.FirstHandle.Node.Position, new Vector2(x, y));
        Host.Run(1);

        Assert.Equal(isPinned, Rope.FirstHandle.Combine);
        AssertNear(new Vector2(endX, endY), Rope.FirstHandle.Node.Position);
    }

    /// <summary>
    /// The cannon stands at (-4, 5), and the three drops lie on it or up to 0.9 beside it. The end
    /// has to move aside, or the next press would pick it up instead of firing the cannon.
    /// </summary>
    [Theory]
    [InlineData(-4, 5)]
    [InlineData(-4.3f, 5.1f)]
    [InlineData(-3.2f, 4.6f)]
    public void An_end_that_is_dropped_on_a_jar_makes_way_for_the_next_press_and_can_be_taken_up_again(float x, float y)
    {
        Start($"{Cannon}, {Pins}", ropes: 1);
        Drag(Host, Rope.FirstHandle.Node.Position, new Vector2(x, y));
        Host.Run(1);

        Host.Press(new Vector2(x, y));
        Host.Release();
        Assert.Single(Game.Slimes);

        // Asks for the position anew, because the end is no longer where it was dropped.
        Drag(Host, Rope.FirstHandle.Node.Position, new Vector2(-2, 0));
        Assert.True(Rope.FirstHandle.Combine);
    }

    [Fact]
    public void The_shop_calls_for_a_slime_while_too_few_are_left_and_one_can_be_paid_for()
    {
        scene.Start($"{Cannon}, {BlueHouse}", money: 99, items: "\"SlimeBlue\"");
        var badge = Game.GetItem(ItemType.SlimeBlue)!.Node.FindBelow("NeededBadge")!;
        Assert.False(badge.IsActive);

        // With one slime loaded the single house is provided for; an empty cannon leaves it
        // wanting, and 99 is enough to pay for a slime.
        Game.SlimeCannons[0].RemainCount = 0;
        Host.Step();
        Assert.True(badge.IsActive);

        Host.Tap(Game.GetItem(ItemType.SlimeBlue)!.Node);
        Host.Step();
        Assert.Equal((1, false), (Game.SlimeCannons[0].RemainCount, badge.IsActive));
    }

    [Fact]
    public void A_rope_sags_throws_a_slime_back_at_its_own_speed_swings_and_comes_to_rest()
    {
        Start(Pins, ropes: 1);
        Hang(Host, Rope, Game.RopeHoles[0], Game.RopeHoles[1]);
        // The rope has to hang still before its rest height is measured, as the later comparisons
        // build on it.
        Host.Run(3);
        var middle = Rope.Parts[3].Node;
        float rest = middle.Position.Y;
        Assert.InRange(rest, -0.2f, -0.05f);

        var slime = Launch(SlimeType.Blue, new Vector2(0.2f, 0.7f), new Vector2(-3, -3.5f));
        Host.RunUntil(() => slime.Rigid.Velocity.Y > 0, limitSeconds: 0.3f);
        // The slime is launched at about 4.6, yet leaves at RopePower whatever its speed was on
        // arrival.
        Assert.Equal(ResourceManager.I.RopePower, slime.Rigid.Velocity.Length(), 0.001f);
        // A plain mirror image of the launch would give 3 / -3.5, about -0.86. Falling makes the
        // path steeper before the contact, hence the smaller range.
        Assert.InRange(slime.Rigid.Velocity.X / slime.Rigid.Velocity.Y, -0.8f, -0.65f);

        // Waits for the dip below the rest height and then for the swing above it. A rope that
        // merely sank back would fail the second wait.
        Host.RunUntil(() => middle.Position.Y < rest - 0.1f, limitSeconds: 0.2f);
        Host.RunUntil(() => middle.Position.Y > rest + 0.03f, limitSeconds: 0.4f);
        Host.Run(3);
        Assert.Equal(rest, middle.Position.Y, 0.005f);
    }

    /// <summary>
    /// In both rows the count is half the length, rounded up, plus one: 1.5 gives 1 + 1 and 15
    /// gives 8 + 1.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 2)]
    [InlineData(15, 9)]
    public void An_elastic_rope_gets_a_part_for_every_two_units(float length, int parts)
    {
        Start(Pins, ropes: 1);
        Rope.LastHandle.Move(Rope.FirstHandle.Node.Position + new Vector2(0, length));
        Rope.ElasticPart();
        Host.Step();

        Assert.Equal(parts, Rope.Parts.Count);
        // Compares order as well as number, so parts left over from the shorter rope would show.
        Assert.Equal(Rope.Parts.Select(part => part.Node), Rope.Node.Children);
    }

    [Fact]
    public void A_slime_is_drawn_evenly_between_the_steps_and_returns_on_the_other_side()
    {
        Start();
        var slime = Launch(SlimeType.Blue, new Vector2(-2, 12), new Vector2(-6, 0));
        Host.Step(3);
        for (int frame = 0; frame < 12; frame++)
        {
            float before = slime.Node.Position.X;
            Host.Step();
            // A speed of 6 at 60 frames a second is 0.1 per frame. Drawing the bare physics
            // positions would show uneven steps if the two rates differ.
            Assert.Equal(-0.1f, slime.Node.Position.X - before, 0.001f);
        }

        Host.RunUntil(() => slime.Rigid.Position.X > 0, limitSeconds: 1);
        // Past the left edge the slime comes back at x = 5.5 with its speed unchanged.
        Assert.Equal((5.5f, -6), (slime.Rigid.Position.X, slime.Rigid.Velocity.X));
    }

    [Theory]
    [InlineData(SlimeType.Blue, false)]
    [InlineData(SlimeType.Pink, true)]
    public void Only_slimes_of_different_colours_meet(SlimeType other, bool bounces)
    {
        Start();
        var left = Launch(SlimeType.Blue, new Vector2(-1, 0), new Vector2(4, 0));
        var right = Launch(other, new Vector2(1, 0), new Vector2(-4, 0));
        // Ends either when the left slime has turned back or when it has passed through and is
        // beyond x = 1.
        Host.RunUntil(() => left.Rigid.Velocity.X < 0 || left.Rigid.Position.X > 1);

        Assert.Equal(bounces, left.Rigid.Velocity.X < 0);
        // Slimes that bounce leave at 8.5 instead of the 4 they came with; those that pass through
        // must not get that speed.
        Assert.All([left, right], slime => Assert.Equal(bounces, Math.Abs(slime.Rigid.Velocity.Length() - 8.5f) < 0.001f));
    }

    [Fact]
    public void A_slime_hopes_near_a_house_bounces_off_the_wrong_one_and_is_sad_before_it_is_lost()
    {
        Start();
        var slime = Launch(SlimeType.Pink, new Vector2(2.2f, 6), new Vector2(5, 0));
        var figure = slime.Node.GetBelow<SkeletonView>()!;
        Host.Run(0.3f);
        Assert.Equal("Hope", figure.Playing(0));
        // The blue house has thrown the pink slime back to the left, and the figure is mirrored to
        // face the way it flies.
        Assert.True(slime.Rigid.Velocity.X < 0 && figure.Node.Scale.X < 0);

        Host.RunUntil(() => figure.Playing(0) == "Sad", limitSeconds: 3);
        Host.RunUntil(() => !slime.IsAlive(), limitSeconds: 1);
        // The shaking and the red light are still there 0.2 s after the loss and must have gone
        // back to exactly zero by 0.5 s.
        Host.Run(0.2f);
        Assert.NotEqual(Vector2.Zero, Camera.Center);
        Assert.True(Host.Find("WarningLight").Get<Group>()!.Alpha > 0.9f);

        Host.Run(0.3f);
        Assert.Equal(Vector2.Zero, Camera.Center);
        Assert.Equal(0, Host.Find("WarningLight").Get<Group>()!.Alpha);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_players_switches_for_effects_and_shaking_count_here_too(bool areOn)
    {
        var played = Stage.Provide(new SoundRecorder()).Played;
        UserContainer.Setting.IsSFXOn = UserContainer.Setting.IsCameraShake = areOn;
        // Applies the switch that was just set; the setting alone does not reach the sound manager
        // here.
        Quorvan.SoundManager.I.RefreshMuteSFX();
        Start();

        Host.Tap(Game.SlimeCannons[0].Node);
        Launch(SlimeType.Blue, new Vector2(0, -9.5f));
        // The light comes with either setting, so it marks the moment of the loss even when
        // shaking and effects are off.
        Host.RunUntil(() => Host.Find("WarningLight").Get<Group>()!.Alpha > 0, limitSeconds: 1);
        Host.Step(2);

        Assert.Equal(areOn ? ["sfx_slimeAppear", "sfx_slimeDeath"] : [], played.Select(sound => sound.Name));
        Assert.Equal(areOn, Camera.Center != Vector2.Zero);
    }

    /// <summary>
    /// An empty Position puts the hazard in the centre, below the slime. A saw bursts even when it
    /// stands still, and its size widens its reach to 1.4. Spikes of length 3 catch a slime at 1.3
    /// but not at the end, 1.5. Turned by 180 degrees they show their bar, which throws the slime
    /// back.
    /// </summary>
    [Theory]
    [InlineData("""{"ID": "CircularSaw", "Length": 1, "Speed": 2, "Size": 1, "Position": [], "Rotation": []}""", 0, true)]
    [InlineData("""{"ID": "CircularSaw", "Length": 1, "Speed": 0, "Size": 2, "Position": [], "Rotation": []}""", 1.4f, true)]
    [InlineData("""{"ID": "Thorn", "Length": 3, "Position": [], "Rotation": []}""", 1.3f, true)]
    [InlineData("""{"ID": "Thorn", "Length": 3, "Position": [], "Rotation": []}""", 1.5f, false)]
    [InlineData("""{"ID": "Thorn", "Length": 3, "Position": [], "Rotation": [0, 0, 180]}""", 0, false)]
    public void Blades_and_spikes_burst_a_slime_and_the_bar_throws_it_back(string hazard, float x, bool bursts)
    {
        Start(hazard);
        var slime = Launch(SlimeType.Pink, new Vector2(x, 2));
        // Stops at the first contact of either kind, before the burst effect has had time to fade.
        Host.RunUntil(() => slime.IsGone || slime.Rigid.Velocity.Y > 0, limitSeconds: 1);

        Assert.Equal(bursts, Host.IsShown("vfx_sliemDeath_red"));
        Host.Run(1.1f);
        Assert.False(Host.IsShown("vfx_sliemDeath_red"));
    }

    [Fact]
    public void A_blade_shuttles_along_its_turned_rail()
    {
        Start("""{"ID": "CircularSaw", "Length": 3, "Speed": 2, "Size": 1, "Position": [1, 1], "Rotation": [0, 0, 90]}""");
        var blade = Host.Find("Blade");
        Host.Run(1.1f);
        // The quarter turn makes the rail upright, so x stays 1. From here to the next check the
        // blade climbs 2.4 in 1.2 s, which at speed 2 leaves no time for a turn.
        AssertNear(new Vector2(1, -0.2f), blade.Position, 0.08f);
        Host.Run(1.2f);
        AssertNear(new Vector2(1, 2.2f), blade.Position, 0.08f);
    }

    [Fact]
    public void A_balloon_throws_back_one_slime_and_lets_the_others_pass_until_it_has_grown_again()
    {
        Start("""{"ID": "Balloon", "Skin": "Random", "Position": []}""");

        // The waits add up: the first slime bounces within 0.3 s, the next two pass while the
        // balloon is gone, and the fourth starts 1.1 s after the first and meets it again.
        Assert.Equal([true, false, false, true], new[] { 0.3f, 0.4f, 0.4f, 0.3f }.Select(seconds =>
        {
            var slime = Launch(SlimeType.Blue, new Vector2(0, 1.2f), new Vector2(0, -8));
            Host.Run(seconds);
            // Takes the slime away before the next is launched, so that one slime at a time meets
            // the balloon. Its last velocity can still be read.
            slime.Destroy();
            return slime.Rigid.Velocity.Y > 0;
        }));
    }

    [Fact]
    public void A_coin_pays_and_the_shop_sells_for_as_long_as_the_money_lasts()
    {
        scene.Start($$"""{{Cannon}}, {{Cannon}}, {{BlueHouse}}, {"ID": "Money", "Position": [], "Rotation": []}""", money: 50,
            items: """ "Rope", "SlimeBlue" """);
        Host.Tap(Game.GetItem(ItemType.Rope)!.Node);
        // The rope costs 100 and there are 50, so the tap buys nothing and brings up the finger as
        // a hint.
        Assert.Empty(Game.Ropes);
        Assert.True(Host.IsShown("UICellItem/UIFinger"));

        var slime = Launch(SlimeType.Blue, new Vector2(0, 1));
        Host.RunUntil(() => Game.Money > 50, limitSeconds: 1);
        Assert.Equal(("+100", "150"), (Host.Read(nameof(UIFloatingText)), Host.Read("MoneyText")));
        // The slime flies on downwards: a coin is collected without throwing it back.
        Assert.True(slime.Rigid.Velocity.Y < 0);

        Host.Tap(Game.GetItem(ItemType.Rope)!.Node);
        Assert.Equal("-100", Host.Read(nameof(UIFloatingText)));
        Host.Tap(Game.GetItem(ItemType.SlimeBlue)!.Node);
        Host.Tap(Game.GetItem(ItemType.SlimeBlue)!.Node);
        Assert.Single(Game.Ropes);
        // After the rope 50 are left, which pays for one slime but not for two. It goes into the
        // first cannon, making 2 and 1.
        Assert.Equal([2, 1], Game.SlimeCannons.Select(cannon => cannon.RemainCount));
        Assert.False(Host.IsShown("UIFinger"));

        Host.Run(1.1f);
        Assert.False(Host.IsShown(nameof(UIFloatingText)));
    }

    [Fact]
    public void An_empty_cannon_still_reports_its_press_and_one_under_a_button_is_not_pressed()
    {
        Start("""{"ID": "SlimeCannon", "SlimeType": "Pink", "SlimeCount": 3, "Position": [4.7, 9], "Rotation": []}""");
        int presses = 0;
        GlorbrinHandler.I.OnUseSlimeCannon = () => presses++;

        // This is the cannon that Start adds itself, with one slime. The second tap finds it empty
        // and fires nothing, but is still reported.
        Host.Tap(Game.SlimeCannons[0].Node);
        Host.Tap(Game.SlimeCannons[0].Node);
        Assert.Equal((2, 1), (presses, Game.Slimes.Count));

        // The cannon from this test lies under the Retry button. The button takes the press, so
        // the count stays at 2.
        Host.Press("Retry");
        Assert.Equal(2, presses);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual, float tolerance = 0.02f) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"{actual} is not near {expected}.");

    /// <summary>A loaded cannon and a house keep the stage from ending.</summary>
    private void Start(string? more = null, int ropes = 0) =>
        scene.Start(more is null ? $"{Cannon}, {BlueHouse}" : $"{Cannon}, {BlueHouse}, {more}", ropes);
}

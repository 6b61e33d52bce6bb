/*
 * Checks what plays over time: particle effects and timelines. Tests show a layout in a
 * HeadlessHost, run it for a number of frames or seconds, and then compare play states, summed
 * signals or the middles of drawn quads. Quads is the surface that records those middles, one for
 * each quad, and Counter is the component whose method the timelines call by name. Frame counts
 * matter here: sixty steps make up one second.
 */
namespace Quorvan.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_effect_plays_until_its_last_child_has_ended_and_again_when_shown_anew()
    {
        var effect = Show("""
            Burst | Particles
              Sparks | Particles Sprite=white Life=0.1,0.3
              Smoke | Particles Sprite=white Delay=0.2 Rate=10 For=0.3 Life=0.5
            """);
        // The smoke decides: a delay of 0.2, births for 0.3 and a last life of 0.5 add up to 1,
        // while sparks are gone after 0.3 at the latest.
        Assert.Equal(1, effect.LongestDuration, 4);

        for (int showing = 0; showing < 2; showing++)
        {
            // After 59 frames the second is not yet over; the next step ends it. The second round
            // proves that hiding and showing starts the effect from the beginning.
            host.Step(59);
            Assert.True(effect.IsPlaying);
            host.Step();
            Assert.False(effect.IsPlaying);
            Assert.Empty(Drawn());

            effect.SetActive(false);
            effect.SetActive(true);
        }
    }

    [Fact]
    public void A_stopped_loop_lets_its_last_particles_live_out()
    {
        var fire = Show("Fire | Particles Sprite=white Loop Rate=10 Life=0.5");
        // The extra 0.05 puts the count halfway between two births. Ten births a second with lives
        // of 0.5 leave five alive.
        host.Run(5.05f);
        Assert.Equal(5, Drawn().Count);

        fire.Stop();
        // At 5.35 only the particles born at 4.9 and 5.0 are still within their 0.5 seconds. After
        // another 0.3 these have ended too, and only then does playing end.
        host.Run(0.3f);
        Assert.Equal(2, Drawn().Count);
        host.Run(0.3f);
        Assert.False(fire.IsPlaying);
    }

    [Fact]
    public void A_trail_stays_behind_a_shot()
    {
        var trail = Show("Shot | Particles Sprite=white Loop Trail Rate=10 Life=1");
        // Ten births a second means one every six frames, and the node moves one unit per frame,
        // so births lie at 0, 6 and 12. The draw at the start of each pass is thrown away; it
        // makes sure that drawing between steps does not disturb the trail.
        for (int frame = 0; frame < 15; frame++)
        {
            Drawn();
            trail.Node.Position += Vector2.UnitX;
            host.Step();
        }

        Assert.Equal([0, 6, 12], Drawn().Select(position => MathF.Round(position.X)));
    }

    [Fact]
    public void Drawing_takes_neither_random_numbers_nor_memory()
    {
        Show("Fountain | Particles Sprite=white Loop Trail Count=20 Rate=30 Life=0.5,1 Speed=100,300 Gravity=200 Aim");
        host.Run(1);
        var surface = new Quads();
        // The first draw lets the list grow. Clear keeps its capacity, and no frame passes in
        // between, so the measured draw adds the same quads without the list allocating.
        Renderer.Draw(surface);
        surface.Middles.Clear();
        // Seeding twice with the same number makes the sequence repeat. Had the draw taken a
        // value, the one read afterwards would differ from next.
        Chance.Seed(7);
        float next = Chance.Value;
        Chance.Seed(7);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Renderer.Draw(surface);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(next, Chance.Value);
    }

    [Theory]
    [InlineData(Stage.FrameSeconds)]
    [InlineData(0.4f)]
    [InlineData(5)]
    public void Each_signal_of_a_timeline_fires_once_however_long_the_frames_are(float frameSeconds)
    {
        // The signals sit at the start, the middle and the very end. Their amounts 1, 10 and 100
        // each own a digit of the sum, so a lost or repeated signal shows at once. Frames of 5
        // seconds pass over the whole timeline in one step.
        var counter = host.Show("Show | Timeline Duration=1 AutoPlay | Counter | SignalTrack Signals=[0:Add:1 0.5:Add:10 1:Add:100]");
        host.Step(200, frameSeconds);

        Assert.Equal(111, counter.Get<Counter>()!.Sum);
        Assert.Equal(PlayState.Stopped, counter.Get<Timeline>()!.State);
    }

    [Fact]
    public void A_timeline_can_be_paused_and_wound_without_firing_what_it_skips()
    {
        var show = host.Show("""
            Show | Timeline Duration=2 | Counter | SignalTrack Signals=[1:Add:1]
              Boss at=5,0 | ActivationTrack Clips=[1.2,1.8] | MotionTrack X=0:0,2:-4
            """);
        var timeline = show.Get<Timeline>()!;
        var boss = show.Find("Boss")!;
        timeline.Play();
        host.Run(0.5f);
        timeline.Pause();
        host.Run(3);
        // The track adds to the authored place: at 0.5 of 2 seconds it gives -1, so the boss is at
        // 5 - 1 = 4. Three seconds of pause change nothing.
        Assert.Equal((false, 4), (boss.IsActive, MathF.Round(boss.Position.X, 2)));

        // Setting the time poses the nodes at once, without a step: 5 - 3 = 2, inside the clip
        // from 1.2 to 1.8. The signal at 1 is jumped over and stays unfired to the end.
        timeline.Time = 1.5f;
        Assert.Equal((true, 2), (boss.IsActive, boss.Position.X));

        timeline.Resume();
        host.Run(0.5f);
        Assert.Equal((false, false, 0), (boss.IsActive, timeline.IsPlaying, show.Get<Counter>()!.Sum));
    }

    [Fact]
    public void The_build_finds_a_signal_that_nobody_takes()
    {
        // Counter has a method Add but no Subtract. Check must report this as its one problem,
        // without the timeline being played.
        Assets.AddLayouts("Show | Counter | SignalTrack Signals=[1:Subtract:1]");
        Assert.Contains("Subtract", Assert.Single(Assets.FindTemplate("Show")!.Check()).Message);
    }

    private static List<Vector2> Drawn()
    {
        var surface = new Quads();
        Renderer.Draw(surface);
        return surface.Middles;
    }

    private Particles Show(string layout) => host.Show(layout).Get<Particles>()!;

    private sealed class Counter : Component
    {
        /// <summary>
        /// Signals in the layouts name Add as text, so renaming it means changing them as well.
        /// </summary>
        public int Sum { get; private set; }

        public void Add(int amount) => Sum += amount;
    }

    private sealed class Quads : ISurface
    {
        public List<Vector2> Middles { get; } = [];

        public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint) =>
            Middles.Add((a.Position + c.Position) / 2);

        public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) { }

        public void PushClip(Rect box) { }

        public void PopClip() { }
    }
}

/*
 * Moves, scales and fades two nodes and checks when tweens end, what they report and where they
 * leave the node. Popup lies under a Canvas and carries an authored Tweener; Monster lies outside
 * it and so follows the scaled game clock. Tests start tweens on either node, step the host at 60
 * frames a second, and compare the node's values and the callbacks noted in told.
 */
namespace Quorvan.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node popup, monster;
    private readonly List<string> told = [];

    public TweenTests()
    {
        var scene = host.Show("""
            Scene
              Screen | Canvas
                Popup | Group | Tweener Kind=Move From=0,-100 Duration=0.5 Delay=0.1 Loops=2 Ease=Linear
              Monster
            """);
        popup = scene.Find("Screen/Popup")!;
        monster = scene.Find("Monster")!;
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_pause_holds_the_battlefield_but_not_the_interface()
    {
        Clock.Scale = 0;
        var closing = popup.TweenScale(0.7f, 0.3f).WithEase(Ease.InBack);
        monster.TweenScale(2, 0.3f);

        // 0.3 seconds are 18 frames, so the tween is still running after 17. Popup runs on
        // although the clock's scale is 0, while Monster keeps its scale of 1.
        host.Step(17);
        Assert.False(closing.IsDone);
        host.Step();

        Assert.True(closing.IsDone);
        Assert.Equal((new Vector2(0.7f), Vector2.One), (popup.Scale, monster.Scale));
    }

    [Theory]
    [InlineData("hide", true)]
    [InlineData("complete", true)]
    [InlineData("stop", false)]
    [InlineData("release", false)]
    public void Only_a_tween_that_reaches_its_end_completes_but_every_one_ends(string fate, bool completes)
    {
        var fading = popup.Get<Group>()!.TweenAlpha(0, 0.3f).OnComplete(() => told.Add("complete"));
        host.Run(0.1f);

        Action meet = fate switch
        {
            "hide" => () => popup.SetActive(false),
            "complete" => () => Tweens.Complete(popup),
            "stop" => () => Tweens.Stop(popup),
            _ => popup.Release,
        };
        meet();
        host.Run(1);

        Assert.True(fading.IsDone);
        Assert.Equal(completes ? ["complete"] : [], told);
        // Hiding and completing jump to the end value 0. Stopping and releasing leave the alpha
        // where it was after 0.1 of 0.3 seconds.
        Assert.Equal(completes, popup.Get<Group>()!.Alpha == 0);
        Assert.Empty(Tweens.Running);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(10, 1)]
    [InlineData(40, 0.5f)]
    public void A_punch_swells_by_its_strength_and_ends_exactly_where_it_began(int vibrato, float elasticity)
    {
        popup.Scale = new Vector2(0.93f);
        // The second loop shows whether the punch starts again from 0.93 rather than from where
        // the first left the scale.
        popup.PunchScale(0.1f, 0.2f, vibrato, elasticity).WithLoops(2);

        float largest = 0;
        // The condition runs between frames and notes the largest scale on the way; its first half
        // is true from the start and just carries the assignment. The peak should be near 0.93 +
        // 0.1 = 1.03.
        host.RunUntil(() => (largest = Math.Max(largest, popup.Scale.X)) > 0 && !Tweens.IsRunning(popup));

        Assert.InRange(largest, 0.99f, 1.031f);
        Assert.Equal(new Vector2(0.93f), popup.Scale);
    }

    [Fact]
    public void A_change_by_an_amount_adds_to_what_else_moves_the_node()
    {
        monster.TweenMoveBy(new Vector2(4, 0), 0.5f).WithEase(Ease.OutElastic);
        host.Run(0.2f);
        monster.Position += new Vector2(10, 0);
        host.Run(0.3f);

        // The tween adds its change per frame instead of setting a position, so the 10 added
        // halfway survives: 4 + 10.
        Assert.Equal(14, monster.Position.X, 3);
    }

    [Fact]
    public void No_duration_applies_inside_the_call_and_still_completes()
    {
        popup.TweenTurn(90, 0).OnComplete(() => told.Add("complete"));
        Assert.Equal(90, popup.LocalRotation);

        // The callback is attached after the turn has been applied, so completion has to wait for
        // the next frame to be heard.
        host.Step();
        Assert.Single(told);
    }

    [Fact]
    public void An_endless_sequence_plays_every_round_like_the_first()
    {
        new Sequence(monster)
            .Append(monster.TweenScale(2, 0.2f).WithEase(Ease.Linear))
            .Append(monster.TweenScale(4, 0.2f).WithEase(Ease.Linear))
            .Join(monster.TweenMoveBy(new Vector2(0, 6), 0.2f).WithEase(Ease.Linear))
            .AppendPause(0.2f)
            .WithLoops(Tween.Endless);

        // A round lasts 0.6 seconds and is sampled at 0.1, 0.3 and 0.5. The 3 lies halfway from 2
        // to 4, so the second tween takes its start when its turn comes. The next round has to
        // begin at scale 1 and height 0 again, not at 4 and 6.
        host.Run(0.1f);
        for (int round = 0; round < 3; round++)
        {
            foreach (var (scale, height) in new[] { (1.5f, 0f), (3, 3), (4, 6) })
            {
                Assert.Equal(scale, monster.Scale.X, 2);
                Assert.Equal(height, monster.Position.Y, 2);
                host.Run(0.2f);
            }
        }
    }

    [Fact]
    public void A_failing_tween_is_logged_once_and_the_others_go_on()
    {
        Tweens.Run(monster, 1, _ => throw new InvalidOperationException());
        monster.TweenTurn(90, 1);
        host.Run(1);

        // A single error after 60 frames means that the tween was dropped at its first failure.
        Assert.Single(host.TakeErrors());
        Assert.Equal(90, monster.LocalRotation);
    }

    [Fact]
    public void An_authored_tween_tells_its_steps_forwards_and_backwards_even_while_hidden()
    {
        var slide = popup.Get<Tweener>()!;
        slide.StepCompleted += () => told.Add("step");
        slide.Completed += () => told.Add("complete");
        slide.Rewound += () => told.Add("rewound");

        slide.Restart();
        Assert.Equal(-100, popup.AnchoredPosition.Y);
        popup.SetActive(false);
        // A delay of 0.1 and two loops of 0.5 seconds make 1.1. This authored tween keeps playing
        // under a hidden node, whereas one started by code is completed by hiding.
        host.Run(1.1f);
        Assert.Equal(0, popup.AnchoredPosition.Y);

        // Playing a tween that is already at its end does nothing. Backwards it needs 1 second for
        // the two loops, without the delay.
        slide.Play();
        Assert.False(slide.IsPlaying);
        slide.PlayBackwards();
        host.Run(1);

        Assert.Equal(["step", "step", "complete", "step", "step", "rewound"], told);
        Assert.Equal(-100, popup.AnchoredPosition.Y);
    }

    /// <summary>
    /// Points without a time are spread evenly from 0 to 1, so "2,4" gives 2.5 at a quarter.
    /// Between two equal points the curve stays flat, and outside its range it holds the first or
    /// last value.
    /// </summary>
    [Theory]
    [InlineData("0", 0.5f, 0)]
    [InlineData("2,4", 0.25f, 2.5f)]
    [InlineData("0,1,0", 0.5f, 1)]
    [InlineData("0,0.1:1,0.9:1,0", 0.3f, 1)]
    [InlineData("0.5:3,2:7", -1, 3)]
    [InlineData("0.5:3,2:7", 9, 7)]
    public void A_curve_passes_through_its_points_without_overshooting(string curve, float at, float value) =>
        Assert.Equal(value, Curve.Parse(curve).Evaluate(at), 4);

    [Fact]
    public void Points_out_of_order_are_refused() => Assert.Throws<FormatException>(() => Gradient.Parse("0.6:#FFFFFF,0.2:#000000"));
}

/*
 * Checks the boss's health bar alone on a canvas, without a battle. Health is given in lines: 1.5
 * means the second line half full. `Init` sets the number of lines and the colours, `Set` reports
 * a hit, and the host's frames then move the images that the tests read.
 */
namespace Quorvan.Tests;

public sealed class BossBarTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly BossHealthBar bar;

    public BossBarTests()
    {
        Launch.Prepare();
        bar = host.Show("Page fill | Canvas\n  Bar use=BossHealthBar").GetBelow<BossHealthBar>()!;
    }

    private Image Main => Picture("HealthProgressImage");
    private Image Trail => Picture("HealthProgressSubImage");
    private Image Next => Picture("HealthNextImage");

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_loss_within_a_line_shows_at_once_and_the_trail_follows_at_a_line_a_second()
    {
        bar.Init("100", 1, isGold: false);
        bar.Set(0.6f, "60");
        Assert.Equal((0.6f, 1), (Main.Fill, Trail.Fill));

        host.Run(0.2f);
        Assert.Equal(0.8f, Trail.Fill, 0.02f);
        // At a line a second the trail would reach 0.5 by now, but it stops at the main bar's 0.6.
        host.Run(0.3f);
        Assert.Equal(0.6f, Trail.Fill);
        Assert.False(host.IsShown("HealthLineText"));
    }

    [Theory]
    [InlineData(2, new[] { 1.2f, 0.9f }, 1, 0.9f)]
    [InlineData(3, new[] { 1.5f }, 2, 0.5f)]
    [InlineData(3, new[] { 2.0000002f }, 2, 1)]
    [InlineData(6, new[] { 5.9f, 0.25f }, 1, 0.25f)]
    [InlineData(3, new[] { 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 2.25f }, 3, 0.25f)]
    public void The_bar_ends_on_the_line_of_the_last_hit_at_any_frame_rate(int lines, float[] hits, int line, float fill)
    {
        foreach (int rate in (int[])[10, 30, 60, 144])
        {
            bar.Init("", lines, isGold: false);
            foreach (float hit in hits)
            {
                bar.Set(hit, "");
                // About a tenth of a second between hits, whatever the rate: 1 frame at 10, 14 at
                // 144.
                host.Step(rate / 10, 1f / rate);
            }

            host.Step(rate * 4, 1f / rate);
            Assert.Equal(fill, Main.Fill, 1e-4f);
            Assert.Equal(fill, Trail.Fill, 1e-4f);
            Assert.Equal(BattleGraphics.I.MultiLineBossColor[line - 1], Main.Color);
            Assert.Equal(line > 1 ? $"x{line}" : null, host.IsShown("HealthLineText") ? host.Read("HealthLineText") : null);
        }
    }

    [Fact]
    public void A_killing_blow_takes_the_next_line_away_at_once_and_empties_the_bar()
    {
        bar.Init("", 3, isGold: false);
        Assert.Equal(BattleGraphics.I.MultiLineBossColor[1], Next.Color);

        bar.Set(0, "0");
        // The first check runs before any frame has passed, since the step comes at the end of
        // each round.
        for (int frame = 0; frame < 120; frame++, host.Step())
            Assert.Equal(0, Next.Alpha);
        Assert.Equal((0, 0), (Main.Fill, Trail.Fill));
    }

    [Fact]
    public void The_gold_cave_drains_gold_and_then_the_boss_without_counting_lines()
    {
        bar.Init("", 2, isGold: true);
        Assert.Equal((BattleGraphics.I.GoldCaveNormalColor, BattleGraphics.I.GoldCaveBossColor), (Main.Color, Next.Color));
        Assert.False(host.IsShown("HealthLineText"));

        bar.Set(0.5f, "");
        host.Run(1);
        Assert.Equal((BattleGraphics.I.GoldCaveBossColor, 0), (Main.Color, Next.Alpha));
    }

    private Image Picture(string name) => bar.Node.FindBelow(name)!.Get<Image>()!;
}

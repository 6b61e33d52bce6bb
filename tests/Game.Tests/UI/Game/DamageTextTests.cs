namespace Quorvan.Tests;

/// <summary>Whether the numbers of a crowded boss fight can be read, judged by their rectangles in every frame.</summary>
public sealed class DamageTextTests
{
    [Theory]
    [InlineData(244)]
    [InlineData(215)]
    [InlineData(187)]
    public void A_number_in_a_late_boss_fight_shows_whole_or_not_at_all(int stage)
    {
        const int Frames = 900;
        using var scene = GameScene.Advanced(() => GameScene.Progress.Stage = stage);
        GameScene.Battle.StartBossWave();
        var boss = scene.AwaitBoss();
        var root = Scenes.Find("DamageRoot")!;
        var bar = scene.Host.Find("HealthBackImage");
        int shown = 0;
        int spoiledFrames = 0;

        for (int frame = 0; frame < Frames; frame++)
        {
            boss.SetFullHealth();
            GameScene.Hero.SetFullHealth();
            scene.Host.Step();

            var free = root.WorldRect with { Max = root.WorldRect.Max with { Y = bar.WorldRect.Min.Y } };
            var numbers = root.Children.Where(number => number.IsActive).ToList();
            bool isSpoiled = false;
            for (int i = 0; i < numbers.Count; i++)
            {
                var digits = DigitsOf(numbers[i]);
                var covers = numbers.Skip(i + 1).Select(PlateOf).Where(digits.Overlaps).ToList();
                if (covers.Any(cover => Holds(cover, digits)))
                    continue;

                shown++;
                isSpoiled |= covers.Count > 0 || !Holds(free, digits);
            }

            if (isSpoiled)
                spoiledFrames++;
        }

        Assert.True(shown > Frames, $"Only {shown} numbers were seen in {Frames} frames.");
        Assert.True(spoiledFrames <= Frames / 100, $"A number was partly covered or cut in {spoiledFrames} of {Frames} frames.");
    }

    private static bool Holds(Rect outer, Rect inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);

    /// <summary>Digits and capitals are about three quarters of the font's size high.</summary>
    private static Rect DigitsOf(Node number)
    {
        var text = number.FindBelow("DamageText")!.Get<Text>()!;
        var size = new Vector2(Math.Min(text.PreferredSize().X, text.Node.Size.X), 0.75f * text.Size);
        return Rect.Around(text.Node.Rect.Center, size).Transformed(text.Node.ToWorld);
    }

    private static Rect PlateOf(Node number) => number.FindBelow("Plate")!.WorldRect;
}

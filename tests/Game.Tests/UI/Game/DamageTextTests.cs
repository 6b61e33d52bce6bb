/*
 * Runs a boss fight for 900 frames and looks at the active damage numbers in each. A frame is
 * spoiled if a number leaves the free area or touches another one.
 */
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
            // Both are healed every frame, so neither dies before the count is done.
            boss.SetFullHealth();
            GameScene.Hero.SetFullHealth();
            scene.Host.Step();

            // The free area is the root's rectangle, cut off at the lower edge of the health bar.
            var free = root.WorldRect with { Max = root.WorldRect.Max with { Y = bar.WorldRect.Min.Y } };
            var numbers = root.GetAllBelow<Text>().FindAll(text => text is { Name: "DamageText", IsActive: true }).ConvertAll(LettersOf);
            shown += numbers.Count;
            // A number overlaps itself, so only a count above 1 means a collision.
            if (numbers.Exists(letters => !free.Contains(letters) || numbers.Count(letters.Overlaps) > 1))
                spoiledFrames++;
        }

        // Guards against passing because hardly any numbers appeared.
        Assert.True(shown > Frames, $"Only {shown} numbers were seen in {Frames} frames.");
        Assert.Equal(0, spoiledFrames);
    }

    /// <summary>Digits and capitals are about three quarters of the font's size high.</summary>
    private static Rect LettersOf(Text text)
    {
        var size = new Vector2(text.PreferredSize().X, 0.75f * text.Size);
        return Rect.Around(text.Node.Rect.Center, size).Transformed(text.Node.ToWorld);
    }
}

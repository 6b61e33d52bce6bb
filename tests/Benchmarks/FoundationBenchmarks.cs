/*
 * Measures two kinds of work without drawing: mixing the sound of a sixtieth of a second, and the
 * big-number arithmetic of a hundred hits.
 */
namespace Quorvan.Tests;

public static class FoundationBenchmarks
{
    /// <summary>What the audio thread does in the time of one frame.</summary>
    [Benchmark]
    public static Action A_sixtieth_of_a_second_of_music_and_battle_sounds(HeadlessHost host)
    {
        var mixer = Stage.Provide(new Mixer());
        var source = new Node("Sound", Scenes.Root).Add(new AudioSource { Clip = Sound.Parse("bgm_0001"), Loop = true, AutoPlay = true });
        Sound[] effects = [Sound.Parse("sfx_hit_basic"), Sound.Parse("sfx_hit_critical"), Sound.Parse("sfx_drop_gold")];
        var frames = new Vector2[Sound.SampleRate / 60];
        int count = 0;
        return () =>
        {
            // Every fourth call starts an effect. At counts 4, 8 and 12 the index is 1, 2 and 0,
            // so all three take turns.
            if (++count % 4 == 0)
                source.PlayOneShot(effects[count % effects.Length]);
            mixer.Render(frames);
        };
    }

    [Benchmark]
    public static Action A_hundred_hits_of_an_early_hero(HeadlessHost host) => Hits(BigValue.FromText("1.5C"));

    [Benchmark]
    public static Action A_hundred_hits_of_a_late_hero(HeadlessHost host) => Hits(BigValue.FromText("1.5AA"));

    private static Action Hits(BigValue attack)
    {
        BigValue dealt = 0;
        return () =>
        {
            // Reset on each call, so that each sums the same hundred hits, whose last factor goes
            // from 1.00 to 1.99.
            dealt = 0;
            for (int i = 0; i < 100; i++)
                dealt += (attack * 1.25f * Fraction.Of(1 + i / 100.0)).Whole;
        };
    }
}

/*
 * Plays shipped sounds through an AudioSource and measures the frames that the Mixer renders. Hear
 * is the flow of time for the mixer: each call goes on where the last one ended, so the order and
 * length of the calls are part of every measurement, even where the frames are thrown away. Levels
 * come from Loudness for effects and from the difference between the two sides for music. Each
 * test gets its own host, mixer and source.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

/// <summary>Listens to the shipped sounds as the speakers would get them.</summary>
public sealed class MixerTests : IDisposable
{
    /// <summary>
    /// Initialisers run in the order written, so the host exists before the mixer is provided and
    /// the source joins the scene. Keep this order.
    /// </summary>
    private readonly HeadlessHost host = new();
    private readonly Mixer mixer = Stage.Provide(new Mixer());
    private readonly AudioSource source = new Node("Sound", Scenes.Root).Add<AudioSource>();

    public static TheoryData<string> Pieces => [.. Sound.Names.Where(name => Sound.Parse(name).IsMusic)];

    public void Dispose() => host.Dispose();

    [Theory]
    [MemberData(nameof(Pieces))]
    public void Every_piece_is_as_loud_as_the_others_and_goes_on_into_its_next_round(string name)
    {
        source.Clip = Sound.Parse(name);
        source.Loop = true;
        source.Play();
        // This hears one whole round, so the next line hears the start of the second. Its range is
        // wider because ten seconds may be a soft or a loud passage, but silence would fall out of
        // it.
        Assert.InRange(Loudness.Mean(Hear(source.Clip.Length)), -24.7, -23.3);
        Assert.InRange(Loudness.Mean(Hear(10)), -28, -21);
    }

    [Fact]
    public void Twenty_coins_at_once_sound_like_one()
    {
        var coin = Sound.Parse("sfx_drop_gold");
        source.PlayOneShot(coin);
        // Ten seconds also let the first coin die away before the twenty. Plainly added, twenty
        // equal waves would be about 26 dB louder.
        double one = Loudest(Hear(10));

        for (int i = 0; i < 20; i++)
            source.PlayOneShot(coin);
        Assert.Equal(one, Loudest(Hear(1)), tolerance: 0.3);
    }

    [Fact]
    public void A_hail_of_hits_grows_softer_and_is_back_after_a_rest()
    {
        var hit = Sound.Parse("sfx_hit_basic");
        double[] levels = [.. Enumerable.Range(0, 32).Select(index =>
        {
            source.PlayOneShot(hit);
            // Hits come an eighth of a second apart, but number 30 is followed by five seconds,
            // the rest after which number 31 must be back at the first level.
            return Loudest(Hear(index == 30 ? 5 : 0.125f));
        })];

        Assert.InRange(levels[0] - levels[29], 6, 10);
        Assert.Equal(levels[0], levels[31], tolerance: 1);
    }

    [Fact]
    public void Many_different_hits_are_each_softer_than_one_alone()
    {
        var thump = Sound.Parse("sfx_skill_thump");
        source.PlayOneShot(thump);
        // Measured first and left to fade, so that the later thump differs just by the crowd of
        // other hits before it.
        double alone = Loudest(Hear(10));

        for (int i = 0; i < 12; i++)
        {
            source.PlayOneShot(Sound.Parse(i % 2 == 0 ? "sfx_hit_basic" : "sfx_hit_critical"));
            Hear(0.1f);
        }

        Hear(0.3f);
        source.PlayOneShot(thump);
        Assert.InRange(alone - Loudest(Hear(1)), 4, 8);
    }

    [Fact]
    public void Music_gives_way_to_a_fanfare_and_to_a_source_that_leads_until_it_is_muted_or_gone()
    {
        source.Clip = Sound.Parse("bgm_0001");
        source.Loop = true;
        source.Play();
        // Gets the music past its beginning before the usual strength is taken.
        Hear(4);
        double usual = MusicIn(2);

        source.PlayOneShot(Sound.Parse("sfx_ui_win"));
        // These are ratios of energy: 0.02 to 0.2 is about 17 to 7 dB softer, and 0.5 to 2 is
        // within 3 dB. The ranges are wide because different passages are compared.
        Assert.InRange(MusicIn(1.5f) / usual, 0.02, 0.2);
        Hear(3);
        Assert.InRange(MusicIn(2) / usual, 0.5, 2);

        var film = host.Show("Film | AudioSource Leads").Get<AudioSource>()!;
        Hear(0.3f);
        Assert.InRange(MusicIn(2) / usual, 0.01, 0.1);
        film.IsMuted = true;
        Hear(2);
        Assert.InRange(MusicIn(2) / usual, 0.5, 2);
        // The film must lead again before it is released, or the return of the music would prove
        // nothing.
        film.IsMuted = false;
        Hear(0.3f);
        film.Node.Release();
        Hear(2);
        Assert.InRange(MusicIn(2) / usual, 0.5, 2);

        // Effects are the same on both sides, so what differs is the music.
        double MusicIn(float seconds) => Hear(seconds).Average(frame => Math.Pow(frame.X - frame.Y, 2));
    }

    [Fact]
    public void A_mix_that_pauses_fades_out_and_in_without_a_click_and_keeps_its_music_but_no_effects()
    {
        source.Clip = Sound.Parse("bgm_0001");
        source.Loop = true;
        source.Play();
        Hear(4);
        Vector2[] before = Hear(2);
        mixer.IsHeard = false;
        Vector2[] end = Hear(0.05f);
        // Started while the mix is not heard, so it must be dropped and not come in late.
        source.PlayOneShot(Sound.Parse("sfx_ui_win"));
        mixer.IsHeard = true;
        Vector2[] after = Hear(0.2f);

        Assert.Equal(Vector2.Zero, end[^1]);
        // Compares the largest step between neighbouring frames with that of the plain music. The
        // last frame before the pause is included so that the seam counts too.
        Assert.InRange(Leap([before[^1], .. end, .. after]), 0, Leap(before) * 1.1f);
        source.Stop();
        // With the music stopped, a fanfare that had been kept would still sound here.
        Assert.False(IsHeardAfter(0.01f));

        static float Leap(Vector2[] frames) => frames.Zip(frames.Skip(1), Vector2.Distance).Max();
    }

    [Fact]
    public void All_effects_together_do_not_clip()
    {
        foreach (var effect in Sound.Names.Select(Sound.Parse).Where(sound => !sound.IsMusic))
            source.PlayOneShot(effect);
        // The lower bound shows that the crowd is held just under the ceiling and not simply
        // turned down.
        Assert.InRange(Hear(1).Max(frame => Math.Abs(frame.X)), 0.5f, 0.57f);
    }

    [Fact]
    public void A_loop_sounds_until_it_is_muted_or_its_node_is_gone()
    {
        source.Clip = Sound.Parse("sfx_ui_summon_shake");
        source.Loop = true;
        source.Play();
        Assert.True(IsHeardAfter(2));

        source.IsMuted = true;
        Assert.False(IsHeardAfter(0.01f));
        source.IsMuted = false;
        Assert.True(IsHeardAfter(0.01f));

        source.Node.Release();
        Assert.False(IsHeardAfter(0.01f));
    }

    [Fact]
    public void Whether_a_clip_plays_is_told_by_the_clock_and_not_by_the_speakers()
    {
        source.Clip = Sound.Parse("sfx_ui_win");
        source.Play();
        // The game's clock stands still and nothing is rendered, yet the clip has to end on time,
        // tested 0.1 seconds before and after its length.
        Clock.Scale = 0;
        host.Run(source.Clip.Length - 0.1f);
        Assert.True(source.IsPlaying);
        host.Run(0.2f);
        Assert.False(source.IsPlaying);
    }

    /// <summary>Of an effect, which is the same on both sides.</summary>
    private static double Loudest(Vector2[] frames) => Loudness.Loudest(Array.ConvertAll(frames, frame => frame.X * MathF.Sqrt(2)));

    /// <summary>
    /// Passes over the given time, then listens for 0.2 seconds. A single frame that is not exactly
    /// zero counts as heard.
    /// </summary>
    private bool IsHeardAfter(float seconds)
    {
        Hear(seconds);
        return Hear(0.2f).Any(frame => frame != Vector2.Zero);
    }

    private Vector2[] Hear(float seconds)
    {
        var frames = new Vector2[(int)(seconds * Sound.SampleRate)];
        mixer.Render(frames);
        return frames;
    }
}

/*
 * Checks music fades, the sleep mode, the player's sound switches and effect lengths. A
 * SoundRecorder notes the name and volume of what is started, and host.Run moves time on. Tests
 * that look into the middle of a fade call PlayBGM themselves, while the Play helper waits until
 * the change is over. The shop test needs the real interface and so has a class of its own.
 */
namespace Quorvan.Tests;

public sealed class SoundManagerTests : IDisposable
{
    private readonly HeadlessHost host = new();
    /// <summary>
    /// Must stay below host: field initialisers run in order, and the recorder has to be provided
    /// to the new host's stage.
    /// </summary>
    private readonly List<(string Name, float Volume)> played = Stage.Provide(new SoundRecorder()).Played;

    private static SoundManager Sounds => SoundManager.I;

    private IEnumerable<string> Heard => played.Select(sound => sound.Name);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Music_changes_through_silence_also_in_the_pause_and_outlives_its_scene()
    {
        var scene = host.Show("Meadow");
        Play("MainStage");
        scene.Release();
        Clock.Scale = 0;

        // The old music fades out in about 0.7 s and the new one fades in as long. So the volume
        // is half at 0.35 s, half again with the new clip at 1.05 s, and full by 1.55 s, all with
        // the game clock stopped.
        Sounds.PlayBGM("GoldCave");
        host.Run(0.35f);
        Assert.Equal("bgm_0001", Sounds.BGM.Clip!.Name);
        Assert.Equal(0.5, Sounds.BGM.Volume, tolerance: 0.05);

        host.Run(0.7f);
        Assert.Equal("bgm_0003", Sounds.BGM.Clip.Name);
        Assert.Equal(0.5, Sounds.BGM.Volume, tolerance: 0.05);

        host.Run(0.5f);
        Assert.Equal(1, Sounds.BGM.Volume);
    }

    [Fact]
    public void Only_another_name_starts_the_music_anew()
    {
        foreach (string name in new[] { "DiaWanted", "DiaWanted", "DiceRage", "TreasureHunt" })
            Play(name);
        // The repeated DiaWanted is ignored, but DiceRage starts bgm_0002 again although the clip
        // is the same: the name decides, not the clip.
        Assert.Equal(["bgm_0002", "bgm_0002", "bgm_0001"], Heard);
    }

    [Fact]
    public void Waking_up_brings_the_music_of_where_the_hero_is_now()
    {
        Play("MainStage");
        Sounds.SleepMode(true);
        Play("GoldCave");
        Sounds.PlayPopup();
        Assert.False(Sounds.BGM.IsPlaying);

        Sounds.SleepMode(false);
        host.Run(1);
        // Neither the cave music asked for during sleep nor the popup sounded then; the cave was
        // remembered and starts on waking.
        Assert.Equal(["bgm_0001", "bgm_0003"], Heard);
        Assert.Equal(1, Sounds.BGM.Volume);
    }

    [Fact]
    public void A_fade_cut_short_does_not_count_as_playing()
    {
        Play("MainStage");
        Sounds.PlayBGM("GoldCave");
        host.Run(0.3f);
        // At 0.3 s the old music is still fading out, so GoldCave was asked for but has not been
        // heard. The next request must not be taken for a repeat.
        Sounds.StopBGM();

        Play("GoldCave");
        Assert.Equal(("bgm_0003", 1), (Sounds.BGM.Clip!.Name, Sounds.BGM.Volume));
    }

    [Fact]
    public void A_skill_cast_behind_the_sleep_screen_is_silent_until_it_opens()
    {
        var skill = host.Show("Skill | AudioSource").Get<AudioSource>()!;
        Sounds.SleepMode(true);
        Sounds.Add(skill);
        Assert.True(skill.IsMuted);

        Sounds.SleepMode(false);
        Assert.False(skill.IsMuted);
    }

    [Fact]
    public void Switching_the_music_on_in_the_gold_cave_plays_the_cave_and_not_the_meadow()
    {
        Play("MainStage");
        UserContainer.Setting.IsBGMOn = false;
        Sounds.RefreshMuteBGM();
        Play("GoldCave");

        UserContainer.Setting.IsBGMOn = true;
        Sounds.RefreshMuteBGM();
        // Nothing has to fade out first, so 0.35 s is the middle of the fade-in.
        host.Run(0.35f);
        Assert.Equal(["bgm_0001", "bgm_0003"], Heard);
        Assert.Equal(0.5, Sounds.BGM.Volume, tolerance: 0.05);
    }

    [Fact]
    public void Switches_that_arrive_with_the_save_hold_from_the_start_of_the_game_and_after_a_sleep()
    {
        // Fetches the manager before the switches change, so it learns of them through CoInit and
        // not at its creation.
        var sounds = Sounds;
        UserContainer.Setting.IsBGMOn = UserContainer.Setting.IsSFXOn = false;
        var start = sounds.Run(sounds.CoInit());
        host.RunUntil(() => !start.IsRunning);
        Play("MainStage");
        Sounds.PlayPopup();

        Sounds.SleepMode(true);
        // Waking lifts the mute of the sleep but must leave that of the switches.
        Sounds.SleepMode(false);
        Sounds.PlayPopup();
        Assert.Empty(Heard);
    }

    [Fact]
    public void A_second_rattle_is_not_cut_off_by_the_end_of_the_first()
    {
        Sounds.PlaySFX("sfx_ui_summon_shake", duration: 1);
        host.Run(0.8f);
        Sounds.PlaySFX("sfx_ui_summon_shake", duration: 1);
        // The first rattle would end at 1 s and the second ends at 1.8 s. It must still play at
        // 1.6 s and be over at 1.9 s.
        host.Run(0.8f);
        Assert.True(Sounds.SFX.IsPlaying);

        host.Run(0.3f);
        Assert.False(Sounds.SFX.IsPlaying);
    }

    [Fact]
    public void An_unknown_effect_is_only_a_warning()
    {
        Sounds.PlaySFX("sfx_nothing");
        Assert.Contains(Log.Recent, line => line.Level == LogLevel.Warning && line.Message.Contains("[SOUND] Not found sfx_nothing"));
    }

    /// <summary>
    /// Starts the music and waits 1.5 s, longer than a full fade out and in of about 1.4 s.
    /// </summary>
    private void Play(string music)
    {
        Sounds.PlayBGM(music);
        host.Run(1.5f);
    }
}

public sealed class ShopSoundTests : InterfaceScene
{
    [Fact]
    public void Behind_the_shop_only_the_battle_is_quieter()
    {
        var played = Stage.Provide(new SoundRecorder()).Played;
        Finish(UI.I.CoInit());
        SoundManager.I.PlayBattleSFX("sfx_hero_hit");

        UI.GameTab!.SelectTab(UIGameTab.eTab.Shop);
        SoundManager.I.PlayBattleSFX("sfx_hero_hit");
        SoundManager.I.PlayBattleSFX(Sound.Parse("sfx_skill_flame"));
        SoundManager.I.PlayPopup();
        // The first hit precedes the shop. Behind it both forms of PlayBattleSFX drop to 0.3, by
        // name and by Sound, while the popup stays at 1.
        Assert.Equal([1, 0.3f, 0.3f, 1], played.Select(sound => sound.Volume));
    }
}

namespace Quorvan;

/// <summary>
/// Plays the game's music, by the name of what is being played, and its effects, by their own names. Both follow the player's
/// switches and the sleep screen. It survives every change of scene.
/// </summary>
public sealed class SoundManager : MonoSingleton<SoundManager>
{
    private const float FadeSeconds = 0.7f, BattleVolumeInShop = 0.3f;

    private readonly List<AudioSource> skillTimelineAudios = [];
    private Routine? musicChange, timedLoop;
    private bool isAsleep, isMusicSettled;

    public AudioSource BGM { get; } = new() { Loop = true };
    public AudioSource SFX { get; } = new() { Loop = true };

    /// <summary>Empty until music has been asked for.</summary>
    public string LastBGMName { get; private set; } = "";

    private static float BattleVolume => UI.GameTab.IfAlive()?.CurrentTab == UIGameTab.eTab.Shop ? BattleVolumeInShop : 1;

    /// <summary>Reads all sounds, so that no fight waits for the disk. Any can be played without it.</summary>
    public IEnumerator<Wait> CoInit()
    {
        // A click on the title may have made the manager before the save, or a copy from the cloud, brought the switches.
        RefreshMutes();
        var requests = Sound.Names.Select(name => Assets.Load<Sound>(name, owner: Node)).ToList();
        yield return Wait.Until(() => requests.TrueForAll(request => request.IsDone));
    }

    /// <param name="bgmName">The name of an <see cref="eBattleContent"/>, or "Minigame".</param>
    public void PlayBGM(string bgmName)
    {
        if (bgmName == LastBGMName && (isMusicSettled || musicChange is { IsRunning: true }))
            return;

        LastBGMName = bgmName;
        if (BGM.IsMuted)
            return;

        StopBGM();
        musicChange = Run(CoChangeMusic(Sound.Find(MusicOf(bgmName))));
    }

    /// <summary>Stops only a fade; the music goes on at the volume that it has reached, until the next is asked for.</summary>
    public void StopBGM() => musicChange?.Stop();

    /// <param name="duration">Real seconds for which it loops; with 0 it plays once.</param>
    public void PlaySFX(string clipName, float volumeScale = 1, float duration = 0)
    {
        if (SFX.IsMuted)
            return;

        if (Sound.Find(clipName) is not { } sound)
        {
            FenwixLog.LogWarning($"[SOUND] Not found {clipName}");
        }
        else if (duration == 0)
        {
            SFX.PlayOneShot(sound, volumeScale);
        }
        else
        {
            timedLoop?.Stop();
            timedLoop = Run(CoLoop(sound, duration));
        }
    }

    public void PlayPopup() => PlaySFX("sfx_ui_pop_new");

    public void PlayBattleSFX(string clipName) => PlaySFX(clipName, BattleVolume);

    public void PlayBattleSFX(Sound? sound) => SFX.PlayOneShot(sound, BattleVolume);

    /// <summary>From now on a skill's own source is muted with the effects.</summary>
    public void Add(AudioSource source)
    {
        skillTimelineAudios.Add(source);
        source.IsMuted = SFX.IsMuted;
    }

    public void Remove(AudioSource source) => skillTimelineAudios.Remove(source);

    public void RefreshMuteSFX()
    {
        SFX.IsMuted = isAsleep || !UserContainer.Setting.IsSFXOn;
        skillTimelineAudios.ForEach(source => source.IsMuted = SFX.IsMuted);
    }

    /// <summary>Muted music is stopped, so that what comes back is the music of the moment and not that of the muting.</summary>
    public void RefreshMuteBGM()
    {
        BGM.IsMuted = isAsleep || !UserContainer.Setting.IsBGMOn;
        if (BGM.IsMuted)
        {
            StopBGM();
            BGM.Stop();
            isMusicSettled = false;
        }
        else if (LastBGMName != "")
        {
            PlayBGM(LastBGMName);
        }
    }

    public void SleepMode(bool isSleep)
    {
        isAsleep = isSleep;
        RefreshMutes();
        FenwixLog.Log($"[SOUND] Asleep: {isSleep}, effects muted: {SFX.IsMuted}, music muted: {BGM.IsMuted}");
    }

    protected override void OnCreated()
    {
        Node.SetParent(Scenes.Lasting);
        Node.Add(BGM);
        Node.Add(SFX);
        RefreshMutes();
    }

    private static string MusicOf(string bgmName) => bgmName switch
    {
        nameof(eBattleContent.DiaWanted) or nameof(eBattleContent.DiceRage) => "bgm_0002",
        nameof(eBattleContent.GoldCave) => "bgm_0003",
        nameof(eBattleContent.PuddingRush) => "bgm_0004",
        "Minigame" => "bgm_0005",
        nameof(eBattleContent.TrialChamber) => "bgm_0006",
        nameof(eBattleContent.FarawayExpedition) => "bgm_0007",
        _ => "bgm_0001",
    };

    private void RefreshMutes()
    {
        RefreshMuteSFX();
        RefreshMuteBGM();
    }

    private IEnumerator<Wait> CoChangeMusic(Sound? music)
    {
        isMusicSettled = false;
        for (; BGM.IsPlaying && BGM.Volume > 0; BGM.Volume -= Clock.RealDelta / FadeSeconds)
            yield return Wait.NextFrame;

        BGM.Clip = music;
        BGM.Volume = 0;
        for (BGM.Play(); BGM.Volume < 1; BGM.Volume += Clock.RealDelta / FadeSeconds)
            yield return Wait.NextFrame;

        isMusicSettled = true;
    }

    private IEnumerator<Wait> CoLoop(Sound sound, float duration)
    {
        SFX.Clip = sound;
        SFX.Play();
        yield return Wait.RealSeconds(duration);
        SFX.Stop();
    }
}

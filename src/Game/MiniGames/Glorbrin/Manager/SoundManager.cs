namespace Quorvan.Glorbrin;

/// <summary>Plays the mini-game's own effects, which may overlap. They follow the main game's switch.</summary>
public sealed class SoundManager : MonoSingleton<SoundManager>
{
    [Bind(From.Self)] private readonly AudioSource m_audioSource = null!;

    public void Play(string name)
    {
        m_audioSource.IsMuted = Quorvan.SoundManager.I.SFX.IsMuted;
        m_audioSource.PlayOneShot(ResourceManager.I.GetAudioClip(name));
    }
}

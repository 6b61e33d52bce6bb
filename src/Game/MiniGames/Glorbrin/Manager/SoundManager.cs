namespace Quorvan.Glorbrin;

/// <summary>Plays the mini-game's own effects, which may overlap.</summary>
public sealed class SoundManager : MonoSingleton<SoundManager>
{
    [Bind(From.Self)] private readonly AudioSource m_audioSource = null!;

    public void Play(string name) => m_audioSource.PlayOneShot(ResourceManager.I.GetAudioClip(name));
}

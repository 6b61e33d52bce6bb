namespace Quorvan.Glorbrin;

/// <summary>Plays the mini-game's own effects, which may overlap, unless the player has switched effects off.</summary>
public sealed class SoundManager : MonoSingleton<SoundManager>
{
    [Bind(From.Self)] private readonly AudioSource m_audioSource = null!;

    public void Play(string name)
    {
        if (UserContainer.Setting.IsSFXOn)
            m_audioSource.PlayOneShot(ResourceManager.I.GetAudioClip(name));
    }
}

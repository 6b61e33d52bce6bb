namespace Quorvan;

/// <summary>What the game does with the stage's cameras, which fit themselves to the screen: the shake and the sleep screen.</summary>
public sealed class GameCamera : MonoSingleton<GameCamera>
{
    public static bool IsAsleep => Camera.UI.Layers == Layer.SleepUI;

    /// <summary>While the game sleeps nothing is drawn but the sleep screen.</summary>
    public void SleepMode(bool on) => (Camera.Game.Layers, Camera.UI.Layers) = on ? (default, Layer.SleepUI) : (Layer.Default, Layer.UI);

    public void Shake(float amplitudeGain, float duration)
    {
        if (duration > 0 && UserContainer.Setting.IsCameraShake)
            Camera.Game.Shake(amplitudeGain, duration);
    }

    /// <summary>Shakes only if this is the occasion that the skill's row names.</summary>
    public void Shake(eSkillCameraShake type, SkillData skill)
    {
        if (type == skill.CameraShake)
            Shake(skill.CameraShakeAmplitudeGain, skill.CameraShakeDuration);
    }

    /// <summary>The cameras outlast the scene, and the next one must not begin in the dark.</summary>
    protected override void OnDestroyed()
    {
        SleepMode(false);
        base.OnDestroyed();
    }
}

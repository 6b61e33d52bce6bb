namespace Quorvan;

/// <summary>Shakes the picture of the battlefield.</summary>
public sealed class GameCamera : MonoSingleton<GameCamera>
{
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
}

namespace Quorvan;

/// <summary>Hits, once, everybody who stands in its box, and lasts as long as its particles.</summary>
public sealed class SkillExplosion : SkillObject
{
    [Bind(From.Below)] private readonly Box ColliderRange = null!;
    [Bind(From.Below)] private readonly Particles Effect = null!;

    public void SplashHit(Skill skill)
    {
        InitSkill(skill);
        Effect.Play();
        SoundManager.I.PlayBattleSFX(Asset.ExplosionSFX);

        var area = ColliderRange.Bounds;
        var enemies = Enemies;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            if (area.Contains(enemies[i].SelfPosition))
                skill.Hit(enemies[i]);
        }

        GameCamera.I.Shake(eSkillCameraShake.Explosion, skill.Data);
    }
}

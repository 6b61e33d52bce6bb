namespace Quorvan;

// What a skill puts on the battlefield when it fires. Each object arrives a frame later and then takes the skill.
public sealed partial class GameDef
{
    /// <param name="projectileIndex">0 for the main shot, above that the hero's extra shots.</param>
    public static void InstantiateBasicProjectile(Skill skill, int projectileIndex) =>
        Instantiate<SkillTargetObject>(new AssetRef(skill.BasicAttackData!.PrefabName), ProjectileRoot, shot =>
        {
            shot.Init(skill, 0, SkillObject.DEFAULT_TARGER_OBJECT_INDEX, null);
            if (projectileIndex > 0 && !Global.IsSkillDev && shot is SkillProjectile extra)
                extra.InitAdditionalShot(projectileIndex);
        });

    public static void InstantiateSkillTargetObject(Skill skill, int projectileIndex, int objectIndex, SkillSummon? skillSummon = null) =>
        Instantiate<SkillTargetObject>(skill.Asset.TargetObjects[objectIndex].ProjectileObject, SkillRoot, made =>
            made.Init(skill, projectileIndex, objectIndex, skillSummon));

    public static void InstantiateSkillTimeline(Skill skill) =>
        Instantiate<SkillTimeline>(skill.Asset.Object, SkillRoot, timeline => timeline.Init(skill), GetSkillStartPoint(skill));

    public static void InstantiateSkillSummon(Skill skill) =>
        Instantiate<SkillSummon>(skill.Asset.Object, SkillRoot, summon => summon.Init(skill));

    public static void InstantiateSkillElectric(Skill skill) =>
        Instantiate<SkillElectric>(skill.Asset.TargetObjects[0].ProjectileObject, SkillRoot, beam => beam.Init(skill));

    public static void InstantiateSkillExplosion(Skill skill, AssetRef reference, Vector2 position) =>
        Instantiate<SkillExplosion>(reference, SkillRoot, explosion =>
        {
            explosion.Node.Position += position;
            explosion.SplashHit(skill);
            Run(CoReleaseEffect(explosion.Node));
        });

    /// <summary>A skill that starts at a target which has gone during the cast starts at its asset's position instead.</summary>
    public static Vector2 GetSkillStartPoint(Skill skill)
    {
        var asset = skill.Asset;
        var target = skill.Owner.Target.IfAlive();
        return asset.Start switch
        {
            eSkillStart.Owner => skill.Owner.Center,
            eSkillStart.Target => target?.Center ?? asset.StartPosition,
            eSkillStart.TargetRoot => target?.SelfPosition ?? asset.StartPosition,
            eSkillStart.Position => asset.StartPosition,
            eSkillStart.Range => asset.StartPosition + asset.StartRange * new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)),
            _ => Vector2.Zero,
        };
    }
}

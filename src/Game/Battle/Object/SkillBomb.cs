namespace Quorvan;

/// <summary>Flies straight and explodes at the first enemy that it touches on screen; if it touches none, it just goes.</summary>
public sealed class SkillBomb : SkillTargetObject
{
    protected override void Update()
    {
        if (Skill is null || !Launch())
            return;

        if (Target.IsAlive() && !Target.IsDead)
            TargetPosition = Target.SelfPosition;

        Node.Position = Fly(Node.Position, Asset.MoveSpeed);
        if (Vector2.Distance(Node.Position, TargetPosition) <= ArrivalDistance)
        {
            GameDef.Release(this);
            return;
        }

        if (Node.Position.X >= Global.HalfWidth || GetSingleTarget() is not { } touched)
            return;

        GameDef.InstantiateSkillExplosion(Skill, Asset.TargetObjects[DEFAULT_TARGER_OBJECT_INDEX].ExplosionObject, touched.SelfPosition);
        GameDef.Release(this);
    }
}

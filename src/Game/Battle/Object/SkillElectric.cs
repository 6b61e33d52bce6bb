/*
 * Draws a beam that Init aims at the owner's target, or releases when there is none. The first
 * Update deals the hit; after that the beam is only re-aimed at the owner's current target, until
 * its time is up or the owner can no longer attack.
 */
namespace Quorvan;

/// <summary>A beam from its owner to the owner's target. It hits once, and shows for as long as that hit's divided blows take.</summary>
public sealed class SkillElectric : SkillObject
{
    [Bind] private readonly Particles Line = null!;

    private List<Particles> strands = [];
    private float currentTime, duration;
    private bool isHit;

    public void Init(Skill skill)
    {
        if (!IsValid(skill))
            return;

        if (Owner.Target.IfAlive() is not { } target)
        {
            GameDef.Release(this);
            return;
        }

        // Counts the gaps between blows, not the blows: 4 hits at 0.1 s last 0.3 s. A single hit
        // gives 0, so the first Update both hits and releases.
        duration = skill.Data.HitInterval * (skill.Data.HitCount - 1);
        strands = Line.Node.GetAllBelow<Particles>();
        Reach(target);
        GameDef.PlayEffect(Asset.TargetObjects[DEFAULT_TARGER_OBJECT_INDEX].ExplosionObject, target.Center);
        SetActive(true);
    }

    protected override void Update()
    {
        if (Skill is null)
            return;

        base.Update();
        if (!isHit)
            Skill.Hit(Owner.Target);
        isHit = true;

        currentTime += Clock.SmoothDelta;
        if (currentTime >= duration || !Owner.IsAlive() || !Owner.Attackable)
            GameDef.Release(this);
        else
            Reach(Owner.Target!);
    }

    private void Reach(Character target)
    {
        var way = target.Center - Owner.Center;
        Node.Position = Owner.Center;
        Node.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        foreach (var strand in strands)
            strand.Length = way.Length() * Sprite.UnitsPerWorldUnit;
    }
}

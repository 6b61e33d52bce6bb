namespace Quorvan;

public enum eSkillKind { Melee, Timeline, Projectile, Bomb, Buff, Summon, Electric }

/// <summary>Whether a skill fires at the start or at the end of the casting animation.</summary>
public enum eSkillCastingAct { Start, End }

public enum eSkillStart { Zero, Owner, Target, Position, Range, Summon, TargetRoot, Trigger }

/// <summary>How several objects are shared out among the targets.</summary>
public enum eSkillThrow { None, All }

public enum eSkillTarget { Zero, NonTarget, Target, Position, Sector, Random }

public enum eSkillTrajectory { Straight, Parabola, RandomCurve }

/// <summary>How one skill or basic attack looks, moves and sounds. Its key is the <c>AssetName</c> of the skill's row.</summary>
public sealed class SkillAsset : Settings
{
    public eSkillKind Kind { get; init; }
    public AssetRef Object { get; init; }  // of a timeline, a summon or a buff
    public SkillTargetObjectAsset[] TargetObjects { get; init; } = [];
    public AssetRef HitEffect { get; init; }
    public float Duration { get; init; } = 1;
    public int ObjectCount { get; init; } = 1;
    public float ObjectInterval { get; init; } = 0.1f;
    public bool IsScrolling { get; init; } = true;  // its objects move with the field

    // Casting
    public int CharacterAnimIndex { get; init; }
    public AssetRef CastingEffect { get; init; }
    public bool IsMaintainCastingAnim { get; init; }  // for as long as the skill acts
    public eSkillCastingAct CastingAct { get; init; }

    // From where to where
    public eSkillStart Start { get; init; }
    public Vector2 StartPosition { get; init; }
    public Vector2 StartRange { get; init; }  // full width and height around the start position
    public eSkillThrow Throw { get; init; }
    public eSkillTarget Target { get; init; }
    public Vector2 TargetPosition { get; init; }
    public float TargetAngle { get; init; }  // of the fan of a sector

    // Flight
    public float MoveSpeed { get; init; } = 10;
    public eSkillTrajectory ProjectileType { get; init; }
    public Curve ProjectileCurve { get; init; } = Curve.Zero;  // added height
    public Curve ProjectileSpeed { get; init; } = Curve.Zero;
    public Vector2 ProjectileRandomYRate { get; init; }

    public Sound? SummonSFX { get; init; }
    public Sound? CastingSFX { get; init; }
    public Sound? HitSFX { get; init; }
    public Sound? ExplosionSFX { get; init; }
}

/// <summary>One of the things that a skill throws.</summary>
public sealed class SkillTargetObjectAsset
{
    public AssetRef ProjectileObject { get; init; }
    public AssetRef ExplosionObject { get; init; }
    public bool IsExplosion { get; init; }  // it explodes on arrival
    public int Trigger { get; init; }  // where on its owner it starts: 0 is the main trigger
}

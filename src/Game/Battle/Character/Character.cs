namespace Quorvan;

public enum eCrowdControl { None, KnockBack, Inhale }

/// <summary>A fighter. So far only what skill objects ask of one; it does nothing yet.</summary>
public sealed partial class Character : Component
{
    public Character? Target { get; set; }
    public MonsterData? MonsterData => null;
    public Node Trigger => Node;
    public BoneFollower? SubTrigger1 => null;
    public BoneFollower? SubTrigger2 => null;
    public Vector2 SelfPosition { get => Node.Position; set => Node.Position = value; }
    public Vector2 Center => SelfPosition;
    public bool IsAlly => false;
    public bool IsBuddy => false;
    public bool IsDead => false;
    public bool IsMovingAnim => false;
    public bool Attackable => false;

    public bool IsBoundsInScreen(bool tight) => false;

    public bool IsInBounds(Rect bounds) => false;

    public bool ExistsBuff(eStatus status) => false;

    public void SetSkillBuff(Skill skill, eSkillBuffApply apply, Character? target) { }

    public void SetCC(eCrowdControl cc, bool active) { }

    public void KnockBack(Skill skill) { }

    public void ReleaseDamageText(int skillTID) { }
    public void RefreshAttack() { }
    public void RefreshAttackSpeed() { }
    public void RefreshMaxHealth(bool force) { }
}

namespace Quorvan;

/// <summary>A fighter. It does nothing yet.</summary>
public sealed partial class Character : Component
{
    public void ReleaseDamageText(int skillTID) { }
    public void RefreshAttack() { }
    public void RefreshAttackSpeed() { }
    public void RefreshMaxHealth(bool force) { }
}

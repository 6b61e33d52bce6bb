namespace Quorvan;

/// <summary>The row of skill slots. It shows nothing yet.</summary>
public sealed class UIGameSkill : Component
{
    public void Set(int index, Skill? skill) { }
    public void SetOnOff() { }
    public void RefreshNewMark(int index) { }
}

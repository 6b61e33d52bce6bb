namespace Quorvan;

/// <summary>The hero's six skill slots, and the switch that lets him use them by himself.</summary>
public sealed class UIGameSkill : Component
{
    [Bind(From.Below)] private readonly UIGridCellGameSkill[] UIGridCellGameSkills = null!;
    [Bind] private readonly UIToggle AutoButton = null!;
    [Bind] private readonly Node Auto = null!;

    /// <param name="skill">Without one the slot is empty or locked, as the record says.</param>
    public void Set(int index, Skill? skill) => UIGridCellGameSkills[index].Set(skill, index);

    public void SetOnOff() => AutoButton.Set(UserContainer.Skill.IsAutoSkill);

    public void RefreshNewMark(int index) => UIGridCellGameSkills[index].RefreshNewMark();

    /// <summary>For the developer's pictures of the battle.</summary>
    public void ShowSkill3Only(bool active)
    {
        Auto.SetActive(!active);
        Array.ForEach(UIGridCellGameSkills[3..], cell => cell.SetActive(!active));
    }

    protected override void OnCreated()
    {
        AutoButton.OnToggle = isOn => UserContainer.Skill.IsAutoSkill = isOn;
        SetOnOff();
        for (int index = 0; index < UIGridCellGameSkills.Length; index++)
            Set(index, null);
    }
}

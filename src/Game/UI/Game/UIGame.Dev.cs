namespace Quorvan;

// What the developer's overlay adds to the display and takes from it.
public sealed partial class UIGame
{
    [Bind] private readonly Button DevCombatPowerButton = null!;
    [Bind("UIGameMainStage/Stage")] private readonly Node StageLine = null!;

    public void ShowMenuForDev(bool isShown)
    {
        Menu.SetActive(isShown && isMainStage);
        StageLine.SetActive(isShown);
        DungeonNameText.SetActive(isShown);
    }

    private void WireDevButton()
    {
        DevCombatPowerButton.SetActive(UIDev.I is not null);
        DevCombatPowerButton.Clicked += () => UIDev.I?.ShowCombatPowerSimple();
    }
}

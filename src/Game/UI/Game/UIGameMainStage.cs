namespace Quorvan;

/// <summary>The main stage's own part of the battle display. It shows nothing yet.</summary>
public sealed class UIGameMainStage : Component
{
    public bool IsBonusBoxSpawn { get; private set; }

    public void AddContentAlarm(eToastContentType type) { }
    public void ShowBonusBox() => IsBonusBoxSpawn = true;
    public void HideBonusBox() => IsBonusBoxSpawn = false;
    public void SetActiveTryToBossMessage(bool isActive) { }
}

public enum eToastContentType { Lab, BattleAcademy }

namespace Quorvan;

/// <summary>What the display shows on the main stage alone: its number, the purse, the way back to the boss and the bonus box.</summary>
public sealed class UIGameMainStage : Component
{
    [Bind] private readonly Text StageText = null!;
    [Bind] private readonly Text GoldText = null!;
    [Bind] private readonly Node StageRepeatIcon = null!;
    [Bind] private readonly Node TryToBossWave = null!;
    [Bind] private readonly Node TryToBossMessage = null!;
    [Bind] private readonly Button TryToBossWaveButton = null!;
    [Bind] private readonly UIBonusBox BonusBox = null!;
    [Bind] private readonly UIToastContentAlarm UIToastContentAlarm = null!;

    [Bind] public Node GoldIcon { get; private set; } = null!;

    public bool IsBonusBoxSpawn => BonusBox.IsActive;

    public void Init()
    {
        StageText.Set("stage", UserContainer.Basic.Stage);
        StageRepeatIcon.SetActive(false);
        TryToBossWave.SetActive(false);
    }

    public void InitWave()
    {
        var battle = GameProcess.I;
        TryToBossWave.SetActive(battle.IsInfinityWave && !battle.IsFeverMode);
        StageRepeatIcon.SetActive(battle.IsInfinityWave || battle.IsFeverMode);
    }

    /// <summary>The hint points at the button, so it never shows without it.</summary>
    public void SetActiveTryToBossMessage(bool active) => TryToBossMessage.SetActive(active && TryToBossWave.IsActive);

    public void RefreshGold() => GoldText.Content = UserContainer.Basic.Gold.ToText();

    public void ShowBonusBox() => BonusBox.Show();

    public void HideBonusBox() => BonusBox.Close();

    public void AddContentAlarm(eToastContentType type) => UIToastContentAlarm.AddToast(type);

    public void ClearContentAlarm() => UIToastContentAlarm.ClearAll();

    protected override void OnCreated()
    {
        TryToBossWaveButton.Clicked += () => GameProcess.I.StartBossWave();
        Init();
    }
}

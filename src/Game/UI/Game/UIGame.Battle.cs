namespace Quorvan;

// What the conductor tells the display. It shows none of it yet.
public sealed partial class UIGame
{
    [Bind] public UIGameMainStage UIGameMainStage { get; private set; } = null!;
    [Bind] public UIGameSkill UIGameSkill { get; private set; } = null!;

    /// <summary>The parent of flying coins.</summary>
    [Bind] public Node BattleGoldRoot { get; private set; } = null!;

    public void Show(DungeonInfo dungeonInfo) { }
    public void Init() { }
    public void InitWave(int wave) { }
    public void InitFeverMode() { }
    public void SetTime(float fillAmount) { }
    public void ShowBossHealth() { }
    public void InitBossHealth(string healthText, int line) { }
    public void SetBossHealth(float fillAmount, string healthText) { }
    public void SetBossHealth(float end) { }
    public void ShowMonsterCount() { }
    public void SetMonsterCount(int count) { }
    public void HideMonsterCount() { }
    public IEnumerator<Wait> CoVictoryDirection() { yield break; }
    public IEnumerator<Wait> CoDefeatDirection(bool isTimeOver) { yield break; }
    public void SetActiveDefeat(bool isTimeOver, bool active) { }
    public IEnumerator<Wait> CoShowBossAppear() { yield break; }
    public void StopBossAppear() { }
    public void SetEnableRunaway(bool enable) { }
    public void RefreshCombatPower() { }
    public void RefreshStatusDetail() { }
    public void RefreshMeditationBuff(int index, bool active) { }
}

namespace Quorvan;

// What the conductor and the fighters tell the display. None of it shows anything yet.
public sealed partial class UIGame
{
    /// <summary>The parent of flying coins; its middle is that of the battle canvas.</summary>
    public Node BattleGoldRoot => Node;

    public UIGameMainStage UIGameMainStage { get; } = new();

    public void Show(DungeonInfo dungeonInfo) { }
    public void Init() { }
    public void InitWave(int wave) { }
    public void InitFeverMode() { }
    public void SetTime(float fillAmount) { }
    public void ShowBossHealth() { }
    public void SetBossHealth(float fillAmount, string healthText) { }
    public void SetBossHealth(float end) { }
    public void SetMonsterCount(int count) { }
    public void HideMonsterCount() { }
    public void SetEnableRunaway(bool enable) { }
    public void StopBossAppear() { }
    public IEnumerator<Wait> CoShowBossAppear() { yield break; }
    public IEnumerator<Wait> CoVictoryDirection() { yield break; }
    public IEnumerator<Wait> CoDefeatDirection(bool isTimeOver) { yield break; }
}

/*
 * Follows one fighter and writes its numbers beside it until it is no longer alive, then releases
 * itself. AddTo creates the label and hands the fighter to Init, which has to come before anything
 * that asks IsHero. Update then reads the global switch each time, so flipping it needs no call to
 * the labels.
 */
namespace Quorvan;

/// <summary>A fighter's attack over its head, and the hero's health and recovery. F1 shows and hides them all.</summary>
public sealed class UIDevGameCharacterInfo : UIGameBase
{
    [Bind] private readonly Text AttackText = null!;
    [Bind] private readonly Text HealthText = null!;
    [Bind] private readonly Text HealthRecoveryText = null!;

    private Character? Character;

    private bool IsHero => Character!.Kind == eCharacterKind.Hero;

    public static void AddTo(Character fighter) =>
        GameProcess.I.Instantiate<UIDevGameCharacterInfo>(eBattleUI.Dev, fighter, info => info.Init(fighter));

    public void Init(Character character)
    {
        Character = character;
        RefreshActive();
    }

    public void RefreshActive()
    {
        AttackText.SetActive(Global.IsShowCharacterInfoDev);
        HealthText.SetActive(Global.IsShowCharacterInfoDev && IsHero);
        HealthRecoveryText.SetActive(Global.IsShowCharacterInfoDev && IsHero);
    }

    protected override void Update()
    {
        // Leaves at once after the release, since the lines below read the fighter.
        if (!Character.IsAlive())
        {
            Release();
            return;
        }

        RefreshActive();
        // While hidden, neither the texts nor the position are brought up to date; both catch up
        // in the first Update after showing.
        if (!Global.IsShowCharacterInfoDev)
            return;

        AttackText.Content = Character.FinalAttack.ToText();
        if (IsHero)
        {
            HealthText.Content = Character.Health.ToText();
            HealthRecoveryText.Content = GameProcess.I.HealthRecoveryWithBuff.ToText();
        }

        Self.AnchoredPosition = GameProcess.I.GetBattleCanvasPositionFromCharacter(eBattleUI.Dev, Character);
    }
}

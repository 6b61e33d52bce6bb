/*
 * Reads the attack sources afresh in each Update and writes one line for each through Show, so a
 * change made in another panel appears without a call to this one. The root itself is the button,
 * and a click on it closes the panel.
 */
namespace Quorvan;

/// <summary>Six live lines of where the hero's attack comes from. A tap takes it away.</summary>
public sealed class UIDevCombatPowerSimple : UIDevPopupBase
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Text AttackGearText = null!;
    [Bind] private readonly Text AttackFairyText = null!;
    [Bind] private readonly Text AttackAcademyText = null!;
    [Bind] private readonly Text AttackCostumeText = null!;
    [Bind] private readonly Text AttackTrialChamberText = null!;
    [Bind] private readonly Text AttackLabText = null!;

    protected override void Start() => RootButton.Clicked += Close;

    protected override void Update()
    {
        // Without records there is nothing to read, so the lines keep what they had.
        if (!User.HasRecords)
            return;

        // The worn weapon's effect plus that of the owned weapons, which counts as 0 if it has no
        // entry.
        long gear = UserContainer.Gear.GetEquippedEffect(eGear.Weapon) + User.GearOwnedEffects.GetValueOrDefault(eGear.Weapon);
        Show(AttackGearText, "dev_gear", gear);
        Show(AttackFairyText, "dev_fairy", UserContainer.Fairy.GetStatuses(eStatus.AttackRate));
        Show(AttackAcademyText, "dev_academy", UserContainer.BattleAcademy.GetStatus(eStatus.AttackRate));
        Show(AttackCostumeText, "dev_costume", User.CostumeOwnedEffectAttack);
        Show(AttackTrialChamberText, "dev_trial_chamber", User.TrialChamberOwnedEffectAttack);
        Show(AttackLabText, "dev_lab", UserContainer.Lab.GetStatus(eStatus.AttackRate));
    }

    /// <summary>
    /// The full number comes first, then its ToText form: 1234567 starts as 1,234,567, and 0 still
    /// prints a 0.
    /// </summary>
    private static void Show(Text line, string key, long value) =>
        line.Content = $"{Localizing.Get(key)} : {value:#,##0} ({value.ToText()})";
}

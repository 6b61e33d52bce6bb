/*
 * Fills a popup with the wardrobe's new bond level and the skill damage rate before and after it.
 */
namespace Quorvan;

/// <summary>Announces a higher bond of the wardrobe, with its effect before and after.</summary>
public sealed class UICostumeSolidarityLevelUp : UINewContent
{
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text BeforeValueText = null!;
    [Bind] private readonly Text AfterValueText = null!;

    public void Show()
    {
        var now = UserContainer.Costume.CurrentSolidarityData;
        // The TID doubles as the level, so one less is the level before. If there is no such row,
        // both texts show the same value.
        var before = DataTable.I.GetCostumeSolidarityData(now.TID - 1) ?? now;
        LevelText.Content = $"{now.TID}";
        BeforeValueText.Content = Localizing.GetValue(eStatus.SkillDamageRate, before.Effect);
        AfterValueText.Content = Localizing.GetValue(eStatus.SkillDamageRate, now.Effect);
        Announce(withSound: false);
        SoundManager.I.PlaySFX("sfx_ui_pop_step_up");
    }
}

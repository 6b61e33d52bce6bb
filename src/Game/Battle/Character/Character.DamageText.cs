/*
 * Shows a floating number for a hit, a heal, a miss or an immunity. ShowDamageText picks the place
 * in the stack, takes picture and colour from LookOf, and sets up the number once it is
 * instantiated. ReleaseDamageText must follow for a skill's stack to start from the bottom again.
 */
namespace Quorvan;

// The numbers that rise from a hit. On a monster those of one skill stand above each other until the first has faded.
public sealed partial class Character
{
    public enum eDamageText { Miss, TakenNormal, GivenNormal, TakenCritical, GivenCritical, Skill = 100, Heal, Immune = 200 }

    /// <summary>
    /// Maps a skill's TID to the highest place handed out so far; no entry means that the next
    /// number takes place 0.
    /// </summary>
    private readonly Dictionary<int, int> damageTextCounts = [];

    public void ShowDamageText(eDamageText type, string damageText, int skillTID)
    {
        // A missing entry counts as -1, so the first number gets 0, then 1, 2 and so on. Allies
        // stay at 0 and leave no entry.
        int index = IsAlly ? 0 : damageTextCounts[skillTID] = damageTextCounts.GetValueOrDefault(skillTID, -1) + 1;
        var (asset, color) = LookOf(type, BattleGraphics.I);
        float size = type switch
        {
            eDamageText.GivenNormal => BattleGraphics.I.DamageFontSizeSmall,
            eDamageText.GivenCritical => BattleGraphics.I.DamageFontSizeCritical,
            _ => BattleGraphics.I.DamageFontSize,
        };
        Battle.Instantiate<UIBattleDamageText>(asset, eBattleUI.DamageText, this, number =>
        {
            // Only the bottom number is tied to the fighter and the skill, so one number answers
            // for the whole stack.
            if (index == 0)
                number.Regist(this, skillTID);
            // These two keep the look of their own asset, and the passed text is ignored.
            if (type is not (eDamageText.Miss or eDamageText.Immune))
                number.SetText(damageText, color, size, type is eDamageText.TakenCritical or eDamageText.GivenCritical);
            number.Show(index);
        });
    }

    public void ReleaseDamageText(int skillTID) => damageTextCounts.Remove(skillTID);

    private static (AssetRef Asset, Color Color) LookOf(eDamageText type, BattleGraphics looks) => type switch
    {
        eDamageText.TakenNormal => (looks.UIBattleDamageText_Normal, looks.DamageColor_TakenNormal),
        eDamageText.GivenNormal => (looks.UIBattleDamageText_Normal, looks.DamageColor_GivenNormal),
        eDamageText.TakenCritical => (looks.UIBattleDamageText_Critical, looks.DamageColor_TakenCritical),
        eDamageText.GivenCritical => (looks.UIBattleDamageText_Critical, looks.DamageColor_GivenCritical),
        eDamageText.Skill => (looks.UIBattleDamageText_Normal, looks.DamageColor_Skill),
        eDamageText.Heal => (looks.UIBattleDamageText_Heal, looks.DamageColor_Heal),
        eDamageText.Immune => (looks.UIBattleDamageText_Immune, Color.White),
        _ => (looks.UIBattleDamageText_Miss, Color.White),
    };
}

/*
 * Fills the popup from one trial chamber row, stores that chamber's TID in GameProcess, and then
 * lets the inherited Announce take over.
 */
namespace Quorvan;

/// <summary>Tells once what a newly cleared chamber grants.</summary>
public sealed class UIAwakenTrialChamber : UINewContent
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image EmblemImage = null!;
    [Bind] private readonly Text OwnedEffectAttackText = null!;
    [Bind] private readonly Text OwnedEffectHealthText = null!;

    public void Show(int trialChamberTID)
    {
        var chamber = DataTable.I.GetTrialChamberData(trialChamberTID)!;
        NameText.Key = chamber.NameKey;
        EmblemImage.Sprite = GameDef.GetSprite(chamber.IconName);
        OwnedEffectAttackText.Set(eStatus.AttackRate, chamber.AttackEffect);
        OwnedEffectHealthText.Set(eStatus.HealthRate, chamber.HealthEffect);
        // Stored before Announce, so code that runs from there on already finds this chamber as
        // the last one.
        GameProcess.I.LastClearedTrialChamberTID = trialChamberTID;
        Announce();
    }
}

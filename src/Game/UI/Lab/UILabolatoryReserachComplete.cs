/*
 * Fills the popup for a study that has gained a level. Level and value are read from the record as
 * it stands, so Show must come after the new level has been counted.
 */
namespace Quorvan;

/// <summary>Announces the level that a study has just reached.</summary>
public sealed class UILabolatoryReserachComplete : UINewContent
{
    [Bind("Research")] private readonly UIGridCellLab Icon = null!;
    [Bind("NameText")] private readonly Text LevelText = null!;
    [Bind] private readonly Text DescText = null!;

    public void Show(int tid)
    {
        var research = DataTable.I.GetLabData(tid)!;
        var status = DataTable.I.GetLabPartData(research.PartTID)!.SubKind;
        Icon.Set(parent: null, research);
        LevelText.Set("name", new TextEntry(Localizing.GetKey(status))).Set("level", research.GetLV());
        DescText.Content = LabRules.ValueText(status, research.GetStatValue());
        // Silent, because this popup plays its own sound next.
        Announce(withSound: false);
        SoundManager.I.PlaySFX("sfx_ui_pop_step_up");
    }
}

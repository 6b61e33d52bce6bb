/*
 * Presents the costume that a slot of the season's track holds, or hides itself when there is no
 * such slot. The skills are redrawn at each Refresh, the name and figure only when the costume
 * changes.
 */
namespace Quorvan;

/// <summary>The costume of a season, standing, with its two skills.</summary>
public sealed class UIVantorReward : Component
{
    [Bind] private readonly FigurePreview character = null!;
    [Bind] private readonly Text costumeName = null!;
    [Bind("ActiveSkill")] private readonly UIGridCellCostumeSkill uIGridCellCostumeSkill_Active = null!;
    [Bind("PassiveSkill")] private readonly UIGridCellCostumeSkill uIGridCellCostumeSkill_Passive = null!;

    private CostumeData? costumeData;

    /// <param name="slot">Null for a season without a costume, which shows nothing here.</param>
    public void Refresh(PassItemData? slot)
    {
        SetActive(slot is not null);
        if (slot is null)
            return;

        // The slot must hold an item, and its ID must have an entry among the costumes.
        var costume = UserContainer.Costume.Costumes[slot.GetItemData()!.ID];
        uIGridCellCostumeSkill_Active.Init(costume, isActiveSkill: true, isForLimitBreak: false, isVantorPassPreview: true);
        uIGridCellCostumeSkill_Passive.Init(costume, isActiveSkill: false, isForLimitBreak: false, isVantorPassPreview: true);
        // Keeps the standing figure from being shown anew each time the screen refreshes.
        if (costumeData == costume.Data)
            return;

        costumeData = costume.Data;
        costumeName.Key = costumeData.NameKey;
        character.Show(costumeData);
    }
}

namespace Quorvan;

/// <summary>The costume of a season, standing, with its two skills.</summary>
public sealed class UIVantorReward : Component
{
    [Bind] private readonly SkeletonView character = null!;
    [Bind] private readonly Text costumeName = null!;
    [Bind] private readonly CostumeStars Stars = null!;
    [Bind("ActiveSkill")] private readonly UIGridCellCostumeSkill uIGridCellCostumeSkill_Active = null!;
    [Bind("PassiveSkill")] private readonly UIGridCellCostumeSkill uIGridCellCostumeSkill_Passive = null!;

    private CostumeData? costumeData;

    /// <param name="slot">Null for a season without a costume, which shows nothing here.</param>
    public void Refresh(PassItemData? slot)
    {
        SetActive(slot is not null);
        if (slot is null)
            return;

        var costume = UserContainer.Costume.Costumes[slot.GetItemData()!.ID];
        uIGridCellCostumeSkill_Active.Init(costume, isActiveSkill: true, isForLimitBreak: false, isVantorPassPreview: true);
        uIGridCellCostumeSkill_Passive.Init(costume, isActiveSkill: false, isForLimitBreak: false, isVantorPassPreview: true);
        if (costumeData == costume.Data)
            return;

        costumeData = costume.Data;
        costumeName.Key = costumeData.NameKey;
        Stars.Set(costumeData.StarGrade);
        Assets.Load<SkeletonData>(costumeData.SkeletonName + SkeletonData.KeyEnding, figure =>
        {
            character.Data = figure;
            character.Play(0, "idle", loop: true);
            character.Play(1, "face_normal_1", loop: true);
        }, Node);
    }
}

/*
 * Works out a gear piece's effects from its row and level, and has the best gear of its type
 * refreshed whenever SetLevel runs.
 */
namespace Quorvan;

/// <summary>One piece of gear. Its effects are percent points on attack, health or recovery, by its kind.</summary>
public sealed class UserGearPart : UserItemPart
{
    public GearData Data { get; private set; } = null!;

    public long EquippedEffect
    {
        get
        {
            // Levels 0 and 1 both give a growth of 1. With multipliers that add up to 0.5, level 3
            // gives 0.5 * 2 + 1 = 2.
            float growth = (Data.EquippedEffectMultiplier + Data.EquippedEffectIncreaseMultiplier) * Math.Max(Level - 1, 0) + 1;
            return (long)MathF.Round(growth * Data.EquippedEffect) * MaxLevelFactor;
        }
    }

    public long OwnedEffect => (long)MathF.Round(Data.OwnedEffectMultiplier * EquippedEffect);

    public override void Init()
    {
        Data = DataTable.I.GetGearData(TID)!;
        Link(eCategory.Gear, Data.Grade, DataTable.I.ExistsGearData(TID + 1) && DataTable.I.GetGearData(TID + 1)!.Type == Data.Type);
    }

    public override void SetLevel(int level)
    {
        base.SetLevel(level);
        UserContainer.I.RefreshBestGear(Data.Type, true);
    }
}

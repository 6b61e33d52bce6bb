/*
 * Ties gear parts to their table rows and to the worn slots. Init has to run first, because it
 * makes the parts and slot entries that the other members index directly.
 */
namespace Quorvan;

/// <summary>The hero's weapons, coats and hats, and which he wears.</summary>
public sealed class UserGearData : UserItemData<UserGearPart>
{
    /// <summary>0 where nothing is worn.</summary>
    public Dictionary<eGear, int> Slots = [];

    public Dictionary<int, UserGearPart> Gears = [];

    public int CurrentWeapon => Slots[eGear.Weapon];

    public override void Init()
    {
        InitParts(Gears, DataTable.I.GetGearDataList());
        // Comes after InitParts, since IfStillListed looks the worn TID up in Parts.
        foreach (var type in GameDef.GearSlots)
            Slots[type] = IfStillListed(Slots.GetValueOrDefault(type));
    }

    public long GetEquippedEffect(eGear kind) => Slots[kind] > 0 ? Gears[Slots[kind]].EquippedEffect : 0;

    /// <summary>A cheat.</summary>
    public void Remove(int gearTID)
    {
        var type = Gears[gearTID].Data.Type;
        if (Slots[type] == gearTID)
            GameProcess.Existing?.EquipGear(type, 0);
        Gears[gearTID].Forget();
    }
}

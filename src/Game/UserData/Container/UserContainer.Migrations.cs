using System.Text.Json;

namespace Quorvan;

// Saves of earlier versions. No step changes a save that is already in shape, so all run at every load.
public sealed partial class UserContainer
{
    public void MigrationContentUnlock()
    {
        foreach (var row in DataTable.I.GetContentUnlockDataList())
        {
            var condition = (row.ConditionType, ContentObserver.GetPlace(row.ConditionType, row.ConditionValue));
            if (IsUnlockDue(row))
                GameEntryScheduler.I.AddTask(() => UnlockIfStillDue(row), GameEntryScheduler.eOrder.Tutorial, condition);
            else if (row.Kind == eContentUnlock.SkillSlot && BasicData.IsUnlock(row))
                SkillData.UnlockSlot(row.KindValue);
        }

        FairyData.MoveSlotsToField();
    }

    /// <summary>A farm whose upgrades are still keyed by their names starts over.</summary>
    private static void MigrationFairyData(ref string? text)
    {
        const string FirstUpgrade = nameof(eFairyUpgrade.Pedigree);
        if (text is null || !text.Contains(FirstUpgrade))
            return;

        using var document = JsonDocument.Parse(text);
        if (Member(document.RootElement, nameof(UserFairyData.UpgradeLevels)) is { } levels && Member(levels, FirstUpgrade) is not null)
            text = null;

        static JsonElement? Member(JsonElement json, string name) =>
            json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var member) ? member : null;
    }

    private static bool IsUnlockDue(ContentUnlockData row) =>
        row is { IsActive: true, ConditionType: not eContentUnlockCondition.None }
        && Basic.ContentUnlockStates.TryGetValue(row.TID, out bool isUnlocked) && !isUnlocked
        && ContentObserver.I.Check(row.ConditionType, row.ConditionValue);

    /// <summary>Asks again when its turn comes: by then the player may have taken another save.</summary>
    private static void UnlockIfStillDue(ContentUnlockData row)
    {
        if (IsUnlockDue(row))
            ContentObserver.I.Unlock(row, true);
        ContentObserver.I.ReleaseScheduler();
    }

    private void MigrationShopPackage()
    {
        RemoveInvalidPackages(ShopData.GoldShopPackage, false);
        RemoveInvalidPackages(ShopData.DailyPackage, false);
        RemoveInvalidPackages(ShopData.EventPackage, false);
        RemoveInvalidPackages(ShopData.CurrencyPackage, true);
    }

    private void RemoveInvalidPackages(Dictionary<int, UserShopPackagePart> packages, bool isCurrencyPackage)
    {
        foreach (int tid in packages.Keys)
        {
            if (DataTable.I.GetShopData(tid) is not null)
                continue;

            packages.Remove(tid);
            if (isCurrencyPackage)
                ShopData.CurrencyPackageADState.Remove(tid);
        }
    }

    /// <summary>Fairies below what a summon now brings could never be merged again, and above the last there are none.</summary>
    private void MigrationFairyLevel()
    {
        FairyData.FieldTIDs.RemoveAll(tid => tid > DataTable.I.GetFairyDataList()[^1].TID);
        for (int i = 0; i < FairyData.FieldTIDs.Count; i++)
            FairyData.FieldTIDs[i] = Math.Max(FairyData.FieldTIDs[i], FairyFarm.I.FairyMinLevel);
    }
}

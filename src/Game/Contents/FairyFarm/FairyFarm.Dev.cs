/*
 * Changes the saved record and refreshes the display where there is one, while summoning and
 * clearing also go through the controller, which holds the objects on the field.
 */
namespace Quorvan;

// What the developer's panels can do to the farm.
public sealed partial class FairyFarm
{
    /// <summary>Every merge also brings a new family.</summary>
    public bool IsAlwaysNewFamily { get; private set; }

    public void SetAlwaysNewFamily() => IsAlwaysNewFamily = !IsAlwaysNewFamily;

    /// <summary>Costs nothing, but needs room on the field.</summary>
    public void SummonForDev(int level)
    {
        if (FieldFairyCount >= FoodMax)
        {
            UIFairy?.PlayTween_NotEnoughFood();
            Toast.I.ShowKey("toast_fairy_0003");
        }
        else if (DataTable.I.GetFairyData(level) is { } data)
        {
            GuideQuestObserver.I.Observe(eQuest.FairySummon);
            // The controller turns NewFamily into None, and saves the level before its first wait,
            // so a second call at once already counts her against FoodMax.
            Controller?.Summon(data, eFairyHeadUp.NewFamily);
        }
    }

    public void RemoveAllFairies()
    {
        // Also cancels fairies still on their way, but leaves the saved levels to the next line.
        Controller?.RemoveAllFairies();
        Record.FieldTIDs.Clear();
        Record.RefreshStatus();
        Record.Recalc(isMinus: true);
        UIFairy?.RefreshFood();
    }

    public void ShowAllUpgrades()
    {
        // Lifts only levels below zero; an upgrade at 3 stays at 3.
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
            Record.UpgradeLevels[upgrade.TID] = Math.Max(Record.UpgradeLevels[upgrade.TID], 0);
        // May also lower the level, and fairies above it then count as new when they next arrive.
        Record.DiscoveredFairyLevel = Info.FairyOpenUpgradeLevel;
        UIFairy?.RefreshUpgradeButton();
    }

    /// <summary>The values follow at the next <see cref="Init"/>.</summary>
    public void ResetUpgrades()
    {
        // Set before the loop, so that IsUnlocked is asked with the discovery already gone.
        Record.DiscoveredFairyLevel = 0;
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
        {
            bool isOpen = Record.IsUnlocked(upgrade);
            Record.UpgradeLevels[upgrade.TID] = isOpen ? 0 : UserFairyData.Locked;
            Record.UpgradeNewStates[upgrade.TID] = isOpen;
        }

        UIFairy?.RefreshUpgradeButton();
        UIFairy?.RefreshSlot();
    }
}

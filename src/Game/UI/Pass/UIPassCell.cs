namespace Quorvan;

/// <summary>One row of a track: a level with its free and its paid slot, or the repeat reward of a season.</summary>
public sealed class UIPassCell : Component
{
    [Bind] private readonly Node panel = null!;
    [Bind] private readonly Node Level = null!;
    [Bind] private readonly Node RailIn = null!;
    [Bind] private readonly Node RailOut = null!;
    [Bind] private readonly Node Marker = null!;
    [Bind] private readonly Node Unreached = null!;
    [Bind] private readonly Text passLevelText = null!;
    [Bind("Free")] private readonly UIGridCellPassSlot uiGridCellPassSlotFree = null!;
    [Bind("Paid")] private readonly UIGridCellPassSlot uiGridCellPassSlotPaid = null!;

    // Only in the rows of a season.
    [Bind] private readonly UIVantorPassLevelUpByCash? levelUpByCash = null;
    [Bind] private readonly UIVantorPassRepeatReward? uiVantorPassRepeatReward = null;

    public required Color ReachedColor { get; init; }
    public required Color UnreachedColor { get; init; }

    /// <summary>How far the level's marker steps up for the button that buys it.</summary>
    public float MarkerLift { get; init; }

    /// <param name="next">A slot of the level below, which the rail leads on to.</param>
    public void SetData(IReadOnlyList<PassItemData> slots, PassItemData? next)
    {
        var first = slots[0];
        bool isReached = PassManager.I.CheckPassSlotCondition(first);
        Level.SetActive(true);
        uiVantorPassRepeatReward?.SetActive(false);
        panel.SetActive(first.Level % 2 == 0);
        RailIn.SetActive(isReached);
        RailOut.SetActive(PassManager.I.CheckPassSlotCondition(next ?? first));
        Unreached.SetActive(!isReached);
        passLevelText.Content = $"{first.ConditionValue}";
        passLevelText.Color = isReached ? ReachedColor : UnreachedColor;
        foreach (var slot in slots)
            (slot.IsFree ? uiGridCellPassSlotFree : uiGridCellPassSlotPaid).Refresh(slot);

        bool isOnSale = first.IsPremium && PassManager.I.IsVantorPassLevelUpOpenableWithCash()
            && first.Level == PassManager.I.GetCurrentVantorPassLevel() + 1;
        Marker.AnchoredPosition = new Vector2(0, isOnSale ? MarkerLift : 0);
        levelUpByCash?.SetActive(isOnSale);
        if (isOnSale)
            levelUpByCash?.Init();
    }

    /// <summary>Makes it the row of the repeat reward.</summary>
    public void SetData()
    {
        panel.SetActive(false);
        Level.SetActive(false);
        uiVantorPassRepeatReward?.SetActive(true);
        uiVantorPassRepeatReward?.Refresh();
    }
}

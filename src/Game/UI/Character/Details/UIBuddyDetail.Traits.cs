namespace Quorvan;

// The trait tab: locking, and rolling for dice while a button is held.
public sealed partial class UIBuddyDetail
{
    [Bind(From.Below)] private readonly UIGridCellBuddyTrait[] UIGridCellBuddyTraits = null!;
    [Bind] private readonly Button ProbabilityButton = null!;
    [Bind] private readonly UILongPressButton ChangeTraitLongPressButton = null!;
    [Bind] private readonly PriceLabel CostText = null!;

    /// <summary>Something was rolled in this hold, and the hero's statuses do not know yet.</summary>
    private bool IsChangeTraits;

    public void RefreshTraits()
    {
        int slots = GameFeature.BuddyTrait.Use ? DataTable.I.GetBuddyTraitGradeData(Buddy.Grade).SlotCount : 0;
        foreach (var (index, row) in UIGridCellBuddyTraits.Index())
        {
            row.SetActive(index < slots);
            if (index < Buddy.Traits.Count)
                row.Init(this, Buddy.Traits[index]);
            else
                row.InitEmpty();
        }

        RefreshTraitCost();
    }

    public void RefreshTraitCost()
    {
        CostText.Show(eCurrency.Dice, Buddy.TraitCost);
        ChangeTraitLongPressButton.SetGrayscale(Buddy.IsLockTraitsAll);
    }

    /// <summary>Pays for one roll and shows it, or says that the dice are too few.</summary>
    public bool Roll()
    {
        if (!UserContainer.I.Check(eCurrency.Dice, Buddy.TraitCost))
        {
            Toast.I.ShowKey("toast_0001");
            return false;
        }

        IsChangeTraits = true;
        Buddy.ChangeTraits();
        RefreshTraits();
        Array.ForEach(UIGridCellBuddyTraits, row => row.Tumble());
        SoundManager.I.PlaySFX("sfx_ui_button_0002");
        return true;
    }

    /// <summary>Folds what was rolled into the hero's statuses: once for a hold, not for each roll.</summary>
    public void EndRolling()
    {
        if (!IsChangeTraits)
            return;

        IsChangeTraits = false;
        UserContainer.Buddy.RefreshTraitStatuses(isInit: false);
    }

    /// <summary>The back key may close the popup in the middle of a hold.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndRolling();
    }

    private void WireTraits()
    {
        ChangeTraitLongPressButton.OnUpdate = OnUpdateChangeTrait;
        ChangeTraitLongPressButton.OnUp = EndRolling;
        ProbabilityButton.Clicked += OnClickProbabilityInfo;
    }

    private void OnClickProbabilityInfo() => UI.ShowPopup<UIBuddyTraitRate>(popup => popup.Show(Buddy.Grade));

    private void OnUpdateChangeTrait()
    {
        if (Buddy.IsLockTraitsAll)
            Toast.I.ShowKey(Buddy.IsOwned ? "toast_traits_locked" : "costume_ui_0004");
        else if (Buddy.UnlockedHigeGradeTraits.Count > 0 && UserContainer.I.Check(eCurrency.Dice, Buddy.TraitCost))
            UI.ShowPopup<UIBuddyTraitAlert>(popup => popup.Show(this, Buddy));
        else if (Roll())
            return;

        ChangeTraitLongPressButton.Stop();
    }
}

/*
 * Shows the traits at stake and the price, and hands a confirmed roll back to the detail screen
 * that opened it.
 */
namespace Quorvan;

/// <summary>Asks before good traits that are not locked are rolled away.</summary>
public sealed class UIBuddyTraitAlert : UIBase
{
    [Bind] private readonly Node Table = null!;
    [Bind] private readonly Button ChangeButton = null!;
    [Bind] private readonly Text CostText = null!;

    public void Show(UIBuddyDetail parent, UserBuddyPart buddy)
    {
        CostText.Content = $"{buddy.TraitCost}";
        new Cells<UIGridCellBuddyTrait>(Table).Add(buddy.UnlockedHigeGradeTraits, (row, trait) => row.Init(trait));
        ChangeButton.Clicked += () => OnClickChange(parent);
        Show(withTween: true);
    }

    private void OnClickChange(UIBuddyDetail parent)
    {
        // Without this, a second tap while the popup is still closing would roll again.
        if (IsClosing)
            return;

        parent.Roll();
        parent.EndRolling();
        Hide();
    }
}

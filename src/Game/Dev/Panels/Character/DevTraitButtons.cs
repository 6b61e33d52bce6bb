/*
 * Edits the trait of the cell above it, then recalculates the buddies' trait statuses and redraws
 * the details. Update decides whether the buttons show, and the edits rely on that.
 */
namespace Quorvan;

/// <summary>On a buddy's trait: the next grade, the next kind, another value.</summary>
public sealed class DevTraitButtons : Component
{
    [Bind(From.Above)] private readonly UIGridCellBuddyTrait Cell = null!;
    [Bind(From.Above)] private readonly UIBuddyDetail? Detail = null;
    [Bind] private readonly Node Dev = null!;
    [Bind] private readonly Button DevChangeGradeButton = null!;
    [Bind] private readonly Button DevChangeTraitButton = null!;
    [Bind] private readonly Button DevChangeValueButton = null!;

    protected override void OnCreated()
    {
        DevChangeGradeButton.Clicked += () => Edit(trait => trait.SetNextGradeForDev());
        // The next trait is chosen with the buddy's grade, which is why the details are needed.
        DevChangeTraitButton.Clicked += () => Edit(trait => trait.SetNextTraitForDev(Detail!.Buddy.Grade));
        DevChangeValueButton.Clicked += () => Edit(trait => trait.SetRandomValue());
    }

    /// <summary>
    /// Edit uses the trait and the details without a null check, so both must be there before the
    /// buttons show.
    /// </summary>
    protected override void Update() => Dev.SetActive(Global.IsBuddyTraitDev && Detail is not null && Cell.Trait is not null);

    private void Edit(Action<UserBuddyTraitPart> edit)
    {
        edit(Cell.Trait!);
        UserContainer.Buddy.RefreshTraitStatuses(isInit: false);
        Detail!.RefreshTraits();
    }
}

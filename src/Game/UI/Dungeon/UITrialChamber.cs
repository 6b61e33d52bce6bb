/*
 * Lists the chambers that the player may see and announces a newly cleared one. Open shows the
 * popup and calls Show, which fills Chambers before it gives the scroll view a count, because each
 * row reads Chambers by its index. A row calls ShowBalloon to list the skills that its chamber
 * seals, and a separate button hides that balloon again.
 */
namespace Quorvan;

/// <summary>The exam hall: the chambers as papers on a blackboard, and the sum of what the cleared ones grant.</summary>
public sealed class UITrialChamber : UIBase
{
    [Bind] private readonly LoopScrollCellSource ScrollView = null!;
    [Bind] private readonly Text OwnedEffectAttackText = null!;
    [Bind] private readonly Text OwnedEffectHealthText = null!;
    [Bind] private readonly UIBalloon UIBalloon = null!;
    [Bind] private readonly Node SkillRoot = null!;
    [Bind] private readonly Button HideBalloonButton = null!;

    /// <summary>The rows of the list, from the top.</summary>
    public IReadOnlyList<TrialChamberData> Chambers { get; private set; } = [];

    public static void Open() => UI.ShowPopup<UITrialChamber>(hall => hall.Show());

    public void Show()
    {
        int cleared = UserContainer.Dungeon.ClearedTrialChamberTID;
        // Inactive and hidden rows are left out, so an index into Chambers is a place in the list
        // and not in the table.
        Chambers = DataTable.I.GetTrialChamberDataList()
            .FindAll(row => row.Active && TrialChambers.StateOf(row.TID, cleared) != eTrialChamberState.Hidden);
        RefreshOwnedEffect();
        Show(withTween: true);
        ScrollView.SetTotalCount(Chambers.Count);
        ScrollView.ScrollList.View.NormalizedPosition = 0;

        // The row noted the left value as its battle began. With 3 noted and 4 cleared now, the
        // popup opens for 4; with equal values nothing opens.
        if (GameProcess.I.LastClearedTrialChamberTID < cleared)
            UI.ShowPopup<UIAwakenTrialChamber>(popup => popup.Show(cleared));
    }

    public void RefreshOwnedEffect()
    {
        OwnedEffectAttackText.Set(eStatus.AttackRate, UserContainer.I.TrialChamberOwnedEffectAttack);
        OwnedEffectHealthText.Set(eStatus.HealthRate, UserContainer.I.TrialChamberOwnedEffectHealth);
    }

    /// <summary>Lists the skills that a chamber seals, above the seals of its paper.</summary>
    public void ShowBalloon(UIGridCellTrialChamber ui, TrialChamberData data)
    {
        SkillRoot.ReleaseChildren();
        foreach (var skill in DataTable.I.GetHeroSkillDataList())
        {
            // A sealed list may hold None, which would otherwise match the skills that have no
            // element.
            if (skill.Element != eSkillElement.None && data.SealedSkillElementList.Contains(skill.Element))
                Assets.CreateNow<UIGridCellTrialChamberSkill>(SkillRoot).Init(skill);
        }

        // Only the height follows the tapped row; X and the rest of the position stay.
        UIBalloon.Node.Position = UIBalloon.Node.Position with { Y = ui.Balloon.WorldRect.Max.Y };
        UIBalloon.Show();
        HideBalloonButton.SetActive(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HideBalloonButton.Clicked += UIBalloon.Hide;
        // Tied to the balloon's own hiding, so the button goes away with it whatever hides it.
        UIBalloon.OnHide = () => HideBalloonButton.SetActive(false);
    }
}

/*
 * Shows the balloon over a clicked lesson and carries out the purchase. Select starts CoSelect,
 * which fills in the balloon, scrolls if its top would stick out and then shows it. OnClickUnlock
 * unlocks through the record, saves, and starts a tween that ends in ShowBought. The selected
 * cell, the routine and the tween are shared state, and Refresh ends them before it rebuilds the
 * cells.
 */
namespace Quorvan;

// The balloon over the chosen lesson, and what buying it looks like.
public sealed partial class UIBattleAcademy
{
    private const float ScrollSeconds = 0.25f, FillSeconds = 0.25f;

    [Bind] private readonly Button HideInfoButton = null!;
    [Bind] private readonly Node InfoLimit = null!;
    [Bind] private readonly Node Info = null!;
    [Bind] private readonly Node InfoPopup = null!;
    [Bind] private readonly Text BattleAbilityNameText = null!;
    [Bind] private readonly Text BattleAbilityValueNameText = null!;
    [Bind] private readonly Text BattleAbilityValueText = null!;
    [Bind] private readonly Button UnlockButton = null!;
    [Bind("UnlockButton/Line/Icon")] private readonly Image CostIconImage = null!;
    [Bind("UnlockButton/Line/Label")] private readonly PriceLabel CostText = null!;

    private UIGridCellBattleAcademy? selected;
    private Routine? SelectRoutine;
    private Tween? filling;

    /// <summary>From the middle of a lesson to the tip of its balloon.</summary>
    public int InfoOffset { get; init; } = 48;

    public void Select(UIGridCellBattleAcademy cell)
    {
        // HideInfo clears the selection, so it must run before the new cell is stored; RefreshCost
        // within CoSelect needs that cell.
        HideInfo();
        selected = cell;
        SelectRoutine = Run(CoSelect(cell));
    }

    public void HideInfo()
    {
        // Without the stop, a routine still waiting for its scroll would show the balloon again
        // after it was hidden.
        SelectRoutine?.Stop();
        selected = null;
        Info.SetActive(false);
    }

    /// <summary>After the puddings have changed.</summary>
    public void RefreshCost()
    {
        UIGridCellBattleAcademies.ForEach(cell => cell.RefreshRedDot());
        if (selected.IfAlive()?.Data is { } row)
            CostText.Show(row.CostType, row.Cost);
    }

    private IEnumerator<Wait> CoSelect(UIGridCellBattleAcademy cell)
    {
        var row = cell.Data;
        var part = DataTable.I.GetBattleAcademyPartData(row.PartTID)!;
        BattleAbilityNameText.Key = part.NameKey;
        BattleAbilityValueNameText.Set(part.SubKind);
        BattleAbilityValueText.Content = Localizing.GetValue(part.SubKind, row.Value);
        UnlockButton.SetActive(Record.Visible(row));
        CostIconImage.Sprite = row.CostType.GetIcon();
        RefreshCost();
        Info.AnchoredPosition = cell.Node.AnchoredPosition + new Vector2(0, InfoOffset);

        // A balloon top 50 above the limit, with a MaxOffset of 1000, moves the normalized
        // position by 0.05. A MaxOffset of 0 leaves nothing to scroll and would be a division by
        // zero.
        float beyond = MeasureBalloonBeyondTop();
        if (beyond > 0 && ScrollView.MaxOffset > 0)
            yield return Wait.For(ScrollView.ScrollTo(ScrollView.NormalizedPosition + beyond / ScrollView.MaxOffset, ScrollSeconds));
        Info.SetActive(true);
    }

    /// <summary>
    /// Activates Info at full scale just long enough to lay it out and compare the two tops, then
    /// hides it again, so it stays hidden during the scroll. A positive result is the part that
    /// sticks out.
    /// </summary>
    private float MeasureBalloonBeyondTop()
    {
        Info.SetActive(true);
        Info.Scale = Vector2.One;
        Info.RebuildLayout();
        float beyond = InfoPopup.RectIn(InfoLimit).Max.Y - InfoLimit.Rect.Max.Y;
        Info.SetActive(false);
        return beyond;
    }

    private void OnClickUnlock()
    {
        // The record would charge again for a lesson that is bought already.
        if (selected.IfAlive() is not { Data: var row } cell || !Record.Visible(row))
            return;

        if (!UserContainer.I.Check(row.CostType, row.Cost))
        {
            Toast.I.ShowKey("toast_0001");
            return;
        }

        // Taken before Unlock, because Page reads the record live and its highest order may rise
        // with the purchase.
        float fillBefore = YOf(Page.HighestBought);
        Record.Unlock(row);
        UserContainer.I.Save(isCloud: false);
        SoundManager.I.PlaySFX("sfx_ui_upgrade");

        HideInfo();
        RefreshCost();
        RefreshUnlockedBattleAbilityLine();
        filling?.Complete();

        // The lesson of the track that lags behind does not raise the pudding, and need not wait for it.
        float seconds = fillBefore < YOf(Page.HighestBought) ? FillSeconds : 0;
        // With the default Space, going from order 5 to 6 raises the top by 260. Buying order 4 on
        // the other track leaves it where it is and takes 0 seconds.
        filling = Tweens.Run(Node, seconds, share => ShowFill(float.Lerp(fillBefore, YOf(Page.HighestBought), share)))
            .WithEase(Ease.OutCubic)
            .OnComplete(() => ShowBought(cell));
    }

    private void ShowBought(UIGridCellBattleAcademy cell)
    {
        cell.Refresh();
        cell.PlayTween();
        RefreshComplete();
        // A right button still hidden on a past page means that the new step is not announced yet.
        // RefreshStep shows the button, so a later call stops here.
        if (!Page.IsPast || RightButton.Node.IsActive || IsClosing)
            return;

        RefreshStep();
        UI.ShowPopup<UIBattleAcademyStepUp>(popup => popup.Show(this, Record.Step));
    }
}

/*
 * Changes the meditation buffs whose toggles are on, and resets the daily reward step whatever the
 * toggles say. Selected pairs each buff with its index and is evaluated anew at each click. The
 * level buttons hand SetLevel a function from buff to level, so one loop serves all four.
 */
namespace Quorvan;

/// <summary>Sets the levels of the selected buffs, ends them, and starts the day's rewards over.</summary>
public sealed class UIDevMeditation : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIMeditation Parent = null!;
    /// <summary>
    /// Matched to the buffs by position, so their order must be that of Meditation.Buffs.
    /// </summary>
    [Bind(From.Below)] private readonly UIDevToggleValue[] BuffButtons = null!;
    [Bind] private readonly Button Set1Button = null!;
    [Bind] private readonly Button Subtract1Button = null!;
    [Bind] private readonly Button Add1Button = null!;
    [Bind] private readonly Button SetMaxButton = null!;
    [Bind] private readonly Button ResetTimeButton = null!;
    [Bind] private readonly Button ResetRewardButton = null!;

    /// <summary>A buff without a button is always among them.</summary>
    private IEnumerable<(int Index, UserMeditationBuffPart Buff)> Selected =>
        UserContainer.Meditation.Buffs.Index().Where(buff => BuffButtons.ElementAtOrDefault(buff.Index)?.Value ?? true);

    protected override void Start()
    {
        // All buffs start out selected; no toggle event is raised for it.
        Array.ForEach(BuffButtons, button => button.SetValueWithoutEvent(true));
        Set1Button.Clicked += () => SetLevel(_ => 1);
        Subtract1Button.Clicked += () => SetLevel(buff => buff.Level - 1);
        Add1Button.Clicked += () => SetLevel(buff => buff.Level + 1);
        SetMaxButton.Clicked += () => SetLevel(buff => buff.Data.MaxLevel);
        Wire(ResetTimeButton, EndBuffs, () => Toast.I.ShowKey("toast_0012"));
        Wire(ResetRewardButton, () => UserContainer.Meditation.ResetRewardStep(), Parent.RewardRefresh);
    }

    private void SetLevel(Func<UserMeditationBuffPart, int> levelOf)
    {
        foreach (var (index, buff) in Selected)
        {
            // The level is worked out for each buff by itself: with Add1, buffs at 3 and 7 are
            // given 4 and 8.
            buff.SetLevel(levelOf(buff));
            Parent.Refresh(index);
        }
    }

    private void EndBuffs()
    {
        // Buffs that are not running are passed over.
        foreach (var (index, buff) in Selected.Where(selected => selected.Buff.IsActive))
            buff.RemoveBuff(index);
    }
}

/*
 * Turns button presses into changes on Targets, which is one owned item in a single row and the
 * owned items of the tab in an all row. Changes go to the records first, and one Refresh(true)
 * afterwards recalculates and redraws, however many items were changed. Buttons that a row may
 * lack are nullable, and wiring skips them.
 */
namespace Quorvan;

/// <summary>The buttons that the row of an item shares with the row of all items. Costumes have no cards, but can step down.</summary>
public abstract class DevLevelRow : Component
{
    private const int CardStep = 10;

    [Bind] private readonly Button ProvideAndWithdrawButton = null!;
    [Bind] private readonly Button Set1Button = null!;
    [Bind] private readonly UILongPressButton Add1Button = null!;
    [Bind] private readonly UILongPressButton Add10Button = null!;
    [Bind] private readonly UILongPressButton? Subtract1Button = null;
    [Bind] private readonly Button? Set0CardButton = null;
    [Bind] private readonly UILongPressButton? Add10CardButton = null;

    [Bind] protected Text NameText { get; private set; } = null!;

    /// <summary>How its toasts begin.</summary>
    protected abstract string Subject { get; }

    protected abstract bool NotifiesLevels { get; }

    /// <summary>The items that its buttons change.</summary>
    protected abstract IEnumerable<DevItemRow> Targets { get; }

    /// <summary>
    /// The sign picks the word and is then dropped: -1 reads as 1레벨 감소, and 10 as 10레벨 증가.
    /// </summary>
    public static string StepText(int step) => $"{Math.Abs(step)}레벨 {(step < 0 ? "감소" : "증가")}";

    public abstract void Refresh(bool withRecalc);

    protected static void SetEnableButton(Control? button, bool isEnabled)
    {
        button?.IsEnabled = isEnabled;
        button?.Node.Get<Group>()!.Alpha = isEnabled ? 1 : 0.5f;
    }

    protected abstract void ProvideOrWithdraw();

    protected void Notify(string what) => Toast.I.ShowDev($"{Subject} {what}");

    /// <summary>
    /// The button that gives and withdraws is left out, so an item that isn't owned can still be
    /// given.
    /// </summary>
    protected virtual void EnableButtons(bool isEnabled)
    {
        foreach (var button in (Control?[])[Set1Button, Subtract1Button, Add1Button, Add10Button, Set0CardButton, Add10CardButton])
            SetEnableButton(button, isEnabled);
    }

    protected override void OnCreated()
    {
        ProvideAndWithdrawButton.Clicked += ProvideOrWithdraw;
        Set1Button.Clicked += SetFirstLevel;
        WireStep(Subtract1Button, -1);
        WireStep(Add1Button, 1);
        WireStep(Add10Button, 10);
        Set0CardButton?.Clicked += () => EditCards(_ => 0, "카드 0 변경");
        Add10CardButton?.OnUpdate = () => EditCards(cards => cards + CardStep, $"카드 {CardStep} 추가");
    }

    private void WireStep(UILongPressButton? button, int step)
    {
        button?.OnUpdate = () => AddLevel(step);
        // The toast waits for the release, so the steps of a long press don't raise one each.
        if (NotifiesLevels)
            button?.OnUp = () => Notify(StepText(step));
    }

    private void SetFirstLevel()
    {
        if (NotifiesLevels)
            Notify("1레벨로 변경");
        foreach (var item in Targets)
            item.SetLevel(1);
        Refresh(true);
    }

    private void AddLevel(int levels)
    {
        bool hasChanged = false;
        // The operator |= doesn't short-circuit, so the remaining items are stepped even after one
        // has changed.
        foreach (var item in Targets)
            hasChanged |= item.AddLevel(levels);
        // Saves the recalculation when no item reports a change.
        if (hasChanged)
            Refresh(true);
    }

    /// <summary>
    /// Costumes drop out here, as their rows aren't card rows. No Refresh follows, since the rows
    /// don't draw the card count. Adding to 7 cards gives 17.
    /// </summary>
    private void EditCards(Func<int, int> change, string message)
    {
        foreach (var item in Targets.OfType<DevCardItemRow>())
            item.Part.SetCard(change(item.Part.Card));
        Notify(message);
    }
}

/*
 * Shows the player's gold in two notations and turns button presses into requests to change it. It
 * changes nothing itself: the owner assigns the callbacks, edits the gold and then calls SetText.
 */
namespace Quorvan;

/// <summary>The row of the gold, in letters and in full.</summary>
public sealed class UIDevPart_BigInteger : Component
{
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly Text ValueDetailText = null!;
    [Bind] private readonly UILongPressButton SetZeroButton = null!;
    [Bind] private readonly UILongPressButton Add10AButton = null!;
    [Bind] private readonly UILongPressButton Add10BButton = null!;
    [Bind] private readonly UILongPressButton Add10CButton = null!;
    [Bind] private readonly UILongPressButton AddDigitButton = null!;

    public Action<BigValue>? OnSet { get; set; }
    public Action<BigValue>? OnAdd { get; set; }
    public Action? OnAddDigit { get; set; }

    public void SetText()
    {
        // Reads the gold directly, where UIDevPart_Integer is handed its value, so call this after
        // the gold has changed.
        ValueText.Content = UserContainer.Basic.Gold.ToText();
        ValueDetailText.Content = UserContainer.Basic.Gold.ToString(UIDevPart_Integer.Grouped);
    }

    protected override void OnCreated()
    {
        SetZeroButton.OnUpdate = () => OnSet?.Invoke(0);
        // The letters count thousands: 10A is 10 * 1,000, 10B is 10 * 1,000,000 and 10C is 10 *
        // 1,000,000,000.
        Add10AButton.OnUpdate = () => OnAdd?.Invoke(10_000);
        Add10BButton.OnUpdate = () => OnAdd?.Invoke(10_000_000);
        Add10CButton.OnUpdate = () => OnAdd?.Invoke(10_000_000_000);
        AddDigitButton.OnUpdate = () => OnAddDigit?.Invoke();
    }
}

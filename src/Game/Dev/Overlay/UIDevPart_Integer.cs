/*
 * Displays one named balance and reports presses as a value to set, a difference or a factor. The
 * owner does the sum, guards against overflow and negative results as it needs, and calls SetText
 * with the outcome.
 */
namespace Quorvan;

/// <summary>The row of one balance.</summary>
public sealed class UIDevPart_Integer : Component
{
    /// <summary>
    /// Sections for positive, negative and zero: 1234567 gives " 1,234,567", -1500 gives " -1,500"
    /// and 0 gives "0", with the separator of the current culture. UIDevPart_BigInteger uses it
    /// too.
    /// </summary>
    internal const string Grouped = " #,###; -#,###;0";

    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly UILongPressButton Subtract1Button = null!;
    [Bind] private readonly UILongPressButton SetZeroButton = null!;
    [Bind] private readonly UILongPressButton Add1Button = null!;
    [Bind] private readonly UILongPressButton Add100Button = null!;
    [Bind] private readonly UILongPressButton Add10000Button = null!;
    [Bind] private readonly UILongPressButton Multiply10Button = null!;

    public Action<int>? OnSet { get; set; }
    public Action<int>? OnAdd { get; set; }
    public Action<int>? OnMultiply { get; set; }

    public void SetName(string name) => NameText.Content = name;

    public void SetText(int value) => ValueText.Content = value.ToString(Grouped);

    protected override void OnCreated()
    {
        Subtract1Button.OnUpdate = () => OnAdd?.Invoke(-1);
        SetZeroButton.OnUpdate = () => OnSet?.Invoke(0);
        Add1Button.OnUpdate = () => OnAdd?.Invoke(1);
        Add100Button.OnUpdate = () => OnAdd?.Invoke(100);
        Add10000Button.OnUpdate = () => OnAdd?.Invoke(10_000);
        Multiply10Button.OnUpdate = () => OnMultiply?.Invoke(10);
    }
}

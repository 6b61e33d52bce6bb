namespace Quorvan;

/// <summary>A number to type or to step. Its panel keeps the value and writes it back.</summary>
public sealed class UIDevPart_Input : Component
{
    [Bind] private readonly InputField ValueInputField = null!;
    [Bind] private readonly UILongPressButton Subtract10Button = null!;
    [Bind] private readonly UILongPressButton Subtract1Button = null!;
    [Bind] private readonly UILongPressButton Add1Button = null!;
    [Bind] private readonly UILongPressButton Add10Button = null!;
    [Bind] private readonly UILongPressButton Add100Button = null!;

    public Action<int>? OnSet { get; set; }
    public Action<int>? OnAdd { get; set; }

    /// <summary>A press of the button of that step has ended.</summary>
    public Action<int>? OnStepEnd { get; set; }

    /// <summary>A larger number is not reported.</summary>
    public int Most { get; set; } = DevInput.LastCount;

    public void SetText(int value) => ValueInputField.ShowNumber(value);

    /// <summary>For a value of 1 to <see cref="Most"/>: steps and typed numbers both end in <paramref name="set"/>.</summary>
    public void Edit(Func<int> get, Action<int> set)
    {
        OnSet = value => set(Math.Max(value, 1));
        OnAdd = delta => set(Math.Clamp(get() + delta, 1, Most));
    }

    protected override void OnCreated()
    {
        ValueInputField.OnNumber(OnTyped);
        Wire(Subtract10Button, -10);
        Wire(Subtract1Button, -1);
        Wire(Add1Button, 1);
        Wire(Add10Button, 10);
        Wire(Add100Button, 100);
    }

    private void OnTyped(int value)
    {
        if (value <= Most)
            OnSet?.Invoke(value);
    }

    private void Wire(UILongPressButton button, int step)
    {
        button.OnUpdate = () => OnAdd?.Invoke(step);
        button.OnUp = () => OnStepEnd?.Invoke(step);
    }
}

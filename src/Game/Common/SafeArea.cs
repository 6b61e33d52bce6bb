namespace Quorvan;

/// <summary>Keeps a panel that fills its canvas clear of the screen's notches and rounded corners.</summary>
public sealed class SafeArea : Component
{
    public void Refresh()
    {
        var strip = Screen.Strip;
        var safe = strip.Intersection(Screen.SafeArea);
        Node.AnchorMin = (safe.Min - strip.Min) / strip.Size;
        Node.AnchorMax = (safe.Max - strip.Min) / strip.Size;
    }

    protected override void OnCreated() => Refresh();

    protected override void Animate() => Refresh();
}

namespace Quorvan;

/// <summary>Keeps the text on its node counting down. It is formatted anew only when a second has passed.</summary>
public sealed class TimeLeftText : Component
{
    [Bind(From.Self)] private readonly Text Text = null!;

    private readonly TimeSpanVariable end = new();
    private long shownSeconds;

    /// <summary>The entry's variable that takes the time left.</summary>
    public string Variable { get; init; } = "short";

    public DateTime End
    {
        get => end.Value;
        set
        {
            end.Value = value;
            Update();
        }
    }

    /// <summary>What stays for years is there for good, and nobody wants its days counted.</summary>
    public bool IsFarOff => End > Clock.Now.AddYears(1);

    protected override void OnCreated() => Text.Set(Variable, end);

    protected override void Update()
    {
        long seconds = (long)end.TimeSpan.TotalSeconds;
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        Text.Refresh();
    }
}

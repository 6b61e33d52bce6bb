namespace Quorvan;

/// <summary>Counts down to the daily reset in the variable "short" of a text, and on a bar if the layout has one.</summary>
public sealed class UIRemainedTime : Component
{
    private const float HoursPerDay = 24;

    [Bind] private readonly Text TimeText = null!;
    [Bind] private readonly Node? ProgressBar = null;
    [Bind] private readonly Image? RemainingTimeProgressImage = null;

    private readonly TimeSpanVariable DisplayTime = new();
    private int shownSeconds = -1;

    public bool isProgressVisible { get; init; }

    protected override void OnCreated()
    {
        ProgressBar?.SetActive(isProgressVisible);
        TimeText.Set("short", DisplayTime);
        Update();
    }

    protected override void Update()
    {
        DisplayTime.Value = UserContainer.Basic.NextResetTime;
        var left = DisplayTime.TimeSpan;
        if ((int)left.TotalSeconds == shownSeconds)
            return;

        shownSeconds = (int)left.TotalSeconds;
        TimeText.Refresh();
        RemainingTimeProgressImage?.Fill = (float)left.TotalHours / HoursPerDay;
    }
}

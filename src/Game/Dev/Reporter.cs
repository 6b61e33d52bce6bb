namespace Quorvan;

/// <summary>The log inside a developer's build. F12 opens it, and so does the badge that appears at the first error.</summary>
public sealed class Reporter : Component
{
    /// <summary>Of a long stack trace the top is enough here; the console has all of it.</summary>
    private const int LongestLine = 500;

    [Bind] private readonly Button Badge = null!;
    [Bind] private readonly Button CloseButton = null!;
    [Bind] private readonly Text Count = null!;
    [Bind] private readonly Node Window = null!;
    [Bind] private readonly ScrollView Lines = null!;

    private readonly List<Text> shown = [];
    private int errors;
    private bool hasNews = true;

    /// <summary>One for each <see cref="LogLevel"/>.</summary>
    private Color[] Colors { get; init; } = [];

    protected override void OnCreated()
    {
        errors = Log.Recent.Count(line => line.Level == LogLevel.Error);
        Log.Written += OnLogged;
        Badge.Clicked += Toggle;
        CloseButton.Clicked += Toggle;
    }

    protected override void OnDestroyed() => Log.Written -= OnLogged;

    protected override void Update()
    {
        if (Input.PressedKey == Key.Log)
            Toggle();
        if (!hasNews)
            return;

        hasNews = false;
        Badge.SetActive(errors > 0);
        Count.Content = errors > 99 ? "99+" : errors.ToString();
        if (Window.IsActive)
            ShowLines();
    }

    /// <summary>Only takes note: a line may be written in the middle of drawing.</summary>
    private void OnLogged(LogLine line)
    {
        errors = line.Level == LogLevel.Error ? errors + 1 : errors;
        hasNews = true;
    }

    private void Toggle()
    {
        Window.SetActive(!Window.IsActive);
        errors = 0;
        hasNews = true;
    }

    private void ShowLines()
    {
        while (shown.Count < Log.Recent.Count)
            shown.Add(Assets.FindTemplate("ReporterLine")!.Create<Text>(Lines.Content));

        foreach (var (text, line) in shown.Zip(Log.Recent.Reverse()))
        {
            string words = line.ToString();
            text.Content = words[..Math.Min(words.Length, LongestLine)];
            text.Color = Colors[(int)line.Level];
        }
    }
}

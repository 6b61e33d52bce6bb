using System.Globalization;

namespace Quorvan.Tests;

/// <summary>
/// One build on the save of an advanced player, started as players start it and watched from outside: a probe in it would change what
/// is measured. Where things are on the screen, a rehearsal has found out.
/// </summary>
public sealed class MeasuredGame : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();
    private readonly string[] command;
    private readonly Rect startButton, settingsButton, sleepModeButton;

    public MeasuredGame(string[] command)
    {
        this.command = command;
        SavedPlayer.Write(folder.Path);
        using var plan = new Rehearsal(StateFile.Read(folder.File("preferences")));
        startButton = plan.Tap("StartButton");
        settingsButton = plan.Find("SettingsButton");
        Tabs = [.. Enumerable.Range(0, (int)UIGameTab.eTab.Max).Select(tab => UI.GameTab!.GetTab((UIGameTab.eTab)tab))
            .Select(tab => plan.Find($"{tab.Parent!.Name}/{tab.Name}"))];
        plan.Tap("SettingsButton");
        sleepModeButton = plan.Find("SleepModeButton");
    }

    /// <summary>The buttons at the foot of the battle that open its five screens.</summary>
    public Rect[] Tabs { get; }

    /// <summary>
    /// The game's own data in memory: the runtime keeps it in one stretch of addresses, by far the longest without a file behind it.
    /// </summary>
    public static double OwnMegabytesOf(RealProgram program)
    {
        List<(long Start, long End, long Kilobytes)> stretches = [(0, 0, 0)];
        foreach (string line in File.ReadLines($"/proc/{program.Id}/smaps"))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var last = stretches[^1];
            if (words[0] == "Rss:")
            {
                stretches[^1] = last with { Kilobytes = last.Kilobytes + long.Parse(words[1]) };
            }
            else if (!words[0].EndsWith(':'))
            {
                long[] ends = Array.ConvertAll(words[0].Split('-'), end => long.Parse(end, NumberStyles.HexNumber));
                bool isNext = ends[0] == last.End && words.Length == 5;
                if (isNext)
                    stretches[^1] = last with { End = ends[1] };
                else
                    stretches.Add((ends[0], ends[1], 0));
            }
        }

        return stretches.MaxBy(stretch => stretch.End - stretch.Start).Kilobytes * 1024 / 1e6;
    }

    /// <summary>Returns when the title is there.</summary>
    public RealProgram Start() => display.Start(command, ["--data", folder.Path, "--language", "en"]);

    public void Click(Rect place) => display.Click(place.Center);

    /// <summary>Presses Start as soon as the golden button is there.</summary>
    public void PressStart()
    {
        var edge = startButton.At(new Vector2(0.15f, 0.35f));
        display.WaitFor(picture => picture.At(edge) is { X: > 0.9f, Y: > 0.65f and < 0.9f, Z: < 0.5f });
        Click(startButton);
    }

    /// <summary>Watches for some seconds, and tells since when the tabs lay there as they then stayed: the cover had gone.</summary>
    /// <param name="now">Read at every look.</param>
    public T AwaitBattle<T>(Func<T> now)
    {
        const int Looks = 250;
        var foot = Tabs[0].Union(Tabs[^1]);
        List<(T Moment, Snapshot Foot)> seen = [];
        for (int i = 0; i < Looks; i++)
        {
            seen.Add((now(), display.Look().Within(foot)));
            Thread.Sleep(15);
        }

        var end = seen[^1].Foot;
        return seen[seen.FindLastIndex(look => look.Foot.Differs(end) > 0.1) + 1].Moment;
    }

    public void FallAsleep()
    {
        Click(settingsButton);
        Thread.Sleep(1000);
        Click(sleepModeButton);
        Thread.Sleep(1000);
    }

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }
}

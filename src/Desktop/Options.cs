using System.Globalization;

namespace Quorvan.Desktop;

/// <summary>What the command line asks for.</summary>
public sealed record Options
{
    private const int SmallestSide = 180, LargestSide = 8192, LargestNumber = 10_000_000;

    private static readonly Option[] ForPlayers =
    [
        new("--data", "DIR", "keep saves and preferences in this folder", (all, text) => all with { Data = Path.GetFullPath(text) }),
        new("--cloud", "DIR", "keep accounts and cloud saves here", (all, text) => all with { Cloud = Path.GetFullPath(text) }),
        new("--language", "en|ko", "speak this language", (all, text) => text is "en" or "ko" ? all with { Language = text } : null),
        new("--size", "540x960", "open the window at this size", (all, text) => all with { Size = ParseSize(text) }),
        new("--help", "", "show this list", (all, _) => all with { WantsHelp = true }),
    ];

    private static readonly Option[] ForDevelopers =
    [
        new("--dev", "", "play in the developers' environment, with cheat panels", (all, _) => all with { IsDev = true }),
        new("--editor", "", "with --dev: also the hot keys and the editor's log lines", (all, _) => all with { IsEditor = true }),
        new("--gallery", "[NAME]", "show the gallery, a page of it, a screen or a layout", (all, text) => all with { Gallery = text }),
        new("--seed", "N", "make chance repeatable", (all, text) => all with { Seed = int.Parse(text, CultureInfo.InvariantCulture) }),
        new("--clock", "+MINUTES", "shift the device's clock", (all, text) => all with { ClockShift = Minutes(text) }),
        new("--shot", "FILE", "write a PNG (of many screens: a folder)", (all, text) => all with { Shot = Path.GetFullPath(text) }),
        new("--after", "SECONDS", "when to take the shot; 1 unless given", (all, text) => all with { After = Number(text, 0) }),
        new("--measure", "", "with --gallery: time the screens' opening; print JSON", (all, _) => all with { Measures = true }),
        new("--simulate", "SECONDS", "play unseen at full speed; print JSON", (all, text) => all with { Simulate = Number(text, 0) }),
        new("--days", "N", "simulate that long on N days, with their income", (all, text) => all with { Days = (int)Number(text, 1) }),
        new("--visits", "N", "divide each day's play by N visits; 3 unless given", (all, text) => all with { Visits = (int)Number(text, 1) }),
        new("--no-videos", "", "with --simulate: the player never watches a video", (all, _) => all with { SkipsVideos = true }),
        new("--take-offers", "", "with --simulate: he takes what the store gives", (all, _) => all with { TakesOffers = true }),
    ];

    public string? Data { get; private init; }
    public string? Cloud { get; private init; }
    public string? Language { get; private init; }
    public (int Width, int Height)? Size { get; private init; }
    public bool WantsHelp { get; private init; }

    public bool IsDev { get; private init; }
    public bool IsEditor { get; private init; }

    /// <summary>Empty for the list of pages.</summary>
    public string? Gallery { get; private init; }

#if !PUBLISHED
    /// <summary>The samples of screens that <see cref="Gallery"/> names, if any.</summary>
    public ScreenSample[] Samples => Gallery is null ? [] : ScreenSample.Named(Gallery);
#endif

    public int? Seed { get; private init; }
    public TimeSpan ClockShift { get; private init; }
    public string? Shot { get; private init; }
    public double? After { get; private init; }
    public bool Measures { get; private init; }
    public double? Simulate { get; private init; }
    public int? Days { get; private init; }
    public int? Visits { get; private init; }
    public bool SkipsVideos { get; private init; }
    public bool TakesOffers { get; private init; }

    /// <summary>Where saves go. Null for a tool's run that names no folder: it must not touch the player's own game.</summary>
    public string? DataFolder => Data ?? (Gallery is null && Shot is null && Simulate is null ? PlayersFolder : null);

    private static string PlayersFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quorvan");

    public static string Help(bool isPublished) =>
        "Options:" + string.Concat(Known(isPublished).Select(option => $"\n  {option.Name + " " + option.Value,-22}{option.Purpose}"));

    /// <exception cref="StartFailure">An option is unknown or its value is bad.</exception>
    public static Options Parse(string[] words, bool isPublished)
    {
        var options = new Options();
        for (int i = 0; i < words.Length; i++)
        {
            var option = Array.Find(Known(isPublished), known => known.Name == words[i])
                ?? throw Misuse($"There is no option '{words[i]}'; --help lists them.");
            bool hasValue = option.Value != "" && i + 1 < words.Length && !words[i + 1].StartsWith("--", StringComparison.Ordinal);
            options = option.ApplyTo(options, hasValue ? words[++i] : "");
        }

        return options switch
        {
            { IsEditor: true, IsDev: false } => throw Misuse("--editor needs --dev."),
#if !PUBLISHED
            { Measures: true, Samples: [] } => throw Misuse("--measure needs --gallery with the name of a screen."),
            { Samples.Length: > 1, Shot: null, Measures: false } =>
                throw Misuse($"'{options.Gallery}' are many screens; add --shot FOLDER."),
#endif
            { After: not null, Shot: null } => throw Misuse("--after needs --shot."),
            { Days: not null, Simulate: null or > 24 * 3600 } => throw Misuse("--days needs --simulate, with the seconds of one day."),
            { Visits: not null, Days: null } => throw Misuse("--visits needs --days."),
            { Simulate: null } and ({ SkipsVideos: true } or { TakesOffers: true }) =>
                throw Misuse("--no-videos and --take-offers need --simulate."),
            { Simulate: not null, Shot: not null } => throw Misuse("--simulate opens no window, so it cannot go with --shot."),
            _ => options,
        };
    }

    private static Option[] Known(bool isPublished) => isPublished ? ForPlayers : [.. ForDevelopers, .. ForPlayers];

    private static StartFailure Misuse(string message) => new(message, exitCode: 2);

    private static double Number(string text, double least) =>
        double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is var number && number >= least && number <= LargestNumber
            ? number
            : throw new FormatException();

    private static TimeSpan Minutes(string text) => TimeSpan.FromMinutes(Number(text, -LargestNumber));

    private static (int, int) ParseSize(string text) =>
        Array.ConvertAll(text.Split('x'), int.Parse) is [>= SmallestSide and <= LargestSide, >= SmallestSide and <= LargestSide] sides
            ? (sides[0], sides[1])
            : throw new FormatException();

    /// <param name="Value">How the help writes its value: empty for none, in brackets if it may be left out.</param>
    private sealed record Option(string Name, string Value, string Purpose, Func<Options, string, Options?> Apply)
    {
        public Options ApplyTo(Options options, string text)
        {
            if (text == "" && Value is not ("" or ['[', ..]))
                throw Misuse($"{Name} needs a value: {Name} {Value}");

            try
            {
                return Apply(options, text) ?? throw new FormatException();
            }
            catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
            {
                throw Misuse($"'{text}' does not fit {Name} {Value}");
            }
        }
    }
}

namespace Quorvan;

/// <summary>The samples of one area's screens. Every such class is found, so no list has to name it.</summary>
public interface IScreenSamples
{
    IEnumerable<ScreenSample> Samples();
}

/// <summary>A screen, filled and open in its real scene, for the <see cref="AdvancedPlayer"/>.</summary>
/// <param name="Name">The screen's class, such as "UIMailBox"; a further sample of it adds a word: "UIMailBox-empty".</param>
/// <param name="CoOpen">Opens the screen once the scene stands.</param>
public sealed record ScreenSample(string Name, Func<IEnumerator<Wait>> CoOpen)
{
    public ScreenSample(string name, Action open) : this(name, () => AtOnce(open))
    {
    }

    /// <summary>Changes the player or the services before the scene loads.</summary>
    public Action? Prepare { get; init; }

    public string Scene { get; init; } = "Game";

    /// <summary>How long the screen moves after opening until it is worth a picture.</summary>
    public float Seconds { get; init; } = 1.2f;

    public string ClassName => Name.Split('-')[0];

    /// <summary>The developers' come last, so that a tour opens each screen for the first time as a player does, without their panels.</summary>
    public static ScreenSample[] All { get; } =
    [
        .. Gallery.AllOf<IScreenSamples>().SelectMany(area => area.Samples(), (area, sample) => (IsForDevelopers: area is DevSamples, sample))
            .OrderBy(entry => entry.IsForDevelopers).ThenBy(entry => entry.sample.Name, StringComparer.Ordinal)
            .Select(entry => entry.sample),
    ];

    /// <summary>The sample of a popup: <paramref name="show"/> fills and shows it.</summary>
    public static ScreenSample Popup<T>(Action<T> show, string? variant = null) where T : Component =>
        new(variant is null ? typeof(T).Name : $"{typeof(T).Name}-{variant}", () => UI.ShowPopup(show));

    /// <summary>The samples that the command line means: all for "screens", those that begin so for "UIShop*", else the one.</summary>
    public static ScreenSample[] Named(string name) => Array.FindAll(All, sample =>
        name == "screens" || sample.Name == name || (name.EndsWith('*') && sample.Name.StartsWith(name[..^1], StringComparison.Ordinal)));

    /// <summary>Starts the sample on a stage that has no scene yet. The routine ends when the screen has settled.</summary>
    public Routine Start() => new Node(nameof(ScreenSample), Scenes.Lasting).Add<Runner>().Run(CoShow());

    private static IEnumerator<Wait> AtOnce(Action open)
    {
        open();
        yield break;
    }

    private IEnumerator<Wait> CoShow()
    {
        Launch.Prepare();
        Global.ReadEnvironment();
        Preferences.Use(new MemoryStore());
        yield return Wait.For(UserContainer.I.CoLoad());
        AdvancedPlayer.Become();
        Prepare?.Invoke();

        yield return Wait.For(Scenes.Load(Scene));
        if (Scene == "Game")
            yield return Wait.Until(() => GameProcess.Existing is { IsWaveActive: true });

        yield return Wait.For(CoOpen());
        yield return Wait.RealSeconds(Seconds);
    }

    private sealed class Runner : Component;
}

namespace Quorvan.Engine;

/// <summary>
/// A swarm of pictures, or a single one that moves by itself. It plays whenever its node is shown, together with the systems
/// below it. This file holds its times, which are all that the game reads; the particles exist only while they are drawn.
/// </summary>
public sealed partial class Particles : Visual
{
    /// <summary>Unless it says otherwise, an effect on the battlefield lies in front of the figures.</summary>
    public const int DefaultOrder = 100;

    private double time;
    private double stoppedAt = double.PositiveInfinity;
    private bool hasBegun;

    public Particles() => SortingOrder = DefaultOrder;

    /// <summary>Without it, this system and those below wait for <see cref="Play"/>.</summary>
    public bool AutoPlay { get; set; } = true;
    public float Delay { get; set; }

    /// <summary>Particles in one burst.</summary>
    public int Count { get; set; } = 1;

    /// <summary>Seconds between bursts; without it, a burst follows when the one before has died.</summary>
    public float Every { get => field > 0 ? field : Life.Y; set; }

    /// <summary>Bursts a second: another way to say <see cref="Every"/>.</summary>
    public float Rate { set => Every = 1 / value; }

    /// <summary>How long bursts go on after the first.</summary>
    public float For { get; set; }

    /// <summary>Bursts go on until the system is stopped or hidden.</summary>
    public bool Loop { get; set; }

    /// <summary>A loop begins as if it had been running for long.</summary>
    public bool Warm { get; set; }

    /// <summary>Least and most seconds that a particle lives.</summary>
    public Vector2 Life { get; set; } = new(0.5f);

    /// <summary>From the first birth to the last death. A system without pictures only holds others and takes no time.</summary>
    public float Duration => Sprites.Length == 0 ? 0 : For + Life.Y;

    /// <summary>The longest delay plus duration of this system and those below it.</summary>
    public float LongestDuration => Node.GetAllBelow<Particles>().Max(system => system.Delay + system.Duration);

    /// <summary>This system or a shown one below it still has particles to show.</summary>
    public bool IsPlaying => IsAnyPlaying(Node);

    private bool IsRunning => hasBegun && time - Delay + Wait.Tolerance < Math.Min(Loop ? double.MaxValue : Duration, stoppedAt + Life.Y);

    /// <summary>Starts anew, with the systems below.</summary>
    public void Play() => Node.GetAllBelow<Particles>().ForEach(static system => system.Begin());

    /// <summary>No more particles are born here or below; those that live go on to their end.</summary>
    public void Stop() =>
        Node.GetAllBelow<Particles>().ForEach(static system => system.stoppedAt = Math.Min(system.stoppedAt, system.time - system.Delay));

    protected override void OnEnabled()
    {
        if (AutoPlay && !WaitsForPlay(Node.Parent))
            Begin();
    }

    protected override void OnDisabled() => hasBegun = false;

    protected override void Animate() => time += Node.FrameSeconds;

    private static bool WaitsForPlay(Node? node) =>
        node is not null && (node.Get<Particles>() is { AutoPlay: false } || WaitsForPlay(node.Parent));

    private static bool IsAnyPlaying(Node node)
    {
        if (!node.IsActiveInHierarchy)
            return false;

        foreach (var component in node.ComponentSpan)
        {
            if (component is Particles { IsRunning: true })
                return true;
        }

        foreach (var child in node.ChildSpan)
        {
            if (IsAnyPlaying(child))
                return true;
        }

        return false;
    }

    private void Begin()
    {
        time = 0;
        stoppedAt = double.PositiveInfinity;
        hasBegun = true;
        seed = Stage.Service<Seeds>().Next++;
        birthplaces = null;
    }

    private sealed class Seeds
    {
        public uint Next;
    }
}

using System.Reflection;

namespace Quorvan.Engine;

/// <summary>Shows its node during its clips, each written "start,end", and hides it otherwise.</summary>
public sealed class ActivationTrack : Track
{
    public required Vector2[] Clips { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        bool isShown = false;
        foreach (var clip in Clips)
            isShown |= playhead.IsIn(clip);
        Node.SetActive(isShown);
    }
}

/// <summary>Moves, scales, turns and fades its node along curves over seconds, all counted from the node's own place.</summary>
public sealed class MotionTrack : Track
{
    private (Vector2 Position, Vector2 Scale, float Turn)? rest;

    public Curve X { get; init; } = Curve.Zero;
    public Curve Y { get; init; } = Curve.Zero;
    public Curve Scale { get; init; } = Curve.One;
    public Curve Wide { get; init; } = Curve.One;
    public Curve Tall { get; init; } = Curve.One;
    public Curve Turn { get; init; } = Curve.Zero;

    /// <summary>The alpha of the node's picture, text or group.</summary>
    public Curve? Fade { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        var (position, scale, turn) = rest ??= (Node.AnchoredPosition, Node.Scale, Node.LocalRotation);
        float time = playhead.Time;
        Node.AnchoredPosition = position + new Vector2(X.Evaluate(time), Y.Evaluate(time));
        Node.Scale = scale * Scale.Evaluate(time) * new Vector2(Wide.Evaluate(time), Tall.Evaluate(time));
        Node.LocalRotation = turn + Turn.Evaluate(time);
        if (Fade is not null && Node.Get<ITinted>() is { } tinted)
            tinted.Color = tinted.Color.WithAlpha(Fade.Evaluate(time));
    }
}

/// <summary>
/// Calls public methods of the components on its node at given moments. That is also how a timeline plays
/// a sound ("0.4:PlayOneShot:sfx_bell") or a figure's animation ("0.2:Play:0:skill").
/// </summary>
public sealed class SignalTrack : Track, IChecked
{
    public required Signal[] Signals { get; init; }

    public override void Evaluate(Playhead playhead)
    {
        foreach (var signal in Signals)
        {
            if (playhead.Crosses(signal.Time) && Node.IsAlive())
                Log.Guard(Receiver(signal), Node);
        }
    }

    public IEnumerable<string> Faults() => Signals.Select(Fault).OfType<string>();

    private string? Fault(Signal signal)
    {
        try
        {
            return Receiver(signal) is null ? $"no component of {Name} takes the signal '{signal.Method}'" : null;
        }
        catch (FormatException mistake)
        {
            return mistake.Message;
        }
    }

    private Action? Receiver(Signal signal)
    {
        foreach (var component in Node.Components)
        {
            foreach (var method in component.GetType().GetMember(signal.Method).OfType<MethodInfo>())
            {
                var parameters = method.GetParameters();
                if (parameters.Length < signal.Arguments.Length || !parameters.Skip(signal.Arguments.Length).All(rest => rest.IsOptional))
                    continue;

                object?[] arguments = [.. parameters.Select((parameter, i) =>
                    i < signal.Arguments.Length ? Values.Parse(parameter.ParameterType, signal.Arguments[i]) : parameter.DefaultValue)];
                return () => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            }
        }

        return null;
    }
}

/// <summary>Written "0.5:Method" or "0.5:Method:argument".</summary>
public readonly record struct Signal(float Time, string Method, string[] Arguments)
{
    public static Signal Parse(string text) => text.Split(':') is [var time, var method, .. var arguments]
        ? new Signal(Values.Parse<float>(time), method, arguments)
        : throw new FormatException($"'{text}' is no signal; write seconds:Method or seconds:Method:argument");
}

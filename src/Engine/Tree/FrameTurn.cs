namespace Quorvan.Engine;

/// <summary>Whose per-frame hooks come before whose. Who has no <see cref="FrameOrderAttribute"/> is one of the others.</summary>
public enum FrameTurn
{
    /// <summary>Who moves the ground and judges the outcome, so that nobody acts on an old one.</summary>
    Conductor = -4,

    /// <summary>Who moves and strikes on that ground.</summary>
    Actors,

    /// <summary>What is due by the clock: a save then holds all that the actors have done in this frame.</summary>
    Calendar,

    /// <summary>Who opens the screens that were asked for until now.</summary>
    Screens,

    Others,

    /// <summary>Who takes his place from what the others have moved.</summary>
    Followers,
}

/// <summary>Gives the per-frame hooks of a class their turn.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(FrameTurn turn) : Attribute
{
    public FrameTurn Turn => turn;
}

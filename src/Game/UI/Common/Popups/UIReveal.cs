namespace Quorvan;

/// <summary>A popup that plays a scene before the player may leave. The scene switches the back key off, and at its end shows OK.</summary>
public abstract class UIReveal : UIBase
{
    [Bind] protected Button OkButton { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += HideWeakly;
    }

    /// <summary>Also when it is taken away in the middle of its scene.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Front.I.SetQuit(true);
    }
}

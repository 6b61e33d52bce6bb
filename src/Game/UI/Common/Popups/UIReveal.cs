namespace Quorvan;

/// <summary>A popup that plays a scene before the player may leave. The scene blocks the back key, and at its end shows OK.</summary>
public abstract class UIReveal : UIBase
{
    [Bind] protected Button OkButton { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += HideWeakly;
    }
}

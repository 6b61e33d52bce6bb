namespace Quorvan.Engine;

/// <summary>A component that shows something: on the battlefield, sorted by order and depth, or under a canvas, in tree order.</summary>
public abstract class Visual : Component
{
    /// <summary>On the battlefield a higher order is drawn in front.</summary>
    public int SortingOrder { get; set; }

    /// <summary>False spares the drawing of something on the battlefield that is surely outside the view.</summary>
    public virtual bool MayShowIn(Rect view) => true;

    /// <summary>Only a window calls this, so it must change nothing that a rule reads.</summary>
    public abstract void Draw(ISurface surface, in DrawState state);

    /// <summary>A failure is logged and costs the picture only this visual.</summary>
    internal void DrawGuarded(ISurface surface, in DrawState state)
    {
        try
        {
            Draw(surface, state);
        }
        catch (Exception failure)
        {
            Log.Error(failure, Node);
        }
    }
}

/// <summary>What a visual inherits from where it stands.</summary>
/// <param name="UnitScale">The node's units per drawing unit: 1 under a canvas, a hundredth on the battlefield.</param>
/// <param name="Alpha">The product of the groups above it.</param>
public readonly record struct DrawState(float UnitScale, float Alpha);

namespace Quorvan.Engine;

/// <summary>
/// Keeps its branch of a canvas out of the picture, at every showing anew, until the pictures in it have been read.
/// Without one, the labels of a screen would stand there alone for a moment.
/// </summary>
public sealed class Curtain : Graphic
{
    /// <summary>What lies behind shows through unless it has a colour.</summary>
    public Curtain() => Color = Color.Clear;

    internal bool IsOpen { get; set; }

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (!IsOpen && Alpha > 0)
            surface.Draw(Sprites.White.Page, Node.Rect, Sprites.White.Uv, Node.ToWorld, new Paint(Color.WithAlpha(Alpha * state.Alpha)));
    }

    protected override void OnEnabled() => IsOpen = false;
}

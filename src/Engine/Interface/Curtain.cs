namespace Quorvan.Engine;

/// <summary>
/// Keeps its branch of a canvas out of the picture, at every showing anew, until its cells and figures have arrived and their pictures
/// have been read. Without one, the labels of a screen would stand there alone for a moment.
/// </summary>
public sealed class Curtain : Graphic
{
    /// <summary>Cells may ask for cells of their own. The later rows of a long list hold nothing up.</summary>
    private const int MostFramesForCells = 2;

    private long shownFrame;

    /// <summary>What lies behind shows through unless it has a colour.</summary>
    public Curtain() => Color = Color.Clear;

    internal bool IsOpen { get; set; }

    internal bool HasCells => Clock.Frame >= shownFrame + MostFramesForCells || !Assets.AreAwaitedIn(Node);

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (!IsOpen && Alpha > 0)
            surface.Draw(Sprites.White.Page, Node.Rect, Sprites.White.Uv, Node.ToWorld, new Paint(Color.WithAlpha(Alpha * state.Alpha)));
    }

    protected override void OnEnabled()
    {
        IsOpen = false;
        shownFrame = Clock.Frame;
    }
}

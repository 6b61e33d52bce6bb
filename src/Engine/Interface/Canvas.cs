namespace Quorvan.Engine;

/// <summary>
/// The top of a piece of interface: 1080 units wide, as high as the screen, 100 units to a world unit. Its tree is drawn
/// in order, later siblings in front. A canvas inside another keeps its box and only lifts its branch to an order of its own.
/// </summary>
public sealed class Canvas : Component
{
    private bool isOutermost;

    /// <summary>A higher one lies in front; of equal ones the younger. Without one, an inner canvas is an ordinary node.</summary>
    public int? Order
    {
        get;
        set
        {
            field = value;
            Stage.Service<Canvases>().InvalidateOrder();
        }
    }

    internal bool StandsAlone => isOutermost || Order is not null;

    /// <summary>Draws the shown canvases of these layers from back to front.</summary>
    internal static void DrawAll(ISurface surface, Layer layers)
    {
        foreach (var canvas in Stage.Service<Canvases>().BackToFront)
        {
            if (canvas is { IsActive: true, StandsAlone: true } && (canvas.Node.Layer & layers) != 0)
                Draw(surface, canvas.Node, AlphaAbove(canvas.Node), null, isTop: true);
        }
    }

    protected override void OnCreated()
    {
        isOutermost = Node.Parent?.GetAbove<Canvas>() is null;
        if (isOutermost)
            Node.Scale = new Vector2(1 / Sprite.UnitsPerWorldUnit);
        if (isOutermost && Node.Layer == Layer.Default)
            Node.Branch().Where(node => node.Layer == Layer.Default).ToList().ForEach(node => node.Layer = Layer.UI);

        FollowScreen();
        Stage.Service<Canvases>().Add(this);
    }

    protected override void OnDestroyed() => Stage.Service<Canvases>().Remove(this);

    protected override void OnEnabled() => FollowScreen();

    protected override void Animate() => FollowScreen();

    private static float AlphaAbove(Node node) => node.Parent is { } parent ? (parent.Get<Group>()?.Alpha ?? 1) * AlphaAbove(parent) : 1;

    private static void Draw(ISurface surface, Node node, float alpha, Rect? clip, bool isTop = false)
    {
        Mask? mask = null;
        Curtain? curtain = null;
        foreach (var component in node.ComponentSpan)
        {
            if (component is Group group)
                alpha *= group.Alpha;
            else if (component is Mask { IsEnabled: true } own)
                mask = own;
            else if (component is Curtain { IsEnabled: true } before)
                curtain = before;
            else if (component is Canvas { StandsAlone: true } && !isTop)
                return;
        }

        if (alpha <= 0)
            return;

        // To look for the pictures is to ask for them, so that must not wait for the cells.
        if (curtain is { IsOpen: false })
            curtain.IsOpen = HasPictures(surface, node, alpha, clip, mask) && curtain.HasCells;
        if (curtain is { IsOpen: false })
            curtain.DrawGuarded(surface, new DrawState(1, alpha));
        else
            DrawBranch(surface, node, alpha, clip, mask);
    }

    /// <summary>Apart from <see cref="Draw"/>, where every node would pay for the closure.</summary>
    private static bool HasPictures(ISurface surface, Node node, float alpha, Rect? clip, Mask? mask) =>
        surface.HasPicturesOf(() => DrawBranch(surface, node, alpha, clip, mask));

    private static void DrawBranch(ISurface surface, Node node, float alpha, Rect? clip, Mask? mask)
    {
        foreach (var component in node.ComponentSpan)
        {
            if (component is Visual { IsEnabled: true } visual && !IsClippedAway(visual, clip))
                visual.DrawGuarded(surface, new DrawState(1, alpha));
        }

        if (mask is not null)
            surface.PushClip((clip = mask.WorldBox).Value);
        foreach (var child in node.ChildSpan)
        {
            if (child.IsActive)
                Draw(surface, child, alpha, clip);
        }

        if (mask is not null)
            surface.PopClip();
    }

    /// <summary>
    /// Spares the scrolled-away cells of long lists. Figures and particles reach beyond their nodes, so they are always drawn.
    /// </summary>
    private static bool IsClippedAway(Visual visual, Rect? clip) =>
        clip is { } box && visual is Graphic && !box.Overlaps(visual.Node.WorldRect);

    private void FollowScreen()
    {
        if (isOutermost)
        {
            Node.Size = Camera.View.Size * Sprite.UnitsPerWorldUnit;
            Node.Position = Camera.Center;
        }
    }
}

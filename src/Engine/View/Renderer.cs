/*
 * Draws a frame in two passes. Collect walks the active nodes and gathers the visuals that may
 * show; DrawStage sorts and draws them, empties the list for the next frame and hands over to the
 * canvases under the interface camera.
 */
using System.Runtime.InteropServices;

namespace Quorvan.Engine;

/// <summary>Draws the stage: the battlefield, sorted by order, depth and place in the tree; then the canvases.</summary>
public sealed class Renderer
{
    private static readonly DrawState InWorld = new(1 / Sprite.UnitsPerWorldUnit, Alpha: 1);

    private readonly List<Entry> world = [];

    public static void Draw(ISurface surface) => Stage.Service<Renderer>().DrawStage(surface);

    private void DrawStage(ISurface surface)
    {
        // Read once, because a shake changes it with time: the choice of visuals and the drawing
        // must agree on one view.
        var view = Camera.Game.ShakenView;
        Collect(Scenes.Root, 0, Camera.Game, view);

        surface.SetView(view);
        CollectionsMarshal.AsSpan(world).Sort();
        foreach (var entry in world)
            entry.Visual.DrawGuarded(surface, InWorld);

        world.Clear();
        surface.EndWorld();
        surface.SetView(Camera.UI.ShakenView);
        Canvas.DrawAll(surface, Camera.UI.Layers);
    }

    private void Collect(Node node, float depth, Camera camera, in Rect view)
    {
        // The whole branch below a canvas is left out here, since Canvas.DrawAll follows later.
        if (node.Get<Canvas>() is not null)
            return;

        // Depths add up from the root: a node of 2 below one of 3 sorts at 5.
        depth += node.Depth;
        foreach (var component in node.ComponentSpan)
        {
            if (component is Visual { IsEnabled: true } visual && camera.Sees(node) && visual.MayShowIn(view))
                world.Add(new Entry(visual, visual.SortingOrder, depth, world.Count));
        }

        foreach (var child in node.ChildSpan)
        {
            if (child.IsActive)
                Collect(child, depth, camera, view);
        }
    }

    private readonly record struct Entry(Visual Visual, int Order, float Depth, int PlaceInTree) : IComparable<Entry>
    {
        /// <summary>
        /// Lower orders come first, then greater depths, so later ones cover them. The sort is not
        /// stable; the place in the tree keeps equal visuals from changing places between frames.
        /// </summary>
        public int CompareTo(Entry other) =>
            Order != other.Order ? Order.CompareTo(other.Order)
            : Depth != other.Depth ? other.Depth.CompareTo(Depth)
            : PlaceInTree - other.PlaceInTree;
    }
}

/*
 * Shows one ornament and adds its own drift to the scrolling of the base class. Whoever creates it
 * calls either InitRenderer or InitSkeleton, whichever matches the view on the node, and then
 * InitTransform and InitScroll.
 */
namespace Quorvan;

/// <summary>An ornament beside the lane: a picture or a figure.</summary>
public sealed class MapObject : ScrollingObject
{
    [Bind(From.Self)] private readonly SpriteView? Renderer = null;
    [Bind(From.Self)] private readonly SkeletonView? SkeletonAnim = null;

    private Sprite? litSprite;

    /// <summary>Its own drift to the left, a distance for each frame.</summary>
    public float MoveSpeed { get; private set; }

    /// <summary>Where a lamp passes the lamplighter.</summary>
    private float LightingX { get; set; }

    public void InitRenderer(Sprite sprite, int orderInLayer, Sprite? lit = null)
    {
        Renderer!.Sprite = sprite;
        Renderer.SortingOrder = orderInLayer;
        litSprite = lit;
        // The width comes from the view's bounds, so the sprite has to be set first.
        InitDestroyPointX(Renderer.Bounds.Width);
    }

    public void InitSkeleton(SkeletonData data, string skinName, int orderInLayer)
    {
        SkeletonAnim!.Data = data;
        SkeletonAnim.SortingOrder = orderInLayer;
        if (skinName != "")
            SkeletonAnim.Skin = skinName;
        SkeletonAnim.Play(0, "idle", loop: true);
        InitDestroyPointX(SkeletonAnim.Bounds.Width);
    }

    public void InitTransform(float scale, bool isFlip) => Node.Scale = new Vector2(isFlip ? -scale : scale, scale);

    public void InitScroll(float speedMultiplier, float moveSpeed)
    {
        SpeedMultiplier = speedMultiplier;
        MoveSpeed = moveSpeed;
    }

    protected override void Update()
    {
        if (MoveSpeed != 0)
            Node.Position -= new Vector2(MoveSpeed, 0);
        // Dropping litSprite after the swap makes it happen once; an ornament without a lit
        // picture holds null and skips the test's second half.
        if (litSprite is not null && Node.Position.X < LightingX)
        {
            Renderer!.Sprite = litSprite;
            litSprite = null;
        }

        base.Update();
    }
}

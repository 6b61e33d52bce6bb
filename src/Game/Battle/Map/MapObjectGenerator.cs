/*
 * Fills the screen with ornaments in Start, then counts in Update how far the field has passed and
 * adds one at the node's own X whenever the gap is used up. GenerateMapObject serves both: it
 * resets the count, draws the next gap, picks a sprite or skeleton and has InitMapObject dress the
 * new MapObject.
 */
namespace Quorvan;

/// <summary>Stands just beyond the right edge of the screen and sets ornaments down there as the field passes.</summary>
public sealed class MapObjectGenerator : Component, IChecked
{
    public MapSprite[] MapSprites { get; init; } = [];
    public MapSkeleton[] MapSkeletons { get; init; } = [];
    public int OrderInLayer { get; init; }

    /// <summary>Fills the first screen at the authored <see cref="NextSpace"/> and then sets down nothing more.</summary>
    public bool IsSingleObject { get; init; }

    /// <summary>The smallest and the largest gap between two ornaments.</summary>
    public Vector2 RandomSpace { get; init; }

    public float RangeHeight { get; init; }
    public float MoveSpeed { get; init; }
    public float SpeedMultiplier { get; init; } = 1;
    public float NextSpace { get; private set; }
    public float LastX { get; private set; }

    public IEnumerable<string> Faults()
    {
        // The loop in Start advances by this gap, so at 0 it might never end.
        if ((IsSingleObject ? NextSpace : RandomSpace.X) <= 0)
            yield return "the gap between ornaments must be above 0";
        if (MapSprites.Length + MapSkeletons.Length == 0)
            yield return "there is nothing to set down";
        foreach (var figure in MapSkeletons.Where(figure => figure.SkinName != "" && !figure.Skeleton.Skins.Contains(figure.SkinName)))
            yield return $"{figure.Skeleton.Key} has no skin '{figure.SkinName}'";
    }

    public void RemovePreviewObjects() => Node.ReleaseChildren();

    public void GenerateMapObject(float x)
    {
        LastX = 0;
        if (!IsSingleObject)
            NextSpace = Chance.Range(RandomSpace.X, RandomSpace.Y);

        var place = new Vector2(x, Node.Position.Y + Chance.Range(0, RangeHeight));
        // One index runs over both arrays, giving each entry the same chance: with 3 sprites and 2
        // skeletons, 0 to 2 are sprites and 4 is MapSkeletons[1].
        int index = Chance.Range(0, MapSprites.Length + MapSkeletons.Length);
        MapOrnament ornament = index < MapSprites.Length ? MapSprites[index] : MapSkeletons[index - MapSprites.Length];
        string key = ornament is MapSprite ? nameof(MapObject) : nameof(MapSkeleton);
        Assets.Instantiate<MapObject>(key, Node, made => InitMapObject(made, ornament), at: place);
    }

    /// <summary>
    /// Has to precede Start, whose ornaments are children of the same node and would be released
    /// too.
    /// </summary>
    protected override void OnCreated() => RemovePreviewObjects();

    protected override void Start()
    {
        // Each call draws a new NextSpace before the step uses it, so the gaps vary unless
        // IsSingleObject is set.
        for (float edge = Node.Position.X, x = -edge; x < edge; x += NextSpace)
            GenerateMapObject(x);
    }

    protected override void Update()
    {
        if (IsSingleObject)
            return;

        // Counts at the ornaments' own pace: offset 0.1, multiplier 0.5 and drift 0.01 add 0.06 a
        // frame, so a gap of 3 takes about 50 frames.
        LastX += ScrollHandler.Offset * SpeedMultiplier + MoveSpeed;
        if (LastX >= NextSpace)
            GenerateMapObject(Node.Position.X);
    }

    private void InitMapObject(MapObject made, MapOrnament ornament)
    {
        if (ornament is MapSprite picture)
            made.InitRenderer(picture.Sprite, OrderInLayer, picture.Lit);
        else if (ornament is MapSkeleton figure)
            made.InitSkeleton(figure.Skeleton, figure.SkinName, OrderInLayer);

        made.InitTransform(Chance.Range(ornament.RandomScale.X, ornament.RandomScale.Y), ornament.IsRandomFlip && Chance.Range(0, 2) == 0);
        made.InitScroll(SpeedMultiplier, MoveSpeed);
    }
}

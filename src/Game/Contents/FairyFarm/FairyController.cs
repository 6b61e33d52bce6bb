namespace Quorvan;

/// <summary>
/// The farm's field. This file holds its objects and their places, which are all local to <see cref="Field"/> and count from its middle.
/// The saved levels always change before a flow's first wait; the objects follow.
/// </summary>
public sealed partial class FairyController : Component
{
    private const int SortColumns = 6;
    private const float SortPitch = 156, SortDepth = 730, SortRowLimit = 200, SortBucketDrop = 50, SortSeconds = 0.5f, SortRestSeconds = 10;

    /// <summary>The first row stands clear of the errand's button above it.</summary>
    private static readonly Vector2 SortStart = new(-390, 310);

    [Bind] private readonly Node ShadowRoot = null!;
    private readonly List<FairyObject> fairies = [];
    private readonly List<FarmObject> Objects = [];

    /// <summary>Spots that are reserved for objects on their way.</summary>
    private readonly List<Rect> Rects = [];

    [Bind] public Node Field { get; private set; } = null!;

    public IReadOnlyList<FairyObject> Fairies => fairies;
    public bool IsLoadComplete { get; private set; }

    private static FairyFarm Farm => FairyFarm.I;
    private static UserFairyData Record => UserContainer.Fairy;
    private static FairyGraphics Look => FairyGraphics.I;

    /// <summary>Puts the saved buckets and fairies on the field. One whose layout fails to load is left out until the next time.</summary>
    public async Task RestoreAsync()
    {
        SetAutoMergeTimer();
        List<Task> arrivals = [];
        foreach (var row in DataTable.I.GetFairyBucketDataList().FindAll(row => Record.Buckets[row.Kind].IsSummoned))
            arrivals.Add(CreateNewBucket(row, Reserve(row.PrefabName), isStartIdle: true));

        foreach (var row in Record.FieldTIDs.Select(DataTable.I.GetFairyData).OfType<FairyData>())
            arrivals.Add(CreateNewFairyAsync(Expect(row), eFairyHeadUp.None, Reserve(row.PrefabName)));

        foreach (var arrival in arrivals)
            await arrival;

        Rects.Clear();
        if (Farm.LastMagnetMergeTime == DateTime.MinValue)
            Farm.LastMagnetMergeTime = Clock.Now;
        IsLoadComplete = true;
    }

    /// <summary>Shows the farm, takes away the buckets that are no longer needed and makes up for missed merges.</summary>
    public void Active()
    {
        SetActive(true);
        Buckets.FindAll(IsNeedless).ForEach(RemoveBucket);
        Tasks.Forget(CalculateMagnet());
    }

    /// <summary>The middle of a free spot in the emptier quarter of the field; of a taken one if none is found.</summary>
    public Vector2 GetFieldPos(Vector2 size)
    {
        List<Rect> taken = [.. Objects.Select(item => item.Rect), .. Rects];
        var side = new Vector2(EmptierSide(taken.Count(rect => rect.Center.X < 0)), EmptierSide(taken.Count(rect => rect.Center.Y < 0)));
        var reach = (Field.Size - size) / 2;
        var spot = Vector2.Zero;
        for (int i = 0; i < Look.RandomTryCount; i++)
        {
            spot = side * new Vector2(Chance.Range(0f, reach.X), Chance.Range(0f, reach.Y));
            if (!CheckOverlap(Rect.Around(spot, size)))
                break;
        }

        return spot;

        int EmptierSide(int belowZero) => belowZero == taken.Count / 2 ? RandomSign() : belowZero < taken.Count / 2 ? -1 : 1;
    }

    /// <summary>Lets a fairy settle inside the field.</summary>
    /// <param name="isFindNewPos">She moves on to a free spot nearby.</param>
    /// <param name="withBounce">With the animation, and back to where the last fairy was picked up if her spot is taken.</param>
    public void Place(FairyObject fairy, bool isFindNewPos, bool withBounce)
    {
        var size = fairy.Node.Size;
        var spot = fairy.Node.LocalPosition;
        for (int i = 0; isFindNewPos && i < Look.RandomTryCount; i++)
        {
            spot = fairy.Node.LocalPosition + FairyObject.RandomDirection() * Look.BounceDistance;
            if (IsInField(Rect.Around(spot, size)) && !CheckOverlap(Rect.Around(spot, size)))
                break;
        }

        spot = PulledInside(spot, size);
        fairy.Bounce(withBounce && CheckOverlap(Rect.Around(spot, size)) ? FirstPos : spot, withBounce);
    }

    /// <summary>Whether the rectangle reaches into a reserved spot or into any object but the one in the player's hand.</summary>
    public bool CheckOverlap(Rect rect)
    {
        return Objects.Exists(item => item != SelectedFairy && Cuts(item.Rect)) || Rects.Exists(Cuts);

        bool Cuts(Rect other) => rect.Intersection(other) is { Width: > 0, Height: > 0 };
    }

    /// <summary>Lines up the buckets and then the fairies by level.</summary>
    public void Sort(bool ascending)
    {
        List<FarmObject> line = [.. Buckets, .. fairies.OrderBy(fairy => ascending ? fairy.Level : -fairy.Level)];
        int lastRow = (line.Count - 1) / SortColumns;
        float spacing = Math.Min(SortDepth / Math.Max(lastRow, 1), SortRowLimit);
        foreach (var (i, item) in line.Index())
        {
            float depth = i / SortColumns * spacing + (item is BucketObject ? SortBucketDrop : 0);
            var spot = SortStart + new Vector2(i % SortColumns * SortPitch, -depth);
            item.MoveToPosition(spot, SortSeconds, () => item.MoveWaitTime = SortRestSeconds);
        }
    }

    public FairyObject? GetFirstFairy() => fairies.FirstOrDefault();

    /// <summary>Not without stock, which a clock that was set back takes away: the lesson would wait for a fairy who never comes.</summary>
    public bool PossibleSummonTutorial() =>
        fairies is [] or [{ Level: <= 1 }] && Record.SummonCount > 0 && Record.MoonlightCount >= DataTable.Info.FairyMoonlightCost;

    public bool PossibleMergeTutorial() => fairies.Count == 2;

    protected override void Update()
    {
        if (!IsLoadComplete)
            return;

        if (UI.GetCount() > 0)
        {
            LetGo();
            return;
        }

        OrderObjects();
        ReadInput();
        if (Front.I.IsMainScene && Record.IsAutoMerge && AutoMergeTimer.LoopCheck())
            Tasks.Forget(MergeAutomaticallyAsync());
    }

    protected override void OnDisabled() => LetGo();

    private static Vector2 SizeOf(string layout) => Assets.FindTemplate(layout)?.Size ?? default;

    private static int RandomSign() => Chance.Range(0, 2) * 2 - 1;

    /// <summary>From back to front: the fairies, the upper ones first, and then the buckets.</summary>
    private static int CompareObjects(FarmObject a, FarmObject b)
    {
        int byClass = (a is BucketObject).CompareTo(b is BucketObject);
        return byClass != 0 ? byClass : Key(b).CompareTo(Key(a));

        static float Key(FarmObject item) => Vector2.Dot(item.Node.LocalPosition, new Vector2(1, 100));
    }

    /// <summary>Takes a free spot for an object that is still to be made, so that the next ones find others.</summary>
    private Vector2 Reserve(string layout)
    {
        var spot = GetFieldPos(SizeOf(layout));
        Rects.Add(Rect.Around(spot, SizeOf(layout)));
        return spot;
    }

    private bool IsInField(Rect rect) => Field.Rect.Contains(rect);

    private Vector2 PulledInside(Vector2 spot, Vector2 size) => Vector2.Clamp(spot, Field.Rect.Min + size / 2, Field.Rect.Max - size / 2);

    private void OrderObjects()
    {
        Objects.Sort(CompareObjects);
        for (int i = 0; i < Objects.Count; i++)
        {
            if (Field.Children[i] != Objects[i].Node)
                Objects[i].Node.SiblingIndex = i;
        }

        SelectedFairy.IfAlive()?.Node.BringToFront();
    }

    /// <summary>Takes a new object in at a spot. The request is that of its shadow.</summary>
    private AssetRequest Add(FarmObject item, Vector2 spot)
    {
        item.Node.LocalPosition = spot;
        Objects.Add(item);
        return CreateShadow(item);
    }

    /// <summary>Takes an object and its shadow off the field; its own node is left to the caller.</summary>
    private void Remove(FarmObject item)
    {
        Objects.Remove(item);
        GameDef.Release(item.Shadow);
    }

    private AssetRequest CreateShadow(FarmObject item) => Assets.Instantiate<BoneFollower>(Look.FairyShadow.Key, ShadowRoot, shadow =>
    {
        item.Shadow = shadow.Node;
        shadow.View = item.Anim;
        shadow.Node.Size *= item.Node.Size.X * Look.ShadowRate / shadow.Node.Size.X;
        shadow.Follow();
    }, owner: item.Node);
}

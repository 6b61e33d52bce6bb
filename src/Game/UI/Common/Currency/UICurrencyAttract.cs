namespace Quorvan;

/// <summary>One icon of a fly-in: it pops up, drifts away from the others, then shoots to the goal. All in real time.</summary>
public sealed class UICurrencyAttract : Component
{
    private const float UnitsPerSpeed = 1000, NearEnough = 1;

    [Bind(From.Self)] private readonly Image CurrencyImage = null!;

    private Vector2 GoalPosition, SpreadPosition;
    private float MaxDistance, StartScale, EndScale;
    private bool IsMoveToGoal;

    public bool IsSpreadComplete { get; private set; }
    public bool IsArrive { get; private set; }

    private static AttractSettings Settings => AttractSettings.I;

    /// <summary>It has arrived, or its layer was hidden or released and it will move no more.</summary>
    private bool IsOffStage => !Node.IsActiveInHierarchy;

    /// <summary>Launches the icons one after another and reports their arrivals, from the last of the list to the first.</summary>
    /// <param name="start">In the world.</param>
    /// <param name="goal">In the icons' parent.</param>
    /// <param name="isWaitDelay">A few icons linger before they fly, so that they are seen.</param>
    public static IEnumerator<Wait> CoPlay(
        List<UICurrencyAttract> icons, Sprite? sprite, Vector2 start, Vector2 goal, bool isWaitDelay, Action<Node>? onArrived)
    {
        foreach (var icon in icons)
        {
            yield return Wait.RealSeconds(Settings.Interval);
            icon.SetActive(true);
            icon.Node.Position = start;
            icon.Init(sprite, goal, isSpread: isWaitDelay || icons.Count > 1);
        }

        yield return Wait.Until(() => icons.TrueForAll(static icon => icon.IsSpreadComplete || icon.IsOffStage));
        if (isWaitDelay && icons.Count <= Settings.WaitCheckCount)
            yield return Wait.RealSeconds(Settings.WaitDelay);

        icons.ForEach(static icon => icon.MoveToGoal());
        while (icons.Count > 0)
        {
            yield return Wait.NextFrame;
            for (; icons is [.., { IsOffStage: true } last]; icons.RemoveAt(icons.Count - 1))
                onArrived?.Invoke(last.Node);
        }
    }

    public void Init(Sprite? sprite, Vector2 goal, bool isSpread)
    {
        CurrencyImage.Sprite = sprite;
        GoalPosition = goal;
        Node.Scale = new Vector2(Settings.FirstScale);
        if (isSpread)
            Head(SpreadPosition = Node.AnchoredPosition + Chance.InUnitDisc * Settings.SpreadRange, Settings.SpreadScale);
        else
            FinishSpread();
    }

    public void MoveToGoal() => IsMoveToGoal = true;

    protected override void OnCreated() => SetActive(false);

    protected override void Update()
    {
        if (!IsSpreadComplete && Approach(SpreadPosition, Settings.SpreadSpeed * Clock.RealDelta) <= NearEnough)
            FinishSpread();
        if (!IsMoveToGoal)
            return;

        float way = Math.Max(NearEnough, Vector2.Distance(Node.AnchoredPosition, GoalPosition));
        IsArrive = Approach(GoalPosition, Settings.GoalSpeed * UnitsPerSpeed * Clock.RealDelta / way) < NearEnough;
        SetActive(!IsArrive);
    }

    private void FinishSpread()
    {
        IsSpreadComplete = true;
        Head(GoalPosition, 1);
    }

    private void Head(Vector2 target, float scale)
    {
        MaxDistance = Math.Max(NearEnough, Vector2.Distance(Node.AnchoredPosition, target));
        StartScale = Node.Scale.X;
        EndScale = scale;
    }

    /// <summary>Makes a share of the way that is left, takes the size that goes with the new place, and tells what is left then.</summary>
    private float Approach(Vector2 target, float share)
    {
        Node.AnchoredPosition = Vector2.Lerp(Node.AnchoredPosition, target, Math.Min(share, 1));
        float left = Vector2.Distance(Node.AnchoredPosition, target);
        Node.Scale = new Vector2(float.Lerp(EndScale, StartScale, left / MaxDistance));
        return left;
    }
}

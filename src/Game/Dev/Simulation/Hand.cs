namespace Quorvan;

/// <summary>
/// All that the simulated player can do to the game: press where the real hit test finds what he aims at, and roll the wheel.
/// A popup or a screen in his way is closed first. What stays out of reach for no reason is a dead end, and he throws.
/// </summary>
public sealed partial class Hand(HeadlessHost host, bool watchesVideos = true)
{
    private const float PauseSeconds = 0.35f;
    private const float TimeoutSeconds = 60;
    private const float UnitsPerNotch = 160;

    /// <summary>Where he tries a control, in shares of its size: the middle, then the edges that a sheet may leave free.</summary>
    private static readonly Vector2[] Aims = [new(0.5f, 0.5f), new(0.5f, 0.9f), new(0.5f, 0.1f), new(0.02f, 0.98f), new(0.98f, 0.02f)];

    /// <summary>Also true if he is spared them.</summary>
    public bool WatchesVideos => watchesVideos || UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds);

    private static bool IsInLesson => ContentObserver.I.IsTutorialRunning;

    /// <summary>The first shown node below the root, by a path whose steps may each lie at any depth.</summary>
    public static Node? Find(Node? root, string path) =>
        root is { IsActiveInHierarchy: true } ? path.Split('/').Aggregate((Node?)root, FindShown) : null;

    public static IEnumerable<T> Shown<T>(Node? root) where T : Component =>
        root.IfAlive()?.GetAllBelow<T>().Where(found => found.IsAlive() && found.Node.IsActiveInHierarchy) ?? [];

    public bool Tap(Node? root, string path) => Tap(Find(root, path));

    /// <summary>False if the node is not shown, goes away while he waits for it, or a lesson takes over.</summary>
    public bool Tap(Node? node) => Hold(node, static () => false);

    public bool Hold(Node? node, Func<bool> keepsHolding)
    {
        if (IsRefused(node) || Reach(node) is not { } point)
            return false;

        host.Press(point);
        for (double end = Clock.RealTime + TimeoutSeconds / 4; Clock.RealTime < end && !IsInLesson && keepsHolding();)
            host.Step();
        host.Release();
        Pause();
        return true;
    }

    /// <summary>Taps at once or not at all.</summary>
    public bool TapIfFree(Node? node)
    {
        if (node is null || IsRefused(node) || FreePointOn(node) is not { } point)
            return false;

        host.Tap(point);
        return true;
    }

    /// <summary>He does not watch videos, and this button asks for one.</summary>
    public bool IsRefused(Node? node) => !WatchesVideos && Shown<VideoSign>(node).Any();

    /// <summary>Taps what opens a popup, and gives the popup's node once it stands.</summary>
    public Node? Open<T>(Node? button) where T : UIBase => Tap(button) ? UI.Get<T>()?.Node : null;

    public void Drag(Node from, Node to)
    {
        host.Press(from.WorldRect.Center);
        host.Step(frames: 10);
        host.Move(to.IfAlive()?.WorldRect.Center ?? Input.Position);
        host.Release();
        Pause();
    }

    /// <summary>False at the end of the list.</summary>
    public bool TurnPage(ScrollView list)
    {
        float before = list.Offset;
        Roll(list, -list.Node.Size.Y);
        Pause();
        return list.Offset > before + 1;
    }

    /// <summary>Lets the screen answer; a film that has begun is watched to its end.</summary>
    public void Pause()
    {
        host.Run(PauseSeconds);
        WatchFilm();
    }

    private static Node? FindShown(Node? parent, string name)
    {
        for (int i = 0; i < parent?.Children.Count; i++)
        {
            var child = parent.Children[i];
            bool isNamed = child.Name.Equals(name, StringComparison.OrdinalIgnoreCase);
            if (child.IsActive && (isNamed ? child : FindShown(child, name)) is { } found)
                return found;
        }

        return null;
    }

    private static Vector2? FreePointOn(Node node)
    {
        Scenes.Root.RebuildLayout();
        foreach (var aim in Aims)
        {
            var point = node.WorldRect.At(aim);
            if (Pointer.Hit(point)?.Node.IsWithin(node) == true)
                return point;
        }

        return null;
    }

    private Vector2? Reach(Node? node)
    {
        for (double end = Clock.RealTime + TimeoutSeconds; !IsInLesson && node.IfAlive() is { IsActiveInHierarchy: true } aim; Pause())
        {
            if (Clock.RealTime >= end)
                throw new TimeoutException($"{aim.Path} stays out of reach behind {Pointer.Hit(aim.WorldRect.Center)?.Node.Path}.");

            if (Front.I.TouchLockCount > 0)
                continue;

            if (TopPopup is { } popup && !aim.IsWithin(popup.Node))
                Answer(popup);
            else if (FreePointOn(aim) is { } point)
                return point;
            else if (IsOnOpenScreen(aim) || !CloseScreen())
                RollTo(aim);
        }

        return null;
    }

    private void RollTo(Node node)
    {
        if (node.GetAbove<ScrollView>() is { } list)
            Roll(list, node.RectIn(list.Node).Center.Y - list.Node.Rect.Center.Y);
    }

    private void Roll(ScrollView list, float units)
    {
        Input.FeedWheel(units / UnitsPerNotch);
        host.Move(list.Node.WorldRect.Center);
    }

    private void WatchFilm()
    {
        if (!AdsPlayer.I.IsWatching)
            return;

        host.RunUntil(() => !AdsPlayer.I.IsWatching || Scenes.Only<UIVideo>() is { IsWatched: true }, TimeoutSeconds);
        TapIfFree(Find(Scenes.Only<UIVideo>()?.Node, "CloseButton"));
        host.RunUntil(() => !AdsPlayer.I.IsWatching, TimeoutSeconds);
        host.Run(PauseSeconds);
    }
}

namespace Quorvan.Engine;

// The player's hand and eyes. Everything goes through the real input and hit test, so what is covered cannot be tapped.
public sealed partial class HeadlessHost
{
    /// <summary>A shown node by a path whose steps may each lie at any depth, such as "UIReward/OkButton"; the last of several.</summary>
    public Node Find(string path) => FindShown(path) ?? throw new InvalidOperationException($"Nothing is shown at '{path}'.");

    public bool IsShown(string path) => FindShown(path) is not null;

    /// <summary>What the first shown text on or below a node says.</summary>
    public string Read(string path) =>
        Find(path).GetAllBelow<Text>().Find(text => text.IsActive)?.Content
            ?? throw new InvalidOperationException($"'{path}' shows no text.");

    public void Tap(string path) => Tap(Find(path));

    public void Tap(Node node) => Tap(MiddleOf(node));

    /// <summary>Takes two frames: one down, one up.</summary>
    public void Tap(Vector2 point)
    {
        Press(point);
        Release();
    }

    public void Hold(string path, float seconds)
    {
        Press(path);
        Run(seconds);
        Release();
    }

    /// <summary>Presses a node, moves evenly by canvas units (y upward) and lets go.</summary>
    public void Drag(string path, Vector2 by, float seconds = 0.25f)
    {
        var start = MiddleOf(Find(path));
        Press(start);
        int frames = Math.Max(1, (int)(seconds / Stage.FrameSeconds));
        for (int i = 1; i <= frames; i++)
            Move(start + by / Sprite.UnitsPerWorldUnit * i / frames);
        Release();
    }

    public void Press(string path) => Press(MiddleOf(Find(path)));

    public void Press(Vector2 point)
    {
        Input.FeedMove(Camera.WorldToScreen(point));
        Input.FeedButton(isDown: true);
        Step();
    }

    public void Move(Vector2 point)
    {
        Input.FeedMove(Camera.WorldToScreen(point));
        Step();
    }

    public void Release()
    {
        Input.FeedButton(isDown: false);
        Step();
    }

    public void Roll(string path, float notches)
    {
        Input.FeedWheel(notches);
        Move(MiddleOf(Find(path)));
    }

    public void PressBack() => PressKey(Key.Back);

    public void PressKey(Key key)
    {
        Input.FeedKey(key);
        Step();
    }

    public void RightClick(string path)
    {
        Input.FeedMove(Camera.WorldToScreen(MiddleOf(Find(path))));
        PressKey(Key.RightButton);
    }

    /// <summary>Taps an input field, erases what it holds and types the text.</summary>
    public void Type(string path, string text)
    {
        Tap(path);
        Input.FeedStroke(new Stroke(Edit.End));
        for (int left = InputField.Focused?.Value.Length ?? 0; left > 0; left--)
            Input.FeedStroke(new Stroke(Edit.Backspace));
        Input.FeedStroke(new Stroke(Edit.Insert, text));
        Step();
    }

    private static Vector2 MiddleOf(Node node)
    {
        Scenes.Root.RebuildLayout();
        return node.WorldRect.Center;
    }

    private static Node? FindShown(string path) => path.Split('/').Aggregate(
        (IEnumerable<Node>)[Scenes.Root],
        (starts, name) => starts.SelectMany(start => start.Branch().Skip(1)).Where(node => node.IsActiveInHierarchy && node.Name == name))
        .LastOrDefault();
}

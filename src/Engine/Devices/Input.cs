namespace Quorvan.Engine;

/// <summary>
/// The one pointer, the wheel and the keys as plain values that hold still for a frame. A host or test feeds them
/// at any time; a frame takes at most one press or release, so that even the shortest tap is seen going down and up.
/// </summary>
public sealed class Input
{
    private readonly Queue<(bool IsDown, Vector2 Pixel)> changes = new();
    private readonly Queue<(Key? Key, Stroke Stroke)> keyboard = new();
    private readonly List<Stroke> strokes = [];
    private Vector2 pixel = new(-1), fedPixel = new(-1);
    private float wheel, fedWheel;
    private Key? key;
    private bool isHeld, wasHeld, isFedHeld;

    /// <summary>The pointer on the <see cref="Screen"/>; outside it until the pointer first moves.</summary>
    public static Vector2 Pixel => I.pixel;

    /// <summary>The pointer in the world.</summary>
    public static Vector2 Position => Camera.ScreenToWorld(Pixel);

    /// <summary>Went down in this frame.</summary>
    public static bool IsPressed => I.isHeld && !I.wasHeld;

    /// <summary>Is down, the frame of the press included.</summary>
    public static bool IsHeld => I.isHeld;

    /// <summary>Went up in this frame.</summary>
    public static bool IsReleased => !I.isHeld && I.wasHeld;

    /// <summary>Notches turned in this frame; positive is away from the player, towards the top of a list.</summary>
    public static float Wheel => I.wheel;

    /// <summary>The key that went down in this frame.</summary>
    public static Key? PressedKey => I.key;

    public static bool IsBackPressed => PressedKey == Key.Back;

    /// <summary>What is typed in this frame, in order.</summary>
    public static IReadOnlyList<Stroke> Strokes => I.strokes;

    private static Input I => Stage.Service<Input>();

    public static void FeedMove(Vector2 pixel) => I.fedPixel = pixel;

    /// <summary>Presses or releases where the pointer was last moved to.</summary>
    public static void FeedButton(bool isDown)
    {
        if (I.isFedHeld != isDown)
            I.changes.Enqueue((I.isFedHeld = isDown, I.fedPixel));
    }

    public static void FeedWheel(float notches) => I.fedWheel += notches;

    /// <summary>A key that is also a letter is no hot key while a field takes the keyboard.</summary>
    public static void FeedKey(Key key)
    {
        if (key is not (Key.R or Key.BackQuote) || InputField.Focused is null)
            I.keyboard.Enqueue((key, default));
    }

    public static void FeedStroke(Stroke stroke) => I.keyboard.Enqueue((null, stroke));

    internal static void Read()
    {
        var input = I;
        input.wasHeld = input.isHeld;
        (input.isHeld, input.pixel) = input.changes.TryDequeue(out var change) ? change : (input.isHeld, input.fedPixel);
        input.wheel = input.fedWheel;
        input.fedWheel = 0;
        input.ReadKeyboard();
    }

    /// <summary>A frame takes strokes or one key, so that letters typed before a Tab or Return reach their field first.</summary>
    private void ReadKeyboard()
    {
        strokes.Clear();
        while (keyboard.TryPeek(out var next) && next.Key is null)
            strokes.Add(keyboard.Dequeue().Stroke);
        key = strokes.Count == 0 && keyboard.TryDequeue(out var pressed) ? pressed.Key : null;
    }
}

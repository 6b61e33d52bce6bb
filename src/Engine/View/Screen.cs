namespace Quorvan.Engine;

/// <summary>The window in pixels, counted from its lower left corner. Without a window it has the size of the designs.</summary>
public sealed class Screen
{
    public static readonly Vector2 DesignSize = Placement.DesignSize;

    private Vector2 size = DesignSize;
    private int framesPerPicture = 1;

    /// <summary>Set by the host or a test; the cameras follow at once.</summary>
    public static Vector2 Size { get => I.size; set => I.size = Vector2.Max(value, Vector2.One); }

    public static float Width => Size.X;
    public static float Height => Size.Y;

    /// <summary>The pixels that show the game: all of them, or on a screen wider than 9:16 a centred strip between two bars.</summary>
    public static Rect Strip => Rect.Around(Size / 2, new Vector2(Math.Min(Width, Height * DesignSize.X / DesignSize.Y), Height));

    /// <summary>The pixels that no notch or rounded corner covers.</summary>
    public static Rect SafeArea => Device.Current.SafeArea;

    /// <summary>A window draws only every so many frames; rules and input run in all of them. More than 1 spares the battery.</summary>
    public static int FramesPerPicture { get => I.framesPerPicture; set => I.framesPerPicture = value; }

    private static Screen I => Stage.Service<Screen>();
}

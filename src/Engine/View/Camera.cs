namespace Quorvan.Engine;

/// <summary>
/// Every stage has two cameras, one for the battlefield and one for the interface. They see the same part of the world,
/// always as wide as the designs and at least as high, so that positions pass freely between the two.
/// </summary>
public sealed class Camera
{
    private const float UnitsPerGain = 0.1f;

    /// <summary>Radians a second; the two rates have no common beat, so the picture never settles into a line or a circle.</summary>
    private static readonly Vector2 ShakeRates = new(83, 107);

    private float shakeGain, shakeSeconds;
    private double shakeStart;

    private Camera(Layer layers) => Layers = layers;

    public static Camera Game => Stage.Service<Pair>().Game;
    public static Camera UI => Stage.Service<Pair>().UI;

    public static Vector2 Center { get => Stage.Service<Pair>().Center; set => Stage.Service<Pair>().Center = value; }

    /// <summary>Half the height of the view in world units: 9.6, and more on a screen narrower than 9:16.</summary>
    public static float Size => View.Height / 2;

    /// <summary>The part of the world that fills <see cref="Screen.Strip"/>.</summary>
    public static Rect View
    {
        get
        {
            var shown = Screen.DesignSize with { Y = Math.Max(Screen.DesignSize.Y, Screen.DesignSize.X * Screen.Height / Screen.Width) };
            return Rect.Around(Center, shown / Sprite.UnitsPerWorldUnit);
        }
    }

    /// <summary>The strip as shares of the screen.</summary>
    public static Rect Viewport => new(Screen.Strip.Min / Screen.Size, Screen.Strip.Max / Screen.Size);

    /// <summary>Only nodes on these layers are drawn.</summary>
    public Layer Layers { get; set; }

    /// <summary>
    /// Half the height that this camera alone shows, in place of <see cref="Size"/>; a smaller one zooms in. Like a shake it changes
    /// only the picture. It outlasts the scene, so whoever sets it puts null back.
    /// </summary>
    public float? OwnSize { get; set; }

    /// <summary>The view as it is drawn. A shake moves only the picture: no conversion and no rule knows of it.</summary>
    public Rect ShakenView
    {
        get
        {
            float age = (float)(Clock.RealTime - shakeStart);
            var shown = OwnSize is > 0 and var own ? Rect.Around(Center, View.Size * (own / Size)) : View;
            if (age >= shakeSeconds)
                return shown;

            var swing = Vector2.Sin(ShakeRates * age + new Vector2(1, (float)(shakeStart * 7 % Math.Tau)));
            return Rect.Around(Center + swing * (shakeGain * UnitsPerGain * (1 - age / shakeSeconds)), shown.Size);
        }
    }

    public static Vector2 WorldToViewport(Vector2 point) => (point - View.Min) / View.Size;

    public static Vector2 ViewportToWorld(Vector2 share) => View.At(share);

    public static Vector2 WorldToScreen(Vector2 point) => Screen.Strip.At(WorldToViewport(point));

    public static Vector2 ScreenToWorld(Vector2 pixel) => ViewportToWorld((pixel - Screen.Strip.Min) / Screen.Strip.Size);

    public bool Sees(Node node) => (Layers & node.Layer) != 0;

    /// <summary>Trembles by a tenth of a world unit for each point of gain and dies down; replaces a shake that still runs.</summary>
    public void Shake(float gain, float seconds)
    {
        shakeGain = gain;
        shakeSeconds = seconds;
        shakeStart = Clock.RealTime;
    }

    private sealed class Pair
    {
        public Camera Game { get; } = new(Layer.Default);
        public Camera UI { get; } = new(Layer.UI);
        public Vector2 Center { get; set; }
    }
}

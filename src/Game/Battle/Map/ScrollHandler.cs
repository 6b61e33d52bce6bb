namespace Quorvan;

/// <summary>Decides how far the battlefield slides in each frame; everything that scrolls reads that one number.</summary>
public sealed class ScrollHandler : MonoSingleton<ScrollHandler>
{
    public enum eScrollType { Normal, Inifinity, Never }

    public eScrollType Type { get; private set; }

    /// <summary>How far the field moves to the left in this frame.</summary>
    public float ScrollOffset { get; set; }

    /// <summary>The offset, or 0 where there is no battlefield.</summary>
    public static float Offset => Existing?.ScrollOffset ?? 0;
}

namespace Quorvan;

/// <summary>The dark veil that covers the battlefield between two waves.</summary>
public sealed class UIHalfFade : Component
{
    [Bind(From.Below)] private readonly Image BlackImage = null!;

    public float Alpha => BlackImage.Alpha;

    public void SetAlpha(float alpha) => BlackImage.Alpha = alpha;
}

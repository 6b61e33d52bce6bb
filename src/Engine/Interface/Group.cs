namespace Quorvan.Engine;

/// <summary>Fades a whole branch of a canvas, or lets the pointer pass through it.</summary>
public sealed class Group : Component, ITinted
{
    public float Alpha { get; set; } = 1;

    public bool TakesHits { get; set; } = true;

    Color ITinted.Color { get => Color.White.WithAlpha(Alpha); set => Alpha = value.A; }
}

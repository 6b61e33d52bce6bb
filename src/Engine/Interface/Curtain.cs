namespace Quorvan.Engine;

/// <summary>
/// Keeps its branch of a canvas out of the picture, at every showing anew, until the pictures in it have been read.
/// Without one, the labels of a screen would stand there alone for a moment.
/// </summary>
public sealed class Curtain : Component
{
    internal bool IsOpen { get; set; }

    protected override void OnEnabled() => IsOpen = false;
}

namespace Quorvan;

/// <summary>
/// Paints a button grey while it cannot do its work, in the one way that all buttons share. It still answers. A word that has been
/// given another colour, such as a price that is too high, keeps it.
/// </summary>
public sealed class ButtonFace : Component
{
    [Bind] private readonly Image Face = null!;
    [Bind(From.Below)] private readonly Text[] Words = null!;

    private (Sprite? Face, Color[] Words)? authored;

    /// <summary>Read when this is created, or earlier if the owner greys the button in its own creation.</summary>
    private (Sprite? Face, Color[] Words) Authored => authored ??= (Face.Sprite, [.. Words.Select(word => word.Color)]);

    public void SetGrey(bool isGrey)
    {
        var (face, colors) = Authored;
        var graphics = GlobalGraphics.I;
        Face.Sprite = isGrey ? graphics.GreyButton : face;
        foreach (var (word, color) in Words.Zip(colors))
        {
            if (word.Color == (isGrey ? color : graphics.GreyButtonText))
                word.Color = isGrey ? graphics.GreyButtonText : color;
        }
    }

    /// <summary>For a yes by which something is lost for good, where the same button can also be harmless.</summary>
    public void SetRed()
    {
        Face.Sprite = GlobalGraphics.I.RedButton;
        foreach (var word in Words)
            word.Color = GlobalGraphics.I.RedButtonText;
    }

    protected override void OnCreated() => _ = Authored;
}

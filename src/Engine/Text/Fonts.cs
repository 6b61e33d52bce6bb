namespace Quorvan.Engine;

/// <summary>The two faces of the game, each standing in for the signs that the other lacks. Measuring needs no device.</summary>
public static class Fonts
{
    private static readonly Font?[] Loaded = new Font[2];

    public static Font Get(FontFace face) => Loaded[(int)face] ??= AssetLibrary.Current.Get<Font>(face.ToString());

    /// <summary>The face that draws a letter: the wanted one if it can, else the other, else none.</summary>
    public static FontFace? FaceFor(char letter, FontFace wanted)
    {
        var other = wanted == FontFace.Main ? FontFace.Title : FontFace.Main;
        return Get(wanted).Has(letter) ? wanted : Get(other).Has(letter) ? other : null;
    }
}

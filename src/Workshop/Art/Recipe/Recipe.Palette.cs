namespace Quorvan.Workshop;

// No black and no grey: what is dark is plum, what is pale is cream.
public static partial class Recipe
{
    public const string Coral = "#EE5242", Orange = "#F58A35", Gold = "#F7BC42", Cream = "#FFF0D6", Skin = "#FFD3AC";
    public const string Green = "#6CC24E", Teal = "#1FA097", Blue = "#3C8FD0", Periwinkle = "#7A83EE", Violet = "#A63FC4";
    public const string Pink = "#F77FB0", Brown = "#8E4A35", Steel = "#CFE3F5", White = "#FFFFFF";
    public const string EyeInk = "#3F1748", Blush = "#FF8F7E";

    /// <summary>What light and shade pull every colour towards.</summary>
    public const string Sunlight = "#FFE9A8", Plum = "#4B1F63";

    /// <summary>The grounds of the interface, from the darkest.</summary>
    public const string Plum0 = "#24112F", Plum1 = "#34194A", Plum2 = "#472760", Plum3 = "#5C3A78";
    public const string Night = "#14071C", Hairline = "#8E67B0", Lilac = "#CDB2E0", Ivory = "#FFF4DC";
    public const string PaleGold = "#FFE08A", DeepGold = "#B8602A", Wine = "#5A2430";
}

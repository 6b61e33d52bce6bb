namespace Quorvan;

public sealed partial class UI
{
    /// <summary>Null until it has arrived, and outside the game scene.</summary>
    public static UIShop? UIShop => Existing?.Screen(nameof(Quorvan.UIShop))?.Get<UIShop>();
}

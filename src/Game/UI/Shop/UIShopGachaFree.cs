namespace Quorvan;

/// <summary>Offers a draw for a video. It does nothing yet.</summary>
public sealed class UIShopGachaFree : UIBase
{
    public bool IsReservedTimeReset { get; set; }
}

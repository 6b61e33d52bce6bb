namespace Quorvan;

/// <summary>Explains how the odds of a draw are to be read. All its words are in its layout.</summary>
public sealed class UIShopGachaRateInfo : UIBase;

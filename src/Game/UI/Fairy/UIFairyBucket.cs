namespace Quorvan;

/// <summary>Offers a bucket's contents for a video. It does nothing yet.</summary>
public sealed class UIFairyBucket : UIBase;

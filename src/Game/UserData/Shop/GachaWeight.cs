namespace Quorvan;

/// <summary>An item of a draw, and its weight at one level.</summary>
public sealed record GachaWeight(UserItemPart Item, float Weight);

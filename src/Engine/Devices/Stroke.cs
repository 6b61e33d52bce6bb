namespace Quorvan.Engine;

/// <summary>One step of typing: letters to insert, or a key that edits.</summary>
public readonly record struct Stroke(Edit Edit, string Letters = "");

public enum Edit { Insert, Backspace, Delete, Left, Right, Home, End, Paste }

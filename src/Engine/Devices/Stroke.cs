namespace Quorvan.Engine;

/// <summary>One step of typing: letters to insert, or a key that edits.</summary>
public readonly record struct Stroke(Edit Edit, string Letters = "");

/// <summary>Composed letters stand at the caret until the next stroke of letters replaces them.</summary>
public enum Edit { Insert, Compose, Backspace, Delete, Left, Right, Home, End, Paste }

namespace Quorvan.Engine;

/// <summary>The keys that the game listens to, and the right mouse button, which is only ever pressed like one.</summary>
public enum Key { Back, Log, Return, Tab, BackQuote, R, F1, F2, F3, F4, F5, F6, F7, RightButton }

namespace Quorvan.Engine;

/// <summary>A file could be written, but not take its name, because another program has the old one open.</summary>
public sealed class FileHeldException(string path, Exception cause) : IOException($"Another program seems to have {path} open.", cause);

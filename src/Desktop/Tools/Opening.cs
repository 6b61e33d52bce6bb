namespace Quorvan.Desktop;

/// <summary>The worst of the frames in which a screen opened.</summary>
/// <param name="CpuMilliseconds">The main thread's own time, without what it waited for; 0 except on Linux.</param>
/// <param name="BytesBefore">Of the pictures that were loaded before it opened, when the screen before it had gone.</param>
/// <param name="MostBytes">Of the pictures that were loaded at once.</param>
/// <param name="DrawnBytes">Of those that one frame drew from.</param>
public sealed record Opening(double Milliseconds, double CpuMilliseconds, long BytesBefore, long MostBytes, long DrawnBytes);

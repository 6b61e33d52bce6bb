using Quorvan.Tests;

/// <summary>The runtime calls this, by its name, in a program that a <see cref="Probe"/> has been attached to.</summary>
internal static class StartupHook
{
    public static void Initialize() => new Thread(Probe.Serve) { IsBackground = true }.Start();
}

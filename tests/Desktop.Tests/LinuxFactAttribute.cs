namespace Quorvan.Tests;

/// <summary>A test that needs a <see cref="VirtualDisplay"/>, which only Linux has.</summary>
public sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Needs a virtual display.";
}

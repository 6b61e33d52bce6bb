namespace Quorvan.Tests;

/// <summary>
/// Marks a method <c>public static Action Name(HeadlessHost host)</c>. It sets up a fresh stage and returns what is to be measured,
/// usually one frame.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BenchmarkAttribute : Attribute;

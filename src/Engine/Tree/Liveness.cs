using System.Diagnostics.CodeAnalysis;

namespace Quorvan.Engine;

/// <summary>The one test for "still there?". A released node is not null, so comparing with null does not see it.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsGone: false };

    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { Node.IsGone: false };

    /// <summary>For chains: <c>target.IfAlive()?.Flinch()</c>.</summary>
    public static Node? IfAlive(this Node? node) => node.IsAlive() ? node : null;

    public static T? IfAlive<T>(this T? component) where T : Component => component.IsAlive() ? component : null;
}

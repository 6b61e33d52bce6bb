namespace Quorvan;

/// <summary>
/// Stands beside the button that puts away a layer within a screen. While it is shown, the back key taps that button and leaves
/// the screen open.
/// </summary>
public sealed class BackKeyTarget : Component
{
    [Bind(From.Self)] private readonly Button button = null!;

    /// <summary>Taps the one in front on or below a node, and answers whether there is any.</summary>
    public static bool TryTap(Node? screen)
    {
        if (screen?.GetAllBelow<BackKeyTarget>().FindLast(static target => target.IsActive) is not { } front)
            return false;

        front.button.Click();
        return true;
    }
}

namespace Quorvan;

/// <summary>The screen of the running season. It does nothing yet.</summary>
public sealed class UIVantorPass : Component
{
    public void Refresh(bool useRefreshViewScroll) { }
}

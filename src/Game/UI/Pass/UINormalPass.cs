namespace Quorvan;

/// <summary>The screen of the normal passes. It does nothing yet.</summary>
public sealed class UINormalPass : Component
{
    public void Refresh(bool useRefreshViewScroll, bool renewCategory) { }
}

namespace Quorvan;

/// <summary>The cover over a locked content. It does nothing yet.</summary>
public sealed class ContentLock : Component
{
    public bool IsLock => false;

    public void Unlock() { }
}

namespace Quorvan;

/// <summary>A small widget that floats over the battlefield.</summary>
public abstract class UIGameBase : Component
{
    public Node Self => Node;

    public void SetPosition(float x, float y) => Self.AnchoredPosition = new Vector2(x, y);

    /// <summary>Also while the scene is being left, when the conductor clears the field.</summary>
    public void Release()
    {
        GameProcess.Existing?.Remove(this);
        GameDef.Release(this);
    }
}

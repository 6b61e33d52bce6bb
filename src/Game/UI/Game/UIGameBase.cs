namespace Quorvan;

/// <summary>A widget that floats over the battlefield: a health bar, a damage number, a coin.</summary>
public abstract class UIGameBase : Component
{
    public void SetPosition(float x, float y) => Node.AnchoredPosition = new Vector2(x, y);

    public void Release()
    {
        GameProcess.Existing?.Remove(this);
        GameDef.Release(this);
    }
}

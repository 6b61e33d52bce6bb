namespace Quorvan;

/// <summary>Reports payments. It sends nothing yet.</summary>
public sealed class AttributionHandler : MonoSingleton<AttributionHandler>
{
    public void Event(string name) { }
    public void Revenue(int amount) { }
}

namespace Quorvan;

/// <summary>The farm's field. It does nothing yet.</summary>
public sealed class FairyController : Component
{
    public void RemoveAllBuckets() { }
    public void SetAutoMergeTimer() { }
}

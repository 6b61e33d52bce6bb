namespace Quorvan.Glorbrin;

/// <summary>Passes the trigger contacts of its node on to a component elsewhere.</summary>
public sealed class TriggerListener2D : Component, IContactListener
{
    public Action<Collider>? TriggerEnter2D { get; set; }
    public Action<Collider>? TriggerExit2D { get; set; }

    public void OnTriggerEnter(Collider other) => TriggerEnter2D?.Invoke(other);

    public void OnTriggerExit(Collider other) => TriggerExit2D?.Invoke(other);
}

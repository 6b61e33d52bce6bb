namespace Quorvan.Glorbrin;

/// <summary>Removes an effect after its lifetime; without one, after a second.</summary>
public sealed class EffectBase : Component
{
    public float Lifetime { get; init; }

    protected override void Start() => Run(CoLive());

    private IEnumerator<Wait> CoLive()
    {
        yield return Wait.Seconds(Lifetime > 0 ? Lifetime : 1);
        Node.Destroy();
    }
}

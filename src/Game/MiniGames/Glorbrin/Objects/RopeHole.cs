namespace Quorvan.Glorbrin;

/// <summary>A pin. It may hold several rope ends, but remembers only the last.</summary>
public sealed class RopeHole : StageObject
{
    [Bind] private readonly Node Glow = null!;

    public RopePartHandle? ConnectedHandle { get; set; }

    /// <summary>Shows that the dragged end would snap to this pin.</summary>
    public void SetGlow(bool isLit) => Glow.SetActive(isLit);

    protected override void OnCreated() => Process.RopeHoles.Add(this);

    protected override void OnDestroyed() => Process.RopeHoles.Remove(this);
}

namespace Quorvan.Glorbrin;

/// <summary>An end of a rope, which the player drags onto a pin.</summary>
public sealed class RopePartHandle : RopePart
{
    private Rope? parentRope;
    private RopeHole? connectedHole;

    [Bind] public SpriteView Bead { get; private set; } = null!;

    /// <summary>Whether it hangs on a pin.</summary>
    public bool Combine => connectedHole.IsAlive();

    /// <summary>Where it belongs in the world: a pinned end that swings from a bounce still belongs on its pin.</summary>
    public Vector2 RestPosition => (connectedHole.IfAlive()?.Node ?? Node).Position;

    public void Init(Rope rope) => parentRope = rope;

    public void Move(Vector2 point)
    {
        if (!parentRope.IsAlive())
            return;

        parentRope.EndRise();
        Node.Position = point;
        parentRope.Sort();
    }

    /// <summary>Hangs it on a pin; null takes it off.</summary>
    public void SetHole(RopeHole? hole)
    {
        connectedHole.IfAlive()?.ConnectedHandle = null;
        connectedHole = hole;
        if (hole is null)
            return;

        hole.ConnectedHandle = this;
        Move(hole.Node.Position);
        Bead.Node.Get<Tweener>()!.Restart();
        SoundManager.I.Play("sfx_pin");
        VibrateManager.I.ViberateIOS();
        GlorbrinHandler.I.OnPut?.Invoke();
    }
}

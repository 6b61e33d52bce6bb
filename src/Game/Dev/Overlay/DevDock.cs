namespace Quorvan;

/// <summary>Keeps a panel that lives inside a screen just below its switch, one in a cell beside that cell, and both in sight.</summary>
public sealed class DevDock : Component
{
    private const float Gap = 0.08f;

    [Bind(From.Self)] private readonly UIDevPopupBase? Panel = null;

    protected override void Animate()
    {
        if (Panel?.Toggle.IfAlive() is not { } toggle || UIDev.I is not { } overlay)
            return;

        var screen = overlay.Node.WorldRect;
        var host = Node.Parent!.WorldRect;
        bool isCell = host.Max.Y - host.Min.Y < screen.Max.Y - screen.Center.Y;
        var spared = isCell ? host : toggle.Node.WorldRect;
        float half = Node.WorldRect.Max.Y - Node.WorldRect.Center.Y;
        float below = spared.Min.Y - Gap - half;
        float y = below - half >= screen.Min.Y ? below : spared.Max.Y + Gap + half;
        Node.Position = new Vector2(screen.Center.X, Math.Max(Math.Min(y, screen.Max.Y - half), screen.Min.Y + half));
    }
}

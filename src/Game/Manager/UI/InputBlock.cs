namespace Quorvan;

/// <summary>Blocks touches or the back key until it is disposed or its owner is hidden, whichever comes first.</summary>
public sealed class InputBlock : IDisposable
{
    private readonly HidingWatch? watch;
    private Action? unblock;

    internal InputBlock(Component? owner, Action unblock)
    {
        this.unblock = unblock;
        if (owner is null)
            return;

        watch = owner.Node.Get<HidingWatch>() ?? owner.Node.Add<HidingWatch>();
        watch.Hidden += Dispose;
        if (!watch.IsActive)
            Dispose();
    }

    public void Dispose()
    {
        watch.IfAlive()?.Hidden -= Dispose;
        var due = unblock;
        unblock = null;
        due?.Invoke();
    }

    private sealed class HidingWatch : Component
    {
        public event Action? Hidden;

        protected override void OnDisabled() => Hidden?.Invoke();
    }
}

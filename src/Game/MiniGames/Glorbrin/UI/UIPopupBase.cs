namespace Quorvan.Glorbrin;

/// <summary>A popup of the mini-game, which keeps them on a stack of its own.</summary>
public abstract class UIPopupBase : Component
{
    [Bind(From.Above)] protected Process Process { get; private set; } = null!;

    /// <summary>A strong popup cannot be closed without a choice.</summary>
    protected bool IsStrong { get; set; }

    public virtual void Init() { }

    protected void CloseAfter(Action choice)
    {
        choice();
        Process.DeletePopup();
    }
}

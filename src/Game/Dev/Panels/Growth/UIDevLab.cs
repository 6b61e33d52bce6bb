/*
 * Resets, completes or hurries research in the user's lab record, each button pairing its edit
 * with a redraw of the lab screen above.
 */
namespace Quorvan;

/// <summary>Forgets or completes all research, or hurries the one that runs.</summary>
public sealed class UIDevLab : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UILab Parent = null!;
    [Bind] private readonly Button ResetALL = null!;
    [Bind] private readonly Button GetALL = null!;
    [Bind] private readonly Button FinishSoon = null!;

    protected override void Start()
    {
        Wire(ResetALL, () => UserContainer.Lab.DEBUG_ResetAll(), Redraw);
        Wire(GetALL, () => UserContainer.Lab.DEBUG_GetAll(), Redraw);
        Wire(FinishSoon, () => UserContainer.Lab.DEBUG_FinishSoon(), Redraw);
    }

    /// <summary>
    /// Keeps the screen from scrolling, so the view stays where it was.
    /// </summary>
    private void Redraw() => Parent.Refresh(needScroll: false);
}

/*
 * Empties or completes the collection book in the user's record, each button pairing its edit with
 * the same redraw.
 */
namespace Quorvan;

/// <summary>Empties or completes the collection book.</summary>
public sealed class UIDevCollection : UIDevPopupBase
{
    [Bind] private readonly Button Reset = null!;
    [Bind] private readonly Button RecvAll = null!;

    protected override void Start()
    {
        Wire(Reset, () => UserContainer.UserCollectionData.CHEAT_REset(), Redraw);
        Wire(RecvAll, () => UserContainer.UserCollectionData.CHEAT_GetAll(), Redraw);
    }

    /// <summary>
    /// Without a collection popup there is nothing to redraw.
    /// </summary>
    private static void Redraw() => UI.Get<UIPopupItemCollection>()?.Refresh(relocate: false);
}

/*
 * Draws one pass as a button and leaves the click to the action it is given. Initialize comes
 * first, as Refresh asks the pass manager about the stored pass each time and keeps no state of
 * its own.
 */
namespace Quorvan;

/// <summary>One pass in its category. It shows only while the pass is on offer.</summary>
public sealed class UIPassListCellSubButton : Component
{
    [Bind(From.Self)] private readonly Button Btn = null!;
    [Bind] private readonly Node Chosen = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Node PurchasedIcon = null!;
    [Bind] private readonly UIRedDot uiRedDot = null!;

    private ShopData Data = null!;

    public void Initialize(ShopData pass, Action onClick)
    {
        Data = pass;
        Node.Name = $"Pass_{pass.TID}";
        NameText.Key = pass.NameKey;
        Btn.Clicked += onClick;
    }

    public void Refresh(ShopData selected)
    {
        // A pass that goes off offer hides its button here but stays in the category's list, so a
        // later Refresh can bring it back.
        SetActive(PassManager.I.CheckPassCondition(Data));
        Chosen.SetActive(Data == selected);
        PurchasedIcon.SetActive(PassManager.I.CheckPassPaid(Data.TID));
        uiRedDot.SetActive(UINormalPass.HasReddot(Data.TID));
    }
}

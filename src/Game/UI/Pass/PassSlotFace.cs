/*
 * Paints what the rewards of a pass have in common and sends a tap to OnClick, which each subclass
 * defines. A subclass works out the state itself and hands it over through SetItem and SetState;
 * nothing here asks the pass.
 */
namespace Quorvan;

/// <summary>How a reward of a pass looks: dark until it is reached, glowing while it waits, ticked off when it is taken.</summary>
public abstract class PassSlotFace : Component
{
    [Bind(From.Self)] private readonly Button Button = null!;
    [Bind] private readonly Image itemIcon = null!;
    [Bind] private readonly Text itemCount = null!;
    [Bind] private readonly Node slotEffect = null!;
    [Bind] private readonly Node pendingShade = null!;
    [Bind] private readonly Node completeBackground = null!;
    [Bind] private readonly UIRedDot uiRedDot = null!;

    protected abstract void OnClick();

    protected override void OnCreated() => Button.Clicked += OnClick;

    protected void SetItem(ItemData item, int amount)
    {
        // A costume's icon comes from the costume table, so an item of that type needs an entry
        // there under its ID.
        itemIcon.Sprite = item.RewardType == eReward.Costume ? DataTable.I.GetCostumeData(item.ID)!.GetIcon() : item.GetIcon();
        itemCount.Content = $"{amount}";
    }

    protected void SetState(bool isReached, bool isWaiting, bool isTaken, bool needsVideo = false)
    {
        pendingShade.SetActive(!isReached);
        slotEffect.SetActive(isWaiting);
        // A reward that needs a video glows like the others but raises no red dot.
        uiRedDot.SetActive(isWaiting && !needsVideo);
        completeBackground.SetActive(isTaken);
    }
}

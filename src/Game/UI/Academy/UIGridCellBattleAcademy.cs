/*
 * Shows one lesson as bought or not, with a red dot while it is payable, and hands clicks to the
 * academy page that owns it. Init stores the parent and the row before Refresh reads them, and the
 * parent's Page must already be the new one by then. After a purchase the parent calls Refresh
 * again on the same cell.
 */
namespace Quorvan;

/// <summary>One lesson on a straw of the academy.</summary>
public sealed class UIGridCellBattleAcademy : Component
{
    /// <summary>A grey icon alone would be lost on the dark disc.</summary>
    private const float UnboughtPallor = 0.35f;

    [Bind] private readonly Button RootButton = null!;
    [Bind("RootButton")] private readonly Image BGImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Node UIRedDot = null!;

    private UIBattleAcademy Parent = null!;

    public required Sprite ActiveBGSprite { get; init; }
    public required Sprite DeactiveBGSprite { get; init; }

    public BattleAcademyData Data { get; private set; } = null!;

    public void Init(UIBattleAcademy parent, BattleAcademyData data, Vector2 position)
    {
        Parent = parent;
        Data = data;
        Node.Name = $"Lesson_{data.TID}";
        Node.AnchoredPosition = position;
        IconImage.Sprite = GameDef.GetSprite(DataTable.I.GetBattleAcademyPartData(data.PartTID)!.IconName);
        Refresh();
    }

    public void Refresh()
    {
        bool isBought = Parent.Page.IsBought(Data);
        BGImage.Sprite = isBought ? ActiveBGSprite : DeactiveBGSprite;
        IconImage.SetGrayscale(!isBought);
        IconImage.Whiteness = isBought ? 0 : UnboughtPallor;
        RefreshRedDot();
    }

    /// <summary>
    /// Apart from Refresh because the dot can change on cells whose bought state does not, when a
    /// purchase elsewhere uses up the currency.
    /// </summary>
    public void RefreshRedDot() => UIRedDot.SetActive(UserContainer.BattleAcademy.Payable(Data));

    public void PlayTween() => Node.PulseTwice(strength: 0.3f, vibrato: 1);

    protected override void OnCreated()
    {
        // Parent is read at the click, not here, so the handler can be attached before Init has
        // run.
        RootButton.Clicked += () => Parent.Select(this);
        if (Global.IsAllowDevMode)
            RootButton.RightClicked += LearnForDev;
    }

    private void LearnForDev()
    {
        if (Parent.Page.IsBought(Data))
            return;

        // Takes the track and order instead of the row, and makes neither the currency check nor
        // the save of OnClickUnlock.
        UserContainer.BattleAcademy.Unlock(Data.IsUncommon, Data.Order);
        // Rebuilds the page and releases this cell with the others, so nothing should use the cell
        // after it.
        Parent.Refresh(Parent.Page.Step);
    }
}

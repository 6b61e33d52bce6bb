/*
 * Turns each kind of reward into a frame, an icon and an amount text. The setters for a single
 * kind all go through Fill, those for gear, skills, buddies, costumes and time boxes by way of
 * FillGraded, which picks the frame by grade and decides whether the amount is seen. The two
 * SetReward methods only choose among these setters. What Fill and the setters leave in ItemType
 * and ItemTID is read later by Play to find the grade of the flash.
 */
namespace Quorvan;

/// <summary>The cell in which every screen shows a reward: a frame, an icon, an amount, perhaps a tap for its description.</summary>
public sealed partial class UIGridCellReward : Component
{
    [Bind] private readonly Image? FrameImage = null;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Image costumeIcon = null!;
    [Bind] private readonly Image? buffIcon = null;
    [Bind] private readonly Text AmountText = null!;
    [Bind("FrameImage")] private readonly Button? Button = null;

    /// <summary>Whatever has no grade counts as a currency.</summary>
    public enum eItemType { None, Gear, Skill, Buddy, Costume, Currency, TimeBox }

    public eItemType ItemType { get; private set; }
    /// <summary>
    /// SetReward(Reward) and the Set methods for an item id or a product write this; SetGear,
    /// SetSkill and SetBuddy do not. Play looks the grade up by it, so a graded cell that is to be
    /// played needs it set as well.
    /// </summary>
    public int ItemTID { get; private set; }

    public void Set(eCurrency currency, int amount) =>
        Fill(eItemType.Currency, GameDef.GetFrame(currency), currency.GetIcon(), UIGridCellCurrency.AmountText(currency, amount));

    public void SetGold(string gold) => Fill(eItemType.Currency, GameDef.CommonFrame, eCurrency.Gold.GetIcon(), gold);

    /// <param name="amount">What the description tells, if the cell is a button; the text may be in letter units.</param>
    public void Set(int itemTID, string amountText, bool isButton, int amount = 0)
    {
        // An unknown id is tolerated here: the icon is then null and the buff icon stays hidden.
        var item = DataTable.I.GetItemData(ItemTID = itemTID);
        Fill(eItemType.Currency, GameDef.CommonFrame, item?.GetIcon(isShopAtlas: true), amountText);
        // FillGraded may have hidden the amount in an earlier use of the cell, and Fill does not
        // bring it back.
        AmountText.SetActive(true);
        // Marks gold only, and only while the meditation buff on the gold rate is active.
        buffIcon?.SetActive(item?.GetCurrencyType() == eCurrency.Gold && UserContainer.Meditation.IsActiveBuff(eStatus.GoldRate));
        if (isButton)
            DescribeOnClick(itemTID, amount);
    }

    public void Set(ShopItemData data)
    {
        ItemTID = data.ItemTID;
        if (data.IsCurrencyType())
            Set(data.GetItemData()!.GetCurrencyType(), data.Amount);
        else
            Fill(eItemType.Currency, GameDef.CommonFrame, data.GetIcon(), $"{data.Amount}");
    }

    public void SetGear(int tid, int amount, bool isShowAmount) =>
        FillGraded(eItemType.Gear, GradeOf(eItemType.Gear, tid), DataTable.I.GetGearData(tid)!.GetIcon(), amount, isShowAmount);

    public void SetSkill(int tid, int amount, bool isShowAmount) =>
        FillGraded(eItemType.Skill, GradeOf(eItemType.Skill, tid), DataTable.I.GetSkillData(tid)!.GetIcon(), amount, isShowAmount);

    public void SetBuddy(int tid, int amount, bool isShowAmount) =>
        FillGraded(eItemType.Buddy, GradeOf(eItemType.Buddy, tid), DataTable.I.GetBuddyData(tid)!.GetIcon(), amount, isShowAmount);

    /// <param name="tid">Of the costume, or of the item that gives it.</param>
    public void SetCostume(int tid, int amount, bool isShowAmount)
    {
        // The id is tried as a costume first. Only if that finds nothing is it read as an item,
        // whose ID then names the costume.
        var costume = DataTable.I.GetCostumeData(tid) ?? DataTable.I.GetCostumeData(DataTable.I.GetItemData(tid)!.ID)!;
        // The ordinary icon stays empty, since the portrait has an image of its own that Fill
        // switches on for costumes.
        FillGraded(eItemType.Costume, eGrade.Legendary, null, amount, isShowAmount);
        costumeIcon.Sprite = costume.GetIcon();
    }

    /// <summary>A time box never shows an amount.</summary>
    public void SetTimeBox(int tid)
    {
        // The box's own grades are mapped to item grades just to pick a frame; a grade not listed
        // gets the Uncommon one.
        var grade = DataTable.I.GetTimeBoxData(tid)!.BoxGrade switch
        {
            eTimeBoxGrade.Lucky => eGrade.Rare,
            eTimeBoxGrade.Magic => eGrade.Epic,
            eTimeBoxGrade.Mystic => eGrade.Legendary,
            _ => eGrade.Uncommon,
        };
        FillGraded(eItemType.TimeBox, grade, DataTable.I.GetItemData(tid)!.GetIcon(), 0, isShowAmount: false);
    }

    public void SetReward(Reward reward)
    {
        // Set before the switch because the setters for graded things do not store the id
        // themselves.
        ItemTID = reward.TID;
        switch (reward.Category)
        {
            case eCategory.Gear: SetGear(reward.TID, reward.Amount, isShowAmount: true); break;
            case eCategory.Skill: SetSkill(reward.TID, reward.Amount, isShowAmount: true); break;
            case eCategory.Buddy: SetBuddy(reward.TID, reward.Amount, isShowAmount: true); break;
            case eCategory.Costume: SetCostume(reward.TID, reward.Amount, isShowAmount: false); break;
            case eCategory.TimeBox: SetTimeBox(reward.TID); break;
            // A reward without a category is a plain item, shown by its id with the amount as
            // text.
            case eCategory.None: Set(reward.TID, $"{reward.Amount}", isButton: false); break;
        }
    }

    public void SetReward(UserMailItemPart part)
    {
        var item = part.ItemData;
        var count = part.Count;
        switch (item.RewardType)
        {
            case eReward.Currency: Set(item.GetCurrencyType(), count); break;
            case eReward.Costume: SetCostume(item.TID, count, isShowAmount: false); break;
            case eReward.Gear: SetGear(item.TID, count, isShowAmount: true); break;
            case eReward.Skill: SetSkill(item.TID, count, isShowAmount: true); break;
            case eReward.Buddy: SetBuddy(item.TID, count, isShowAmount: true); break;
            case eReward.TimeBox: SetTimeBox(item.TID); break;
        }

        // Whatever the type was, the cell of a mail opens the description when tapped.
        DescribeOnClick(item.TID, count);
    }

    public void SetGrayScale(bool set)
    {
        // Both icons change together, as either may be the one in use, and the frame follows them
        // if there is one.
        IconImage.Look = costumeIcon.Look = set ? ImageLook.Grey : ImageLook.Normal;
        FrameImage?.Look = IconImage.Look;
    }

    public void SetButtonReward(Action? action)
    {
        // The button sits on the frame and is optional; in a layout without it the call does
        // nothing.
        Button?.IsEnabled = true;
        Button?.SetListener(action);
    }

    public Node? GetFrameImage() => FrameImage?.Node;

    /// <summary>
    /// Costumes, time boxes and currencies yield None, even where their setter gave them a graded
    /// frame, so Play adds no epic glow to them.
    /// </summary>
    private static eGrade GradeOf(eItemType type, int tid) => type switch
    {
        eItemType.Gear => DataTable.I.GetGearData(tid)!.Grade,
        eItemType.Skill => DataTable.I.GetSkillData(tid)!.Grade,
        eItemType.Buddy => DataTable.I.GetBuddyData(tid)!.Grade,
        _ => eGrade.None,
    };

    /// <summary>
    /// The id and amount are captured now, so a later fill of the cell does not change what a tap
    /// tells unless it sets a new listener.
    /// </summary>
    private void DescribeOnClick(int tid, int amount) =>
        SetButtonReward(() => UI.ShowPopup<UIPopupItemDesc>(popup => popup.Show(tid, amount)));

    /// <summary>
    /// The amount is written even when it is hidden. Unlike Fill, this also activates the cell
    /// itself.
    /// </summary>
    private void FillGraded(eItemType type, eGrade grade, Sprite? icon, int amount, bool isShowAmount)
    {
        SetActive(true);
        Fill(type, GameDef.Frames[grade], icon, $"{amount}");
        AmountText.SetActive(isShowAmount);
    }

    private void Fill(eItemType type, Sprite? frame, Sprite? icon, string amount)
    {
        ItemType = type;
        IconImage.Sprite = icon;
        AmountText.Content = amount;
        FrameImage?.Sprite = frame;
        // Switched on every fill, so that a cell used again does not keep an old portrait.
        costumeIcon.SetActive(type == eItemType.Costume);
    }
}

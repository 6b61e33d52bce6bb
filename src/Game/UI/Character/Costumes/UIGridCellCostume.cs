/*
 * Draws one costume of the wardrobe grid and reports taps to the page. Init binds the cell to its
 * data row and sets what does not change; the Refresh methods then redraw the rest from the user's
 * record. The page calls the narrow ones, for the worn mark and the dot, when only equipment or
 * currency has changed.
 */
namespace Quorvan;

/// <summary>One costume in the wardrobe; a tap selects it.</summary>
public sealed class UIGridCellCostume : Component
{
    /// <summary>
    /// Shared with the detail panel, so that a costume not owned looks equally dark in both places.
    /// </summary>
    internal static readonly Color NotOwnedTint = new(0.5f, 0.5f, 0.5f, 1);

    [Bind(From.Above)] private readonly UICostume page = null!;
    [Bind(From.Self)] private readonly CostumeStars stars = null!;
    [Bind] private readonly Button FrameButton = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Text UnlockText = null!;
    [Bind] private readonly Node EquippedMark = null!;
    [Bind] private readonly Node UIRedDotOrange = null!;

    [Bind] public Node SelectingFrame { get; private set; } = null!;

    public CostumeData Data { get; private set; } = null!;

    /// <summary>
    /// Looked up anew at each use, and possible only after Init has set Data.
    /// </summary>
    private UserCostumePart Costume => UserContainer.Costume.Costumes[Data.TID];

    public void Init(CostumeData data)
    {
        Data = data;
        FrameImage.Sprite = GameDef.Frames[data.FrameGrade];
        IconImage.Sprite = data.GetIcon();
        NameText.Key = data.NameKey;
        Refresh();
    }

    public void Refresh()
    {
        bool isOwned = Costume.IsOwned;
        stars.Show(Costume);
        LevelText.Content = $"Lv {Costume.Level}";
        LevelText.SetActive(isOwned);
        Lock.SetActive(!isOwned);
        IconImage.Color = isOwned ? Color.White : NotOwnedTint;
        FrameImage.SetGrayscale(!isOwned);
        // The text belongs to the lock, so it is not brought up to date for an owned costume.
        if (!isOwned)
            RefreshUnlockText();
        RefreshEquipState();
        RefreshOrangeDot();
    }

    public void RefreshEquipState() => EquippedMark.SetActive(Costume.IsOwned && UserContainer.Costume.CurrentCostume == Data.TID);

    /// <summary>The dot says that the costume's next step can be paid.</summary>
    public void RefreshOrangeDot() => UIRedDotOrange.SetActive(Costume.IsLimitBreakDue
        ? UserContainer.I.Check(eCurrency.SuperFenwix, Costume.LimitBreakCost)
        : Costume.IsBelowLimit && UserContainer.I.Check(eCurrency.FairyDew, Costume.LevelUpCost));

    /// <summary>
    /// Passing false makes a second tap on the selected cell close the panel.
    /// </summary>
    protected override void OnCreated() => FrameButton.Clicked += () => page.Select(this, ignoreReselection: false);

    private void RefreshUnlockText()
    {
        // The gain type's name becomes part of the key, so Ads reads costume_gain_Ads; a new gain
        // type needs a text under its own key.
        UnlockText.Key = Data.GainType == eCostumeGain.None ? "costume_ui_0004" : $"costume_gain_{Data.GainType}";
        // Both numbers are set for all gain types, such as 2 as count and 5 as value for a costume
        // earned by five videos.
        UnlockText.Set("value", Data.GainValue).Set("count", UserContainer.Costume.GetGainCount(Data.TID));
    }
}

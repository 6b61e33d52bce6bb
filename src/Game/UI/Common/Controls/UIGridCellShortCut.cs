/*
 * Fills one tip row and carries out its button's click. Init must come before the first click,
 * since it stores the popup and the kind that the click handler reads. A click hides that popup,
 * opens the destination for the kind, and then tells the owner through the callback.
 */
namespace Quorvan;

/// <summary>A tip with a button that closes its popup and leads to where the tip can be followed.</summary>
public sealed class UIGridCellShortCut : Component
{
    [Bind] private readonly Node NormalBG = null!;
    [Bind] private readonly Image ShortCutBG = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text TipText = null!;
    [Bind] private readonly Button ShortCutButton = null!;

    private UIBase Parent = null!;
    private eShortCut Kind;

    /// <summary>The cloths that the rows of a list wear in turn.</summary>
    public required Sprite[] Patches { get; init; }

    /// <summary>Runs after the destination has been opened.</summary>
    public Action? OnShortCut { get; set; }

    public void Init(UIBase parent, eShortCut kind, string textKey, string iconName)
    {
        Parent = parent;
        Kind = kind;
        NormalBG.SetActive(kind == eShortCut.None);
        ShortCutBG.SetActive(kind != eShortCut.None);
        // The place among the siblings picks the cloth, so the row must already stand in its list:
        // with three patches, index 4 wears Patches[1]. An empty array would throw here.
        ShortCutBG.Sprite = Patches[Node.SiblingIndex % Patches.Length];
        TipText.Key = textKey;
        IconImage.Sprite = GameDef.GetSprite(iconName);
        // With no destination the text gains the button's width, added to the size it has at that
        // moment.
        if (kind == eShortCut.None)
            TipText.Node.Size += new Vector2(ShortCutButton.Node.Size.X, 0);
    }

    protected override void OnCreated() => ShortCutButton.Clicked += OnClickShortCut;

    /// <summary>
    /// Does nothing while there is no tab bar.
    /// </summary>
    private static void SelectTab(UIGameTab.eTab tab) => UI.GameTab?.SelectTab(tab);

    private static void OpenDraws()
    {
        SelectTab(UIGameTab.eTab.Shop);
        // The shop is looked up only after its tab has been selected; if there is none even then,
        // the inner tab is not chosen.
        UI.UIShop?.SelectTab(UIShop.eTab.Normal);
    }

    /// <summary>An errand may have scrolled the first upgrades away, which are what the tips speak of.</summary>
    private static void ShowUpgrades()
    {
        SelectTab(UIGameTab.eTab.None);
        UI.BasicUpgrade?.MoveScrollToTop();
    }

    private static void OpenPuddingRush()
    {
        SelectTab(UIGameTab.eTab.Dungeon);
        var dungeon = DataTable.I.GetDungeonDisplayData(eBattleContent.PuddingRush)!;
        // While this dungeon is locked, the player is left on the dungeon tab without the popup.
        if (UserContainer.Basic.IsUnlock(eContentUnlock.Dungeon, dungeon.TID))
            UI.ShowPopup<UIDungeonEnter>(popup => popup.Show(dungeon));
    }

    private void OnClickShortCut()
    {
        Parent.Hide();
        // A kind without a case, such as None, only closes the popup and runs the callback.
        switch (Kind)
        {
            case eShortCut.CloseAll: ShowUpgrades(); break;
            case eShortCut.Gacha: OpenDraws(); break;
            case eShortCut.Dungeon: SelectTab(UIGameTab.eTab.Dungeon); break;
            case eShortCut.Fairy: SelectTab(UIGameTab.eTab.Fairy); break;
            case eShortCut.Agit: SelectTab(UIGameTab.eTab.Agit); break;
            case eShortCut.Meditation: UI.ShowPopup<UIMeditation>(); break;
            case eShortCut.BattleAcademy: UI.ShowPopup<UIBattleAcademy>(academy => academy.Show()); break;
            case eShortCut.Lab: UI.ShowPopup<UILab>(lab => lab.Show()); break;
            case eShortCut.DungeonPuddingRush: OpenPuddingRush(); break;
        }

        OnShortCut?.Invoke();
    }
}

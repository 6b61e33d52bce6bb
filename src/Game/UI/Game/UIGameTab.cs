namespace Quorvan;

/// <summary>
/// The five main tabs, which open the large screens over the battle. One is open at most, and a tap on it closes it again.
/// </summary>
public sealed class UIGameTab : Component
{
    private const float BadgeSeconds = 0.1f;

    [Bind] private readonly Node Tabs = null!;
    [Bind] private readonly Node Select = null!;
    private readonly PeriodicTimer timer_Update = new();
    private Color labelColor;

    public enum eTab { None = -1, Agit, Fairy, Character, Dungeon, Shop, Max }

    public static eCurrency[] FairyCurrencies => [eCurrency.Dia, eCurrency.FairyJewel, eCurrency.FairyDew, eCurrency.VantorPudding];

    /// <summary>The badges whose rules change with time alone, so that nobody tells them.</summary>
    public required UIRedDot[] reddot { get; init; }

    /// <summary>On the golden marker.</summary>
    public required Color OpenLabelColor { get; init; }

    public required float OpenIconScale { get; init; }

    public eTab CurrentTab { get; private set; } = eTab.None;

    /// <summary>The button that rewards for a tab fly to.</summary>
    public Node GetTab(eTab tab) => Tabs.Children[(int)tab];

    /// <summary>Opens the tab, or closes it if it is open. A locked tab stays shut; its <see cref="ContentLock"/> shows the toast.</summary>
    public void OnClickTab(eTab tab)
    {
        if (GetTab(tab).Get<ContentLock>() is { } cover && ContentObserver.I.IsLockObject(cover.Kind))
            return;

        bool opens = tab != CurrentTab;
        SelectTab(opens ? tab : eTab.None);
        if (opens)
            VibrateManager.I.ViberateIOS();
    }

    public void SelectTab(eTab tab)
    {
        if (tab == CurrentTab)
            return;

        UI.I.UICharacter?.EndChangeModes();
        ShowOpen(CurrentTab, false);
        CurrentTab = tab;
        UI.I.SetFrontUIGuideQuest(tab == eTab.Fairy);
        UI.I.UICurrency?.SetFront(false);
        UI.I.UICurrency?.Set(tab == eTab.Fairy ? FairyCurrencies : [eCurrency.Dia]);

        if (tab == eTab.None)
        {
            UI.I.Dusk.PlayBackwards();
        }
        else
        {
            UI.I.Dusk.SetActive(true);
            UI.I.Dusk.Play();
        }

        // Last, so that a screen may put currencies of its own on the bar when it is shown.
        ShowOpen(tab, true);
        if (tab == eTab.Shop)
            UI.UIShop?.UIShopPackagePopupHandler.SetEventPackagePopup();
        if (tab == eTab.Character)
            UI.I.UICharacter?.RefreshCurrency();
    }

    protected override void OnCreated()
    {
        for (var tab = eTab.Agit; tab < eTab.Max; tab++)
        {
            var own = tab;
            GetTab(tab).Get<Button>()!.Clicked += () => OnClickTab(own);
        }

        labelColor = Tabs.GetBelow<Text>()!.Color;
        timer_Update.Init(BadgeSeconds);
    }

    protected override void Update()
    {
        if (!timer_Update.LoopCheck())
            return;

        foreach (var badge in reddot)
        {
            if (badge.IsActive)
                badge.RefreshType();
        }
    }

    private static Component? ScreenOf(eTab tab) => tab switch
    {
        eTab.Agit => UI.Agit,
        eTab.Character => UI.I.UICharacter,
        eTab.Dungeon => UI.Dungeon,
        eTab.Shop => UI.UIShop,
        _ => null,
    };

    private void ShowOpen(eTab tab, bool isOpen)
    {
        Select.SetActive(isOpen && tab != eTab.None);
        if (tab == eTab.None)
            return;

        var button = GetTab(tab);
        Select.Position = Select.Position with { X = button.Position.X };
        button.Find("Icon")!.Scale = new Vector2(isOpen ? OpenIconScale : 1);
        button.GetBelow<Text>()!.Color = isOpen ? OpenLabelColor : labelColor;
        if (tab != eTab.Fairy)
            ScreenOf(tab)?.SetActive(isOpen);
        else if (isOpen)
            FairyFarm.I.Show();
        else
            FairyFarm.I.Hide();
    }
}

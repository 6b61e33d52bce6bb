/*
 * Creates its pages at the start and keeps them by tab in one dictionary, which the typed
 * properties, the scroll methods and the selection share. A choice made on the strip arrives in
 * OnClickTab, which turns away locked content and otherwise calls SelectTab to switch the pages.
 * Until a page has been created, its property is null and setting its scroll position does
 * nothing. Loading ends with the whole tab hidden and IsLoaded set.
 */
namespace Quorvan;

/// <summary>The character tab: a strip of tabs over four or five pages, which it creates once and then only shows and hides.</summary>
public sealed class UICharacter : Component, ILoadingScreen
{
    [Bind] private readonly Node Root = null!;
    [Bind] private readonly Button BlackBackgroundButton = null!;
    [Bind] private readonly UITabGroup Tabs = null!;

    private readonly Dictionary<eTab, CharacterPage> pages = [];

    /// <summary>
    /// The order gives the index of each tab on the strip, and the name after "UI" is the key under
    /// which its page is created, so renaming or moving a value changes more than this enum.
    /// </summary>
    public enum eTab { Gear, Skill, Buddy, Costume, Treasure, Max }

    /// <summary>With treasures the strip has a fifth tab.</summary>
    public static string LayoutKey => GameFeature.Treasure.Use ? "UICharacter2" : nameof(UICharacter);

    public UIGear? UIGear => pages.GetValueOrDefault(eTab.Gear) as UIGear;
    public UISkill? UISkill => pages.GetValueOrDefault(eTab.Skill) as UISkill;
    public UIBuddy? UIBuddy => pages.GetValueOrDefault(eTab.Buddy) as UIBuddy;
    public UICostume? UICostume => pages.GetValueOrDefault(eTab.Costume) as UICostume;
    public UITreasure? UITreasure => pages.GetValueOrDefault(eTab.Treasure) as UITreasure;

    public bool IsLoaded { get; private set; }
    public eTab CurrentTab { get; private set; }

    /// <param name="withTab">Goes through the strip, which ignores a locked tab and the one that is selected.</param>
    public void SelectTab(eTab tab, bool withTab)
    {
        if (withTab)
        {
            // The strip reports back to OnClickTab, which calls this method again with withTab
            // false; that second call does the switching.
            Tabs.Select((int)tab);
            return;
        }

        CurrentTab = tab;
        foreach (var (index, page) in pages)
            page.SetActive(index == tab);
        // Keeps a selection made during loading, or while this tab is hidden, from changing the
        // currency bar, which other screens can see.
        if (IsLoaded && IsActive)
            RefreshCurrency();
    }

    public void RefreshCurrency() => ShowCurrencies(CurrentTab switch
    {
        eTab.Buddy => [eCurrency.Dia, eCurrency.Dice],
        eTab.Costume => [eCurrency.FairyDew, eCurrency.SuperFenwix],
        _ => [eCurrency.Dia],
    });

    public void LockTab(eTab tab, bool isLock)
    {
        if (isLock)
            Tabs.Lock((int)tab);
        else
            Tabs.Unlock((int)tab);
    }

    public void SetScrollLock(bool isLock)
    {
        foreach (var page in pages.Values)
            page.AllScrollView.CanScroll = !isLock;
    }

    /// <param name="normPos">1 is the top.</param>
    public void SetScollPosition(eTab tab, float normPos) => pages.GetValueOrDefault(tab)?.AllScrollView.NormalizedPosition = normPos;

    /// <summary>Puts away whatever waits to be swapped into a slot.</summary>
    public void EndChangeModes()
    {
        foreach (var page in pages.Values.OfType<UISwapPage>())
            page.ShowChangeMode(null);
    }

    /// <summary>Shows these on the currency bar, in front of popups.</summary>
    internal static void ShowCurrencies(params eCurrency[] currencies)
    {
        UI.I.UICurrency?.SetFront(false);
        UI.I.UICurrency?.Set(currencies);
        UI.I.UICurrency?.SetFront(true);
    }

    protected override void OnCreated()
    {
        Tabs.OnTab = OnClickTab;
        BlackBackgroundButton.Clicked += OnClickClose;
    }

    protected override void Start() => Run(CoLoad());

    /// <summary>
    /// Null means that no content unlock governs the tab: OnClickTab lets it through and CoLoad
    /// unlocks it.
    /// </summary>
    private static eContentUnlock? ContentOf(eTab tab) => tab switch
    {
        eTab.Buddy => eContentUnlock.Buddy,
        eTab.Costume => eContentUnlock.Costume,
        _ => null,
    };

    private static void OnClickClose() => UI.GameTab?.SelectTab(UIGameTab.eTab.None);

    private void OnClickTab(int tab)
    {
        if (ContentOf((eTab)tab) is not { } content || !ContentObserver.I.IsLockObject(content))
            SelectTab((eTab)tab, withTab: false);
    }

    private IEnumerator<Wait> CoLoad()
    {
        // The end of a range is left out: up to Max gives five tabs, up to Treasure gives the
        // first four.
        var tabs = Enum.GetValues<eTab>()[..(int)(GameFeature.Treasure.Use ? eTab.Max : eTab.Treasure)];
        foreach (var tab in tabs)
            UI.Create<CharacterPage>($"UI{tab}", Root, page => pages[tab] = page);
        // Pages enter the dictionary through callbacks, so this waits both for each to arrive and
        // for each to finish its own loading.
        yield return Wait.Until(() => pages.Values.Count(page => page.IsLoaded) == tabs.Length);

        // Has to follow the wait, because SelectTab shows or hides only the pages that are already
        // in the dictionary.
        Tabs.Select((int)eTab.Gear);
        foreach (var tab in tabs)
            LockTab(tab, ContentOf(tab) is { } content && ContentObserver.I.IsLock(content));
        // Hidden before IsLoaded is set, so that whoever waits for the flag finds the tab already
        // put away.
        SetActive(false);
        IsLoaded = true;
    }
}

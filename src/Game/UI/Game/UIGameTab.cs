namespace Quorvan;

/// <summary>The bar of the five main tabs. It has no buttons yet and only remembers which tab is open.</summary>
public sealed class UIGameTab : Component
{
    public enum eTab { None = -1, Agit, Fairy, Character, Dungeon, Shop, Max }

    public eTab CurrentTab { get; private set; } = eTab.None;

    public void SelectTab(eTab tab) => CurrentTab = tab;

    /// <summary>The button that rewards for a tab fly to.</summary>
    public Node GetTab(eTab tab) => Node;
}

namespace Quorvan;

/// <summary>The banner for a change of combat power. It lives exactly as long as its tween.</summary>
public sealed class UIToastCombatPower : Component
{
    [Bind(From.Self)] private readonly Tweener Tween = null!;
    [Bind] private readonly Node GreenArrow = null!;
    [Bind] private readonly Node RedArrow = null!;
    [Bind] private readonly Node GreenPlate = null!;
    [Bind] private readonly Node RedPlate = null!;
    [Bind] private readonly Text BeforeText = null!;
    [Bind] private readonly Node Next = null!;
    [Bind] private readonly Text AfterText = null!;
    [Bind] private readonly Node effect_toast = null!;
    [Bind] private readonly Node effect_toast_red = null!;

    private Vector2 place;
    private bool isAtFoot;

    /// <summary>A boss is introduced, which it must not cover.</summary>
    public event Action? CutShort;

    /// <summary>How far below its place it stands in a battle, whose upper edge has the stage's name and the boss's bars.</summary>
    public required float BattleDrop { get; init; }

    /// <summary>How far above the screen's lower edge it stands once a tall popup is open.</summary>
    public required float FootHeight { get; init; }

    /// <summary>The heads of these reach up to its place.</summary>
    private static bool HasTallPopup => UI.Exists<UIPopupItemCollection>()
        || UI.Exists<UIItemLevelUp>() || UI.Exists<UIItemLevelMax>() || UI.Exists<UIItemLevelFuse>();

    /// <summary>A change that is too small for the letter units shows only the power that it led to.</summary>
    public void Show(string before, string after, bool isUp)
    {
        BeforeText.Content = before;
        BeforeText.SetActive(before != after);
        Next.SetActive(before != after);
        AfterText.Content = after;
        AfterText.Color = isUp ? GlobalGraphics.I.GreenColor : GlobalGraphics.I.RedColor;
        foreach (var node in isUp ? [GreenPlate, GreenArrow, effect_toast] : (Node[])[RedPlate, RedArrow, effect_toast_red])
            node.SetActive(true);

        Node.BringToFront();
        SoundManager.I.PlaySFX(isUp ? "sfx_combat_power_up" : "sfx_combat_power_down");
    }

    protected override void OnCreated()
    {
        place = Node.AnchoredPosition;
        Tween.Completed += Node.Release;
        Tween.Restart();
    }

    protected override void Update()
    {
        isAtFoot |= HasTallPopup;

        // A popup that opens under it has its title there.
        Node.AnchoredPosition = isAtFoot
            ? new Vector2(place.X, FootHeight - Node.Parent!.Size.Y)
            : place - new Vector2(0, UI.IsBattleInView ? BattleDrop : 0);
        if (UI.Game is not { IsBossAppearing: true })
            return;

        Node.Release();
        CutShort?.Invoke();
    }
}

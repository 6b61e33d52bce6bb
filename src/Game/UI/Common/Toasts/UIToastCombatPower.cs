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
    [Bind] private readonly Text AfterText = null!;
    [Bind] private readonly Node effect_toast = null!;
    [Bind] private readonly Node effect_toast_red = null!;

    /// <summary>How far below its place it stands in a battle, whose upper edge has the stage's name and the boss's bars.</summary>
    public required float BattleDrop { get; init; }

    public void Show(string before, string after, bool isUp)
    {
        BeforeText.Content = before;
        AfterText.Content = after;
        AfterText.Color = isUp ? GlobalGraphics.I.GreenColor : GlobalGraphics.I.RedColor;
        foreach (var node in isUp ? [GreenPlate, GreenArrow, effect_toast] : (Node[])[RedPlate, RedArrow, effect_toast_red])
            node.SetActive(true);

        if (UI.IsBattleInView)
            Node.AnchoredPosition -= new Vector2(0, BattleDrop);

        Node.BringToFront();
        SoundManager.I.PlaySFX(isUp ? "sfx_combat_power_up" : "sfx_combat_power_down");
    }

    protected override void OnCreated()
    {
        Tween.Completed += Node.Release;
        Tween.Restart();
    }
}

namespace Quorvan.Glorbrin;

/// <summary>Lets the diamonds of a first clear fly to the lobby's counter, which then counts up.</summary>
public sealed class UIRewardPresentation : Component
{
    [Bind(From.Above)] private readonly Process process = null!;
    [Bind(From.Self)] private readonly Node ObjectParent = null!;

    public required AssetRef Template { get; init; }
    public int ObjectCount { get; init; } = 10;
    public required Sprite IconSprite { get; init; }

    /// <summary>In the world.</summary>
    public Vector2 StartPosition { get; init; }

    public required Node Goal { get; init; }

    public void Presentation() => Run(CoPresentation());

    /// <summary>A flight that is cut short still brings the counter up to date.</summary>
    protected override void OnDisabled()
    {
        Utility.DestroyChildren(Node);
        process.SynchronizeDiaUI();
    }

    private IEnumerator<Wait> CoPresentation()
    {
        var icons = new Cells<UICurrencyAttract>(Node, Template.Key);
        for (int i = 0; i < ObjectCount; i++)
            icons.Add();
        yield return Wait.For(icons);

        var goal = Goal.RectIn(ObjectParent).Center;
        yield return Wait.For(
            UICurrencyAttract.CoPlay([.. icons.All], IconSprite, StartPosition, goal, isWaitDelay: false, icon => icon.Release()));
        Goal.Get<Tweener>()?.Restart();
        process.SynchronizeDiaUI();
    }
}

namespace Quorvan.Glorbrin;

/// <summary>Stage money gained or spent: a number that rises by a world unit and fades within a second.</summary>
public sealed class UIFloatingText : Component
{
    private static readonly Color Gain = new(0, 1, 0), Loss = new(1, 0, 0);

    [Bind(From.Self)] private readonly Text text = null!;

    /// <summary>A world position as a point in the parent of the lobby.</summary>
    public static Vector2 WorldToUIPos(Vector2 position) => Process.I.LobbyRoot.Parent!.WorldToLocal(position);

    public void ExecObject(Vector2 position, int amount) => Run(CoExec(position, amount));

    public void ExecUI(Vector2 position, int amount) => Run(CoExec(position, amount));

    /// <summary>Its routine ends when the stage is left, and it must not hang there in the next one.</summary>
    protected override void OnDisabled() => Node.Destroy();

    private IEnumerator<Wait> CoExec(Vector2 position, int amount)
    {
        var start = Node.Parent!.WorldToLocal(position);
        var end = Node.Parent.WorldToLocal(position + Vector2.UnitY);
        text.Content = $"{amount:+0;-0}";
        for (float progress = 0; progress < 1; progress += Clock.Delta)
        {
            Node.LocalPosition = Vector2.Lerp(start, end, progress);
            text.Color = (amount >= 0 ? Gain : Loss).WithAlpha(1 - progress);
            yield return Wait.NextFrame;
        }

        Node.Destroy();
    }
}

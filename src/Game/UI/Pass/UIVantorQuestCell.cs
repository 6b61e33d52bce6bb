namespace Quorvan;

/// <summary>The place of one of the day's crowns.</summary>
public sealed class UIVantorQuestCell : Component
{
    [Bind] private readonly Node crown = null!;
    [Bind(From.Below)] private readonly Tweener[] jump = [];

    public void SetCrown(bool isEarned) => crown.SetActive(isEarned);

    public void AnimateJumpAndRotate()
    {
        SetCrown(true);
        jump.Play();
    }
}

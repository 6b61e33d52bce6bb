namespace Quorvan;

/// <summary>A banner that slides in above a reveal and leaves by itself when its tweens end.</summary>
public abstract class UIGachaBanner : UIBase
{
    public required Tweener[] Tweens { get; init; }

    [Bind] protected Text TitleText { get; private set; } = null!;

    protected void Slide()
    {
        Show(withTween: false);
        Tweens.AddOnCompleteToLast(Hide);
        Tweens.Play();
    }
}

namespace Quorvan;

/// <summary>Announces an upgrade that has just opened. It has no layout yet.</summary>
public sealed class UINewBasicUpgrade : UIBase
{
    public void Show(eStatus kind) => Show(withTween: true);
}

namespace Quorvan;

/// <summary>A box that has just dropped: it lands with a burst and is then taken away by the chest at the side.</summary>
public sealed class TimeBox : Component
{
    private const float RestSeconds = 0.25f;

    [Bind] private readonly SkeletonView Box = null!;
    [Bind] private readonly Node EffectRoot = null!;

    public void Init(TimeBoxData data)
    {
        Box.Skin = data.SkinName;
        Box.Fired += _ => EffectRoot.SetActive(true);
        Run(CoDrop(data));
    }

    private IEnumerator<Wait> CoDrop(TimeBoxData data)
    {
        yield return Wait.For(Assets.Instantiate(data.AppearEffectName, EffectRoot));
        Box.SetActive(true);
        yield return Wait.RealSeconds(Box.Play(0, "active") + RestSeconds);
        EffectRoot.ReleaseChildren();
        UIItemBox.I.PullItemToInventoryUI(Node);
    }
}

namespace Quorvan;

/// <summary>Announces one more slot for a skill.</summary>
public sealed class UINewSkillSlot : UINewContent
{
    public void Show() => Announce();
}

namespace Quorvan;

/// <summary>The battle's head-up display. So far it holds only what the interface framework reaches for.</summary>
public sealed partial class UIGame : Component
{
    [Bind] public UIHalfFade UIHalfFade { get; private set; } = null!;

    /// <summary>Where flying gold lands.</summary>
    [Bind] public Node BattleGoldIcon { get; private set; } = null!;

    /// <summary>Does nothing yet: shows the new gold and which upgrades it pays for.</summary>
    public void RefreshGold()
    {
    }

    /// <summary>Does nothing yet: shows the new level of one basic upgrade.</summary>
    public void RefreshUpgrade(eStatus status)
    {
    }

    /// <summary>Does nothing yet: shows or hides the button of the idle reward.</summary>
    public void RefreshIdleRewardButton()
    {
    }
}

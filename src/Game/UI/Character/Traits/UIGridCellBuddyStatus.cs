/*
 * Shows one status of a buddy with the icon and name of the general status it corresponds to. Init
 * chooses that namesake together with the key of the description, which a later tap opens in the
 * parent's balloon.
 */
namespace Quorvan;

/// <summary>One of a buddy's own numbers at its level; a tap explains it.</summary>
public sealed class UIGridCellBuddyStatus : Component
{
    private const int BalloonWidth = 400;

    [Bind(From.Above)] private readonly UIBuddyDetail Parent = null!;
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;

    private string descKey = "";

    /// <summary>
    /// Expects one of the four buddy statuses. Any other would be named as attack speed, yet
    /// printed as a percentage below.
    /// </summary>
    public void Init(UserBuddyPart buddy, eStatus status)
    {
        (var namesake, descKey) = status switch
        {
            eStatus.BuddyAttackRate => (eStatus.Attack, "buddy_status_0002"),
            eStatus.BuddyCriticalRate => (eStatus.CriticalRate, "buddy_status_0006"),
            eStatus.BuddyCriticalDamageRate => (eStatus.CriticalDamageRate, "buddy_status_0008"),
            _ => (eStatus.AttackSpeed, "buddy_status_0004"),
        };
        NameText.Key = Localizing.GetKey(namesake);
        IconImage.Sprite = GameDef.StatusIcons[namesake];

        // The value is read with the buddy's own status, not with the namesake, which lends only
        // its name and icon.
        float value = buddy.GetStatus(status, buddy.GetShownLevel());
        ValueText.Content = status == eStatus.BuddyAttackSpeed ? $"{value}" : value.ToPercent1Text();
    }

    protected override void OnCreated() => RootButton.Clicked += () => Parent.ShowBalloon(Node, Localizing.Get(descKey), BalloonWidth);
}

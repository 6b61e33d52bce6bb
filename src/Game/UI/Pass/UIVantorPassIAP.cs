/*
 * Fills the season's panel from its shop row and the player's season record. Refresh passes the
 * price on to the buy button and the crowns to the quest part, while a tap on the level button
 * opens a balloon that counts down to the next daily reset.
 */
namespace Quorvan;

/// <summary>A season's name, the time that it has left, its price and its daily quest.</summary>
public sealed class UIVantorPassIAP : Component
{
    [Bind] private readonly Text passName = null!;
    [Bind] private readonly Node TimeLeft = null!;
    [Bind] private readonly TimeLeftText ExpireTimeText = null!;
    [Bind] private readonly Button VantorPassLevel = null!;
    [Bind] private readonly UIRemainedTimeBalloon UIRemainedTimeBalloon = null!;
    [Bind] private readonly TimeLeftText BalloonText = null!;
    [Bind(From.Below)] private readonly PassBuyButton Purchase = null!;
    [Bind(From.Below)] private readonly UIVantorQuest uIVantorQuest = null!;

    public void Refresh(UserVantorPassPart season)
    {
        var data = DataTable.I.GetShopData(season.Group)!;
        passName.Set("0", season.Group - UserVantorPassPart.SeasonOffset).Key = data.NameKey;
        Purchase.Refresh(data);
        uIVantorQuest.Refresh();
        ExpireTimeText.End = season.EndTime;
        // Asked only after End is set on the same text, so that the answer fits this season.
        TimeLeft.SetActive(!ExpireTimeText.IsFarOff);
    }

    protected override void OnCreated() => VantorPassLevel.Clicked += ShowTimeToNewCrowns;

    private void ShowTimeToNewCrowns()
    {
        // Read at each tap, since the reset time moves on while the screen stays open.
        BalloonText.End = UserContainer.Basic.NextResetTime;
        UIRemainedTimeBalloon.SetActive(true);
        UIRemainedTimeBalloon.AdjustPosition();
    }
}

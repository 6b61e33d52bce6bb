namespace Quorvan;

/// <summary>A season's name, the time that it has left, its price and its daily quest.</summary>
public sealed class UIVantorPassIAP : Component
{
    [Bind] private readonly Text passName = null!;
    [Bind] private readonly Text ExpireTimeText = null!;
    [Bind] private readonly Button VantorPassLevel = null!;
    [Bind] private readonly UIRemainedTimeBalloon UIRemainedTimeBalloon = null!;
    [Bind(From.Below)] private readonly PassBuyButton Purchase = null!;
    [Bind(From.Below)] private readonly UIVantorQuest uIVantorQuest = null!;

    private readonly TimeSpanVariable timeLeft = new();

    public void Refresh(UserVantorPassPart season)
    {
        var data = DataTable.I.GetShopData(season.Group)!;
        passName.Set("0", season.Group - UserVantorPassPart.SeasonOffset).Key = data.NameKey;
        Purchase.Refresh(data);
        uIVantorQuest.Refresh(season);
        timeLeft.Value = season.EndTime;
    }

    protected override void OnCreated()
    {
        ExpireTimeText.Set("short", timeLeft);
        VantorPassLevel.Clicked += ShowTimeToNewCrowns;
    }

    protected override void Update() => ExpireTimeText.Refresh();

    private void ShowTimeToNewCrowns()
    {
        UIRemainedTimeBalloon.Node.GetBelow<Text>()!.Set("short", new TimeSpanVariable(UserContainer.Basic.NextResetTime));
        UIRemainedTimeBalloon.SetActive(true);
        UIRemainedTimeBalloon.AdjustPosition();
    }
}

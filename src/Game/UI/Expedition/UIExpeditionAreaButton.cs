/*
 * Draws one area of the map from the player's record and opens that area's stage panel when it is
 * clicked. UIExpedition calls Init at every refresh of the map, and Init sets all the pictures
 * anew from ExpeditionRoute. It also stores the area and the map, which OnClick hands on to the
 * panel, so Init has to run before the first click.
 */
namespace Quorvan;

/// <summary>One area on the expedition's map: a cake that gets its colours, and a candle, when it is passed.</summary>
public sealed class UIExpeditionAreaButton : Component
{
    [Bind("CompleteButton")] private readonly Image Background = null!;
    [Bind] private readonly Button CompleteButton = null!;
    [Bind] private readonly Button BoxButton = null!;
    [Bind("BoxButton")] private readonly Image ExpeditionButtonImage = null!;
    [Bind] private readonly Image BoxImage = null!;
    [Bind] private readonly Node Beacon = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Node Complete = null!;
    [Bind] private readonly Node Way = null!;
    [Bind("Way/Fill")] private readonly Image ProgressImage = null!;
    [Bind] private readonly Text ProgressText = null!;
    [Bind] private readonly Image Number = null!;
    [Bind("Number/Label")] private readonly Text NumberText = null!;

    private UIExpedition Parent = null!;
    private int Area;

    public void Init(int area, UIExpedition parent)
    {
        Area = area;
        Parent = parent;
        var state = ExpeditionRoute.StateOf(area);
        bool isPassed = state == eRouteState.Passed, isLocked = state == eRouteState.Locked;
        Background.Sprite = GameDef.GetSprite(isPassed ? $"map_{area + 1}" : $"map_{area + 1}_gray");
        Complete.SetActive(isPassed);
        BoxButton.SetActive(!isPassed);
        Beacon.SetActive(state == eRouteState.Current);
        Lock.SetActive(isLocked);
        ExpeditionButtonImage.SetGrayscale(isLocked);
        BoxImage.SetGrayscale(isLocked);
        Number.SetGrayscale(isLocked);
        NumberText.Content = $"{area + 1}";

        // This is the stage within the player's own area, whichever area the button stands for.
        // That does no harm, because Way shows on the current area alone. With 2 stages passed the
        // bar is 2 / 6, about 0.33; without the cast the whole-number division would give 0.
        int stage = UserContainer.UserExpedition.PlayerCurrentStage;
        Way.SetActive(state == eRouteState.Current);
        ProgressImage.Fill = (float)stage / ExpeditionRoute.StagesPerArea;
        ProgressText.Content = $"{stage}/{ExpeditionRoute.StagesPerArea}";
    }

    protected override void OnCreated()
    {
        BoxButton.Clicked += OnClick;
        CompleteButton.Clicked += OnClick;
    }

    private void OnClick()
    {
        // The state is asked for again here and not kept from Init, so the click follows the
        // record as it is now. A passed area opens too, to be looked at.
        if (ExpeditionRoute.StateOf(Area) == eRouteState.Locked)
            Toast.I.ShowKey("toast_0016");
        else
            UI.ShowPopup<UIExpeditionInfo>(panel => panel.Show(Area, Parent));
    }
}

/*
 * Shows the stages of one area and starts the battle of the player's current one. Show fixes the
 * area and the first selection, then Resume draws the panel; a click on a stamp comes back through
 * SelectStage, which redraws everything. The enter button leads, by way of an ad if one can be
 * watched, to EnterCallback, which starts the battle and switches off both this panel and the map.
 * After the battle UIExpedition calls Resume, which relies on the area and stage still held here.
 */
namespace Quorvan;

/// <summary>The postcard of one area: its six stages as stamps, the reward of the selected one and the way into it.</summary>
public sealed class UIExpeditionInfo : UIBase
{
    /// <summary>By the map preset, from 1.</summary>
    private static readonly string[] PresetNames = ["forest", "garden", "palace", "beach", "desert", "winter"];

    [Bind] private readonly Image MapImage = null!;
    [Bind] private readonly Button EnterButton = null!;
    [Bind] private readonly Node ClearedText = null!;
    [Bind] private readonly Node NotYetText = null!;
    [Bind] private readonly Text StageText = null!;
    [Bind] private readonly Node TicketIcon = null!;
    [Bind] private readonly Node AdsIcon = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Text TicketText = null!;
    [Bind] private readonly Text StageLevelText = null!;
    [Bind(From.Below)] private readonly UIGridCellExpedition[] UIGridCellExpedition = null!;
    [Bind(From.Below)] private readonly UIGridCellReward[] UIGridCellReward = null!;

    private UIExpedition Parent = null!;

    public int Area { get; private set; }
    public int SelectedStage { get; private set; }

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    /// <summary>
    /// Two conditions at once: the record allows an entry, and the selected stage is the very one
    /// the player stands on. Passed and locked stages can be selected but not fought.
    /// </summary>
    private bool CanEnter => Record.Enterable && ExpeditionRoute.StateOf(Area, SelectedStage) == eRouteState.Current;

    public void Show(int area, UIExpedition parent)
    {
        Area = area;
        Parent = parent;
        // Presets count from 1 and the array from 0, so preset 3 takes index 2, "palace". A preset
        // outside the array gives null, and the picture stays as it was.
        if (PresetNames.ElementAtOrDefault(Record.MapPresetList[area] - 1) is { } preset)
            MapImage.Sprite = GameDef.GetSprite($"faraway_background_{preset}");
        StageText.Set("0", area + 1);
        // Opens on the stage to be fought, or on the first one in an area that is not the
        // player's. It must be set before Resume, since Refresh reads it.
        SelectedStage = area == Record.PlayerCurrentArea ? Record.PlayerCurrentStage : 0;
        Resume();
        // The bosses depend on the area alone, so they are loaded here and not in Refresh, which
        // runs again at each selection.
        foreach (var (stage, stamp) in UIGridCellExpedition.Index())
            stamp.LoadBoss(DataTable.I.GetExpeditionDungeonRule(Record.MapPresetList[area], stage));
    }

    /// <summary>Shows it as it stands now, also after it has made way for a battle.</summary>
    public void Resume()
    {
        // EnterCallback has switched the node off, so it is switched on again before it is drawn
        // and shown.
        SetActive(true);
        Refresh();
        Show(withTween: true);
    }

    public void SelectStage(int stage)
    {
        SelectedStage = stage;
        Refresh();
    }

    public void Refresh()
    {
        foreach (var (stage, stamp) in UIGridCellExpedition.Index())
            stamp.Init(stage, this);

        var battle = ExpeditionRoute.BattleOf(Area, SelectedStage).Data;
        foreach (var (index, cell) in UIGridCellReward.Index())
        {
            // An amount of 0 marks an unused place in the reward lists. Its cell is hidden and not
            // filled.
            cell.SetActive(battle.RewardBasicList[index] != 0);
            if (cell.Node.IsActive)
                cell.Set(battle.RewardTIDList[index], $"{battle.RewardBasicList[index]}", isButton: false);
        }

        StageLevelText.SetActive(Global.IsEditor);
        StageLevelText.Content = $"Stage Level\n{Record.StandardStage + battle.Stage_Basic}";

        var state = ExpeditionRoute.StateOf(Area, SelectedStage);
        ClearedText.SetActive(state == eRouteState.Passed);
        NotYetText.SetActive(state == eRouteState.Locked);
        EnterButton.SetActive(state == eRouteState.Current);
        // On the current stage the button stays visible without a possible entry, but grey and
        // dead. On the other stages one of the two texts takes its place.
        EnterButton.IsInteractable = Record.Enterable;
        EnterButton.SetGrayscale(!Record.Enterable);

        AdsIcon.SetActive(Record.WatchableAd);
        TicketIcon.SetActive(!Record.WatchableAd);
        TicketText.Content = Record.WatchableAd
            ? $"{Record.AdsTicket} / {DataTable.Info.ExpeditionAdsKeyCount}"
            : $"{Record.UsableKeyCount} / {DataTable.Info.ExpeditionFreeKeyCount}";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EnterButton.Clicked += EnterExpedition;
    }

    private void EnterExpedition()
    {
        // Without a valid entry no ad is offered; the call goes straight to EnterCallback, which
        // then refuses it.
        if (CanEnter && Record.WatchableAd)
            AdsPlayer.Offer(category: null, EnterCallback, Waiting.SetActive);
        else
            EnterCallback();
    }

    /// <summary>The two screens only make way; they come back as they were when the battle is left.</summary>
    private void EnterCallback()
    {
        // An ad can lie between the click and this call, and meanwhile the panel may have closed
        // or the selection changed. So everything is checked again before a key is spent.
        if (!this.IsAlive() || !IsActive || IsClosing || !CanEnter)
            return;

        if (!AdsPlayer.I.IsPayingForYesterday)
            Record.ConsumeKey();
        GameProcess.I.SetTimeMute(false);
        GameProcess.I.StartDungeon(ExpeditionRoute.BattleOf(Area, SelectedStage));
        // SetActive and not Hide, because the map's OnHide would start the main stage. The map
        // must also go in this same call, since its Update stops the time again whenever it finds
        // the clock running while the map is open.
        Parent.SetActive(false);
        SetActive(false);
    }
}

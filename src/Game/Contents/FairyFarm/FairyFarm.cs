namespace Quorvan;

/// <summary>
/// The rules of the fairy farm. This file holds its life in the game scene; the field is <see cref="FairyController"/>, the display
/// around it <see cref="Quorvan.UIFairy"/>, and all that is saved lies in <see cref="UserFairyData"/>.
/// </summary>
public sealed partial class FairyFarm : Singleton<FairyFarm>
{
    public enum eTutorialStep { None, Summon, Popup }

    /// <summary>Null outside the game scene.</summary>
    public FairyController? Controller => Scenes.Only<FairyController>();

    /// <summary>Null outside the game scene.</summary>
    public UIFairy? UIFairy => Scenes.Only<UIFairy>();

    /// <summary>The merges that are made up for when the farm is shown count from here.</summary>
    public DateTime LastMagnetMergeTime { get; set; }

    /// <summary>Lessons write it; the farm does not depend on it.</summary>
    public bool VisibleDragGuide { get; set; } = true;

    /// <summary>Lessons switch it off, so that their finger points at fairies who stay put.</summary>
    public bool MovableFairy { get; set; } = true;

    /// <summary>Tells a waiting lesson that a fairy has appeared, and whether a notice follows.</summary>
    public eTutorialStep TutorialStep { get; set; }

    public bool IsLoadComplete => Controller is { IsLoadComplete: true };
    public bool IsShowUpgrade => Record.DiscoveredFairyLevel >= Info.FairyOpenUpgradeLevel;
    public bool IsShowAutoMerge => Record.DiscoveredFairyLevel >= Info.FairyOpenAutoMergeLevel;

    /// <summary>Null while the player has none.</summary>
    public static UserShopItemEffectPart? Blessing => UserContainer.Shop.ActivedItemEffects.GetValueOrDefault(eItemEffect.FairyBlessing);

    public static ShopData BlessingProduct => DataTable.I.GetShopData(eItemEffect.FairyBlessing, 0);

    private static UserFairyData Record => UserContainer.Fairy;
    private static GameInfoData Info => DataTable.Info;

    /// <summary>After every load. The records may be another account's, so nothing of the last ones is kept.</summary>
    public void Init()
    {
        FairyMinLevel = 1;
        IsForceEvolution = false;
        TutorialStep = eTutorialStep.None;
        LastMagnetMergeTime = DateTime.MinValue;
        cutOffDew = 0;
        foreach (var upgrade in DataTable.I.GetFairyUpgradeDisplayDataList())
            SetValue(upgrade, isFirst: true);
    }

    /// <summary>Creates the hidden farm, which then puts the saved fairies on its field.</summary>
    public AssetRequest Load() =>
        Assets.Instantiate<FairyController>(nameof(FairyFarm), UI.I.SubRoot, controller => Tasks.Forget(controller.RestoreAsync()));

    public void Show()
    {
        if (Blessing is { IsEndSoon: true } && !Record.IsEndSoonFairyBlessingNotification)
        {
            Record.IsEndSoonFairyBlessingNotification = true;
            UI.ShowPopup<UIFairyBlessing>(popup => popup.Show());
        }

        Controller?.Active();
        UIFairy?.Show();
    }

    public void Hide() => Controller?.SetActive(false);

    public void Clear() => GameDef.Release(Controller);

    /// <summary>The blessing has begun or ended, and with it the larger stock and the quicker merging.</summary>
    public void OnBlessingChanged()
    {
        GameTime.Existing?.RefreshRechargeFairySummon(0);
        Controller?.SetAutoMergeTimer();
        UI.Existing?.RefreshFairyBlessing();
    }
}

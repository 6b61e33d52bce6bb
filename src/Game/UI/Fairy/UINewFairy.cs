namespace Quorvan;

/// <summary>Presents a fairy higher than any before, with her diamonds and what she adds to the hero.</summary>
public sealed class UINewFairy : UINewContent
{
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Node FairyRoot = null!;
    [Bind] private readonly Node RewardIcon = null!;
    [Bind] private readonly Text RewardText = null!;
    [Bind] private readonly Node AttackBonus = null!;
    [Bind] private readonly Node HealthBonus = null!;
    [Bind] private readonly Node CriticalBonus = null!;
    private int FairyLevel;

    public void Show(int level)
    {
        FairyLevel = level;
        OnHide = Close;
        Announce();
        VibrateManager.I.ViberateIOS();

        var row = DataTable.I.GetFairyData(level)!;
        LevelText.Content = $"Lv {level}";
        NameText.Key = row.NameKey;
        DescText.Key = row.DescKey;
        Assets.Instantiate<FairyObject>(row.PrefabName, FairyRoot, fairy => fairy.InitUIMode());

        // The diamonds were paid when she was discovered.
        RewardText.Content = $"{row.DiaReward}";
        Node.RebuildLayout();
        UI.I.Attract(eCurrency.Dia, row.DiaReward, RewardIcon.Position, eAttractLocation.Popup, isStay: true);

        var previous = DataTable.I.GetFairyData(level - 1);
        ShowBonus(AttackBonus, previous?.Attack ?? 0, row.Attack);
        ShowBonus(HealthBonus, previous?.Health ?? 0, row.Health);
        ShowBonus(CriticalBonus, previous?.CriticalDamage ?? 0, row.CriticalDamage);
    }

    protected override void OnOkShown() => FairyFarm.StrengthenHero();

    private static void ShowBonus(Node line, long before, long after)
    {
        line.SetActive(before != after);
        line.FindBelow("BeforeText")!.Get<Text>()!.Content = UIFairy.BonusText(before);
        line.FindBelow("AfterText")!.Get<Text>()!.Content = UIFairy.BonusText(after);
    }

    /// <summary>Runs however the popup is closed.</summary>
    private void Close()
    {
        if (!OkButton.Node.IsActive)
            FairyFarm.StrengthenHero();
        UI.I.UICurrency?.StayOff();

        // While the scene is being left, no lesson may begin; the next load catches the unlock up.
        var product = FairyFarm.BlessingProduct;
        if (Front.I.IsMainScene && product.UnlockKind == eContentUnlockCondition.DiscoverFairy && product.UnlockValue == FairyLevel)
            ContentObserver.I.Observe(eContentUnlockCondition.DiscoverFairy);
    }
}

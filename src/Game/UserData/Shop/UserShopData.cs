namespace Quorvan;

/// <summary>What the shop remembers: the gachas, what was bought, the state of each package, and lasting effects.</summary>
public sealed class UserShopData : UserDataBase
{
    /// <summary>As the days of an effect.</summary>
    public const int ForEver = -1;

    public Dictionary<eCategory, UserShopGachaPart> Gachas = [];
    public Dictionary<int, int> PurchaseCounts = [];

    /// <summary>Always empty.</summary>
    public Dictionary<int, bool> DiaBonuses = [];

    public Dictionary<eItemEffect, UserShopItemEffectPart> ActivedItemEffects = [];
    public Dictionary<int, UserShopPackagePart> GoldShopPackage = [];
    public Dictionary<int, UserShopPackagePart> DailyPackage = [];
    public Dictionary<int, UserShopPackagePart> EventPackage = [];
    public Dictionary<int, UserShopPackagePart> CurrencyPackage = [];

    /// <summary>Whether the video of a currency package was used today.</summary>
    public Dictionary<int, bool> CurrencyPackageADState = [];

    /// <summary>What has run out since the load. If the clock was wrong, it comes back.</summary>
    private readonly Dictionary<eItemEffect, UserShopItemEffectPart> endedEffects = [];

    /// <summary>Some gacha offers a draw for a video now.</summary>
    public bool IsAdAvailable => Gachas.Values.Any(gacha => gacha.AdsRemainedChance > 0 && gacha.AdsWaitingEndTime < Clock.Now);

    /// <summary>Of all kinds.</summary>
    public IEnumerable<UserShopPackagePart> Packages =>
        [.. GoldShopPackage.Values, .. DailyPackage.Values, .. EventPackage.Values, .. CurrencyPackage.Values];

    public override void Init()
    {
        eCategory[] drawn = [eCategory.Gear, eCategory.Skill, eCategory.Buddy, eCategory.Treasure];
        Gachas.RemoveKeys(category => !drawn.Contains(category));
        foreach (var category in drawn)
        {
            Gachas.TryAdd(category, new UserShopGachaPart());
            Gachas[category].Init(category);
        }

        foreach (var product in DataTable.I.GetShopDataList())
        {
            PurchaseCounts.TryAdd(product.TID, 0);
            if (PackagesOf(product.Kind) is not { } packages)
                continue;

            packages.TryAdd(product.TID, new UserShopPackagePart());
            packages[product.TID].TID = product.TID;
            if (product.Kind == eShopProduct.CurrencyPackage)
                CurrencyPackageADState.TryAdd(product.TID, false);
        }
    }

    /// <summary>Null for the kinds that are no packages.</summary>
    public Dictionary<int, UserShopPackagePart>? PackagesOf(eShopProduct kind) => kind switch
    {
        eShopProduct.GoldShopPackage => GoldShopPackage,
        eShopProduct.DailyPackage => DailyPackage,
        eShopProduct.EventPackage => EventPackage,
        eShopProduct.CurrencyPackage => CurrencyPackage,
        _ => null,
    };

    /// <summary>True even past its end, until the clock has removed it.</summary>
    public bool ExistsEffect(eItemEffect effect) => ActivedItemEffects.ContainsKey(effect);

    /// <summary>Grants an effect, or adds the days to those that are left.</summary>
    public void ActiveItemEffect(eItemEffect type, double days)
    {
        bool isNew = ActivedItemEffects.TryAdd(type, new UserShopItemEffectPart { EndTime = Clock.Now });
        var effect = ActivedItemEffects[type];
        if (days == ForEver)
            effect.IsInfinity = true;
        else
            effect.EndTime = effect.EndTime.AddDays(days);

        if (isNew && type == eItemEffect.RemoveAds)
            CheckTicketBadges();
    }

    public void DeactiveItemEffect(eItemEffect type)
    {
        if (ActivedItemEffects.Remove(type, out var effect) && !effect.IsActive)
            endedEffects[type] = effect;

        if (type == eItemEffect.RemoveAds)
            CheckTicketBadges();
        else if (type == eItemEffect.FairyBlessing)
            FairyFarm.I.OnBlessingChanged();
    }

    /// <summary>After the clock has gone back. What has been bought again meanwhile gains the days that were left.</summary>
    public void RestoreItemEffects()
    {
        foreach (var (type, effect) in endedEffects.Where(static ended => ended.Value.IsActive).ToList())
        {
            endedEffects.Remove(type);
            ActiveItemEffect(type, (effect.EndTime - Clock.Now).TotalDays);
            UI.UIShop?.RefreshSpecialPackages(type);
            if (type == eItemEffect.FairyBlessing)
                FairyFarm.I.OnBlessingChanged();
        }
    }

    public void ResetDaily()
    {
        foreach (var gacha in Gachas.Values)
            gacha.ResetAdsRemainedChance();
        ResetGoldShopPackageAll();
        ResetDailyPackageAll();
        ResetEventPackage();
        ResetCurrencyPackageAll();
        ResetDiaBonuses();
    }

    public void ResetGoldShopPackageAll() => Reset(GoldShopPackage);

    public void ResetDailyPackageAll() => Reset(DailyPackage);

    public void ResetEventPackage() => Reset(EventPackage);

    public void ResetCurrencyPackageAll()
    {
        Reset(CurrencyPackage);
        foreach (int tid in CurrencyPackage.Keys)
            CurrencyPackageADState[tid] = false;
    }

    /// <summary>The first purchase of each diamond product is doubled again.</summary>
    public void ResetDiaBonuses()
    {
        foreach (var product in DataTable.I.GetShopDataList().FindAll(product => product.Kind == eShopProduct.Dia))
            PurchaseCounts[product.TID] = 0;
    }

    // Cheats.
    public void ResetDailyPackage(int tid) => DailyPackage[tid].Reset();

    public void ResetFreeDailyPackageTimer(int tid) => DailyPackage[tid].ResetTimer();

    public void ResetAllEventPackagePaid()
    {
        foreach (var package in EventPackage.Values)
            package.ResetEventPackage();
    }

    private static void Reset(Dictionary<int, UserShopPackagePart> packages)
    {
        foreach (var package in packages.Values)
            package.Reset();
    }

    private static void CheckTicketBadges()
    {
        RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_DIA);
        RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_GOLD);
        RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_PUDDING);
        RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_DICE);
    }
}

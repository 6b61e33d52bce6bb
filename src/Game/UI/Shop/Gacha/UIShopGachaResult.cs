/*
 * Plays back a finished draw and leads on to the next. Show and StartGacha both start CoProcess,
 * which runs the reveal and then either calls StartGacha for another large draw, while IsAutoGacha
 * is on, or brings the buttons back. The drawn ids are read from GachaResultItems, so the draw has
 * to be made before CoProcess starts; Show makes none itself. Category and the level data come
 * from the shop cell, which Show therefore stores first.
 */
namespace Quorvan;

/// <summary>The reveal of gear, skills or buddies, from which the player draws again, by hand or automatically.</summary>
public sealed class UIShopGachaResult : UIGachaResult
{
    [Bind] private readonly GachaButton SmallGachaButton = null!;
    [Bind] private readonly GachaButton LargeGachaButton = null!;
    [Bind] private readonly Button AutoGachaButton = null!;
    [Bind] private readonly Text AutoNumberText = null!;
    [Bind] private readonly Node AutoGacha = null!;
    [Bind] private readonly Image AutoGachaCurrencyImage = null!;
    [Bind] private readonly Text CurrencyText = null!;
    [Bind] private readonly Button StopButton = null!;

    private UIGridCellShopGacha GachaUI = null!;
    private bool IsAutoGacha;

    /// <summary>The draws are paid with tickets. An automatic run then ends with the last one, and never takes diamonds.</summary>
    private bool IsNotUsedDia;

    public enum eGachaDirection { None, Fake, Evolute }

    private eCategory Category => GachaUI.Category;
    private int Tickets => UserContainer.I.GetCurrency(Category);
    private static bool HasDiaForLarge => UserContainer.I.Check(eCurrency.Dia, DataTable.Info.GachaLargeCost);

    public void Show(UIGridCellShopGacha ui, eGachaQuantity kind, bool isNotUsedDia)
    {
        GachaUI = ui;
        IsNotUsedDia = isNotUsedDia;
        Show(withTween: false);
        Run(CoProcess(kind, isAutoGachaSpeed: false));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SmallGachaButton.Clicked += () => OnClickGacha(eGachaQuantity.Small);
        LargeGachaButton.Clicked += () => OnClickGacha(eGachaQuantity.Large);
        AutoGachaButton.Clicked += OnClickAutoGacha;
        StopButton.Clicked += () => SetAutoGacha(false);
        // StartGacha refreshes the cell with the level-up popup held back, so it is asked for only
        // here, when the screen hides.
        OnHide += () =>
        {
            GachaUI.RefreshExp(isShowLevelUpPopup: true);
            UI.UIShop?.RefreshGacha();
        };
    }

    private static float EvolutionChance(GachaData level, eGrade grade) => grade switch
    {
        eGrade.Rare => level.EvolutionProbability_Rare,
        eGrade.Epic => level.EvolutionProbability_Epic,
        eGrade.Legendary => level.EvolutionProbability_Legendary,
        >= eGrade.Mythical => level.EvolutionProbability_Mythical,
        _ => 0,
    };

    private void OnClickGacha(eGachaQuantity kind)
    {
        if (GachaButton.CanPay(Category, kind))
            StartGacha(kind);
        else
            Toast.I.ShowKey("toast_0007");
    }

    private void OnClickAutoGacha()
    {
        // One ticket is enough to make this a ticket run, and the choice stands until the run
        // ends. The flag is set before the draw because StartGacha copies it; if a large draw
        // can't be paid, it stays off and the toast shows.
        IsNotUsedDia = Tickets > 0;
        SetAutoGacha(GachaButton.CanPay(Category, eGachaQuantity.Large));
        OnClickGacha(eGachaQuantity.Large);
    }

    private void SetAutoGacha(bool isOn)
    {
        IsAutoGacha = isOn;
        StopButton.IsInteractable = isOn;
        StopButton.SetGrayscale(!isOn);
    }

    private void StartGacha(eGachaQuantity kind)
    {
        // Copied before the check below can end the run, so the last automatic draw is still
        // revealed at automatic speed and then brings the buttons back.
        bool isAutoGachaSpeed = IsAutoGacha;
        UserContainer.I.Gacha(Category, kind);
        // Read after the draw, so it tells whether another can follow: 1 ticket left keeps a
        // ticket run going, 0 ends it.
        if (IsNotUsedDia ? Tickets <= 0 : !HasDiaForLarge)
            SetAutoGacha(false);

        Run(CoProcess(kind, isAutoGachaSpeed));
        GachaUI.Refresh(isShowLevelUpPopup: false);
    }

    private IEnumerator<Wait> CoProcess(eGachaQuantity kind, bool isAutoGachaSpeed)
    {
        var currency = IsNotUsedDia ? Category.ToCurrency() : eCurrency.Dia;
        AutoGacha.SetActive(IsAutoGacha);
        AutoGachaCurrencyImage.Sprite = currency.GetIcon();
        CurrencyText.Content = $"{UserContainer.Basic.Currencies[currency]}";

        yield return Wait.For(CoReveal(Category, ChooseDirections(isAutoGachaSpeed), isAutoGachaSpeed));
        if (isAutoGachaSpeed)
            yield return Wait.RealSeconds(DataTable.Info.GachaLastItemDelay);

        // Read again after the reveal, so a press on the stop button during it takes effect here.
        // The next draw starts its own CoProcess, and this one ends without touching the buttons.
        if (IsAutoGacha)
        {
            StartGacha(eGachaQuantity.Large);
            yield break;
        }

        AutoGacha.SetActive(false);
        SmallGachaButton.Refresh(Category, eGachaQuantity.Small);
        LargeGachaButton.Refresh(Category, eGachaQuantity.Large);
        AutoNumberText.Set("number", GachaUI.Gacha.Numbers[eGachaQuantity.Large]);
        AutoGachaButton.SetActive(kind != eGachaQuantity.Free && ((IsNotUsedDia && Tickets > 0) || HasDiaForLarge));
        Finish();
    }

    /// <summary>Rolls which gear evolves. If none does, one piece of a low draw may pretend to.</summary>
    private Dictionary<int, eGachaDirection> ChooseDirections(bool isAutoGachaSpeed)
    {
        Dictionary<int, eGachaDirection> evolutedItems = [];
        if (Category != eCategory.Gear)
            return evolutedItems;

        var level = GachaUI.Gacha.CurrentData;
        List<int> fakableIndexes = [];
        foreach (var (index, tid) in UserContainer.I.GachaResultItems.Index())
        {
            var grade = DataTable.I.GetGearData(tid)!.Grade;
            if (Chance.Value < EvolutionChance(level, grade))
                evolutedItems[index] = eGachaDirection.Evolute;
            // With HighGrade at Epic, a piece below Epic may pretend and an Epic one may not; with
            // HighGrade above Epic, none may.
            if (level.HighGrade <= eGrade.Epic && grade < level.HighGrade)
                fakableIndexes.Add(index);
        }

        // A fake needs normal speed and a draw in which nothing evolves, so it never stands beside
        // a real evolution.
        bool mayFake = !isAutoGachaSpeed && evolutedItems.Count == 0 && fakableIndexes.Count > 0;
        if (mayFake && Chance.Value < DataTable.Info.GachaDirectionProbability_Fake)
            evolutedItems[Chance.Pick(fakableIndexes)] = eGachaDirection.Fake;
        return evolutedItems;
    }
}

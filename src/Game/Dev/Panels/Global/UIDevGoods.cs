/*
 * Edits the user's currencies, dungeon records and idle reward minutes on three tabs. Start makes
 * one row for each currency and each dungeon from templates and hangs the edits on their
 * callbacks, so later work happens in those closures. An edit changes the record first, then
 * notifies and writes the new value back into its row. Other screens catch up when the panel is
 * disabled, apart from the currency display and the idle reward button, which are refreshed at
 * once.
 */
namespace Quorvan;

/// <summary>Sets the purse, the dungeons' progress and keys, and the minutes that the idle reward pays for.</summary>
public sealed class UIDevGoods : UIDevPopupBase
{
    private const int Hour = 60;
    /// <summary>
    /// 365 * 24 * 60 = 525,600 minutes. It is handed over with the input field's callback only;
    /// SetIdleRewardTime itself checks no range.
    /// </summary>
    private const int MostIdleMinutes = 365 * 24 * Hour;

    [Bind] private readonly DevTabs Tabs = null!;
    [Bind] private readonly UIDevPart_BigInteger UIDevPart_BigInteger_Gold = null!;
    [Bind] private readonly UIDevPart_Integer UIDevPart_CurrencyTemplate = null!;
    [Bind] private readonly UIDevPart_Dungeon UIDevPart_DungeonTemplate = null!;
    [Bind] private readonly Button ClearFreeAllButton = null!;
    [Bind] private readonly Button ResetFreeChanceButton = null!;
    [Bind] private readonly Button ResetFreeAllButton = null!;
    [Bind] private readonly Button ClearTrialChamberButton = null!;
    [Bind] private readonly InputField TimeInputField = null!;
    [Bind] private readonly Text TimeText = null!;
    [Bind] private readonly Button Time1Button = null!;
    [Bind] private readonly Button Time6Button = null!;
    [Bind] private readonly Button Time12Button = null!;
    [Bind] private readonly Button Time24Button = null!;
    [Bind] private readonly Button TimeMaxButton = null!;
    [Bind] private readonly Button ClearTimeButton = null!;

    /// <summary>
    /// Filled by AddDungeon in Start; the key finds both the row here and the dungeon's record in
    /// RefreshFreeTexts.
    /// </summary>
    private readonly Dictionary<eBattleContent, UIDevPart_Dungeon> UIDevPart_Dungeons = [];

    public enum eTab { Currency, Dungeon, IdleReward, Max }

    /// <summary>
    /// Start stores the panel here, so callers must expect null before that.
    /// </summary>
    public static UIDevGoods? I => DevInstance<UIDevGoods>.Value;

    private static UserDungeonData Dungeons => UserContainer.Dungeon;

    public void SelectTab(eTab tab)
    {
        // Remembered outside the panel, so that Start can open the same tab next time. The enum's
        // number is also the tab's index, so the order of eTab must match that of the tabs.
        Stage.Service<Memory>().Tab = tab;
        Tabs.Show((int)tab);
    }

    public void RefreshFreeTexts()
    {
        // Walks the rows rather than the records, so it does nothing until AddDungeon has made
        // some.
        foreach (var (type, row) in UIDevPart_Dungeons)
            row.SetFreeText(Dungeons.Dungeons[type].FreeKeyCount);
    }

    public void SetIdleRewardTime(int minutes)
    {
        User.DevIdleRewardTime = minutes;
        ShowIdleRewardTime();
        UI.Game?.RefreshIdleRewardButton();
    }

    protected override void Start()
    {
        DevInstance<UIDevGoods>.Value = this;
        Tabs.OnClick = tab => SelectTab((eTab)tab);
        SelectTab(Stage.Service<Memory>().Tab);
        WireGold(UIDevPart_BigInteger_Gold);
        // Counts through the enum's numbers, both ends included. A currency declared outside this
        // span gets no row, and each number within it needs an entry in Currencies, which
        // AddCurrency reads.
        for (var currency = eCurrency.Dia; currency <= eCurrency.DungeonKey_DiceRage; currency++)
            AddCurrency(currency);
        foreach (var dungeon in DataTable.I.GetDungeonDisplayDataList())
            AddDungeon(dungeon.Type);
        // Has to follow the loop above, as it writes into the rows made there.
        RefreshFreeTexts();
        WireDungeons();
        WireIdleTime();
    }

    /// <summary>Screens that show prices or keys have not heard of the changes.</summary>
    protected override void OnDisabled()
    {
        // Also true when there is no game process at all; the screens below are touched only once
        // a game is loaded.
        if (GameProcess.Existing is not { IsGameLoaded: true })
            return;

        UI.UIShop?.RefreshGacha();
        UI.Dungeon?.Refresh();
        UI.Get<UIDungeonEnter>()?.Refresh();
        UI.Get<UIDungeonSweep>()?.Refresh();
        UI.Costume?.RefreshCost();
    }

    private static void WireGold(UIDevPart_BigInteger row)
    {
        row.SetText();
        row.OnSet = gold => Edit(() => User.SetGold(gold), $"{gold} Gold로 변경");
        row.OnAdd = gold => Edit(() => User.AddGold(gold), $"{gold} Gold 추가");
        row.OnAddDigit = () => Edit(User.MultiplyGold, "Gold 문자 증가");

        // The text comes last so that it shows the purse after the edit.
        void Edit(Action edit, string message)
        {
            edit();
            Notify(message);
            row.SetText();
        }
    }

    /// <summary>
    /// Each call has its own row and currency, which the callbacks capture; they read the amount
    /// again after each edit instead of computing it here.
    /// </summary>
    private void AddCurrency(eCurrency currency)
    {
        var row = CopyOf(UIDevPart_CurrencyTemplate);
        row.Node.Name = $"{currency}";
        row.SetName($"{currency}");
        row.SetText(UserContainer.Basic.Currencies[currency]);
        row.OnSet = amount => Edit(() => User.Set(currency, amount), $" {currency} {amount}로 변경");
        row.OnAdd = amount => Edit(() => User.Add(currency, amount), $"{currency} {amount} 추가");
        row.OnMultiply = rate => Edit(() => User.Multiply(currency, rate), $"{currency} {rate}배 추가");

        void Edit(Action edit, string message)
        {
            edit();
            Notify(message);
            UI.I.Refresh(currency);
            row.SetText(UserContainer.Basic.Currencies[currency]);
        }
    }

    private void AddDungeon(eBattleContent type)
    {
        // The copy goes into the dictionary and the local variable at once, so RefreshFreeTexts
        // and the callbacks below work on the same row.
        var row = UIDevPart_Dungeons[type] = CopyOf(UIDevPart_DungeonTemplate);
        row.Node.Name = $"{type}";
        row.SetName($"{type}");
        row.SetDifficultyText(Record().Difficulty);
        row.OnSetLuckyDrop = isLucky => Record().IsLuckyDrop = isLucky;
        row.OnSetDifficulty = difficulty =>
        {
            Record().SetDifficulty(difficulty);
            // Closes the sweep rule, if the table has one, before Finish runs the unlock
            // migration, which therefore meets the rule as locked.
            if (DataTable.I.GetContentUnlockData(eContentUnlock.DungeonDiaSweep, 0) is { } sweep)
                UserContainer.Basic.ContentUnlockStates[sweep.TID] = false;
            Finish($"{type} 난이도 {difficulty}로 변경");
        };
        row.OnAddDifficulty = steps =>
        {
            // A step that would pass the last difficulty is refused whole, not shortened: two
            // below the last, a step of 3 changes nothing and shows no message.
            if (Record().Difficulty + steps > DevInput.LastDifficulty)
                return;

            Record().AddDifficulty(steps);
            Finish($"{type} 난이도 {steps} 증가");
        };

        // Looks the record up at each use, so the callbacks hold no reference to an old one.
        UserDungeonPart Record() => Dungeons.Dungeons[type];

        void Finish(string message)
        {
            // Runs after the difficulty has changed, so that the unlock states are worked over
            // with the new value.
            User.MigrationContentUnlock();
            Notify(message);
            row.SetDifficultyText(Record().Difficulty);
        }
    }

    private void WireDungeons()
    {
        WireKeys(ClearFreeAllButton, () => Dungeons.Clear(), "모든 던전의 무료 입장권 및 광고 시청 수 제거");
        WireKeys(ResetFreeChanceButton, () => Dungeons.ResetChance(), "모든 던전의 무료 입장권 제거 및 광고 시청 수 충전");
        WireKeys(ResetFreeAllButton, () => Dungeons.Reset(), "모든 던전의 무료 입장권 및 광고 시청 수 충전");
        ClearTrialChamberButton.Clicked += () =>
        {
            // Progress is kept as the TID of the last cleared chamber, with 0 for none; the
            // recalculation must come after it.
            Dungeons.ClearedTrialChamberTID = 0;
            User.Recalc(eRecalc.TrialChamber);
            Notify("시련의 방 진행도 0으로 변경");
        };
    }

    /// <summary>
    /// Pairs a change to all dungeons' keys with the redraw of every dungeon row, since no single
    /// row is concerned.
    /// </summary>
    private void WireKeys(Button button, Action edit, string message) => Wire(button, edit, () =>
    {
        RefreshFreeTexts();
        Notify(message);
    });

    private void WireIdleTime()
    {
        ShowIdleRewardTime();
        TimeInputField.OnNumber(SetIdleRewardTime, MostIdleMinutes);
        Time1Button.Clicked += () => SetIdleRewardTime(Hour);
        Time6Button.Clicked += () => SetIdleRewardTime(6 * Hour);
        Time12Button.Clicked += () => SetIdleRewardTime(12 * Hour);
        Time24Button.Clicked += () => SetIdleRewardTime(24 * Hour);
        // The limit is read at the click, not at Start, so it is the one in force at that moment.
        TimeMaxButton.Clicked += () => SetIdleRewardTime(UserContainer.Basic.NonPlayedMaxTime);
        ClearTimeButton.Clicked += () => SetIdleRewardTime(0);
    }

    private void ShowIdleRewardTime()
    {
        TimeInputField.ShowNumber(User.DevIdleRewardTime);
        // The constant format puts days before a dot: 90 minutes show as 01:30:00 and 1440 as
        // 1.00:00:00.
        TimeText.Content = $"{TimeSpan.FromMinutes(User.DevIdleRewardTime):c}";
    }

    /// <summary>Outlasts the panel.</summary>
    private sealed class Memory
    {
        public eTab Tab { get; set; }
    }
}

namespace Quorvan;

// The outcome of a dungeon: keys, rewards, the result, and the way back to the screen it was entered from.
public sealed partial class GameProcess
{
    private bool IsRunaway, IsVictory, hasEscaped;

    /// <summary>The player's record of the dungeon being fought; only the four that take keys have one.</summary>
    public UserDungeonPart? Dungeon => DungeonInfo.DisplayData is { } display ? UserContainer.Dungeon.Dungeons[display.Type] : null;

    private bool CanLeaveDungeon => !IsMainStage && !hasEscaped && !IsWaveChanging;

    /// <summary>The display's button. It does nothing once the battle is decided, or between two groups.</summary>
    public void Runaway()
    {
        Judge();
        if (!IsSettled && LivedMonsters.Count > 0)
            EscapeDungeon(isRunaway: true);
    }

    /// <summary>Leaves the dungeon, once: a result popup that is closed later finds nothing to leave.</summary>
    public void EscapeDungeon(bool isRunaway)
    {
        if (!CanLeaveDungeon)
            return;

        bool isDiceOwed = !IsSettled && BattleContent == eBattleContent.DiceRage && RewardInfo.Rewards.Count > 0;
        Settle();
        hasEscaped = true;
        IsRunaway = isRunaway;
        Display.SetEnableRunaway(false);

        if (isDiceOwed)
            ShowResult(isVictory: false, isLuckyDrop: PayDungeon(withRefresh: true));

        if (isRunaway)
            ReportTrialDefeat();

        if (BattleContent == eBattleContent.FarawayExpedition)
            BulletinBoardManager.I.DefeatExpedition();
        else
            StartMainStage();

        UserContainer.I.Save(isCloud: true);
    }

    /// <summary>Enters a won dungeon again, one difficulty higher while a higher one is open.</summary>
    public void AutoTry()
    {
        if (!CanLeaveDungeon || Dungeon is not { } dungeon)
            return;

        if (dungeon.UsableKeyCount <= 0)
        {
            Toast.I.ShowKey("toast_0002", GlobalGraphics.I.ToastNotEnoughDungeonKeyDuration);
            EscapeDungeon(isRunaway: false);
        }
        else if (dungeon.IsFinalDifficulty)
        {
            StartMainStage();
        }
        else
        {
            dungeon.LastDifficulty = Math.Min(dungeon.LastDifficulty + 1, dungeon.Difficulty);
            StartDungeon(DungeonInfo.Of(dungeon.DisplayData, dungeon.LastDifficulty));
        }
    }

    private void PrepareDungeon()
    {
        RewardInfo = new RewardInfo();
        IsVictory = false;
        StageInfo.Set(DungeonInfo);
        Dungeon?.LastDifficulty = DungeonInfo.Difficulty;

        if (BattleContent == eBattleContent.GoldCave)
            PrepareGoldCave();
    }

    private void SetVictoryDungeon()
    {
        IsVictory = true;
        if (BattleContent != eBattleContent.GoldCave)
            RewardInfo.Set(DungeonInfo.Data, DungeonInfo.Difficulty, keyCount: 1);

        Conduct(CoShowVictory(isLuckyDrop: UserContainer.I.SaveAfter(RecordAndPay)));

        bool RecordAndPay()
        {
            if (BattleContent == eBattleContent.TrialChamber)
                RecordTrialChamber();
            if (BattleContent == eBattleContent.FarawayExpedition)
                BulletinBoardManager.I.VictoryExpedition();

            Dungeon?.OpenNextDifficulty(DungeonInfo.Difficulty);
            return PayDungeon(withRefresh: false);
        }

        IEnumerator<Wait> CoShowVictory(bool isLuckyDrop)
        {
            yield return Wait.For(CoLetMonstersFall());
            yield return Wait.For(CoLetShotsLand());
            yield return Wait.For(Display.CoVictoryDirection());

            if (BattleContent == eBattleContent.TrialChamber)
                EscapeDungeon(isRunaway: false);
            else
                ShowResult(isVictory: true, isLuckyDrop);
        }
    }

    /// <summary>What was earned in the gold cave is paid for a key, and so is every dice rage. Other defeats cost nothing.</summary>
    private void SetDefeatDungeon(bool isTimeOver)
    {
        bool isPaid = BattleContent == eBattleContent.DiceRage || RewardInfo.Gold > 0;
        ReportTrialDefeat();
        Conduct(CoShowDefeat(isLuckyDrop: isPaid && PayDungeon(withRefresh: true)));

        IEnumerator<Wait> CoShowDefeat(bool isLuckyDrop)
        {
            yield return Wait.For(CoLetHeroFall());
            if (isPaid || BattleContent != eBattleContent.GoldCave)
                yield return Wait.For(Display.CoDefeatDirection(isTimeOver));

            if (isPaid)
            {
                ShowResult(isVictory: false, isLuckyDrop);
                yield break;
            }

            ShowDefeatTip();
            EscapeDungeon(isRunaway: false);
        }
    }

    /// <summary>Takes the key, gives the reward and rolls the luck of the next run, all in one save.</summary>
    /// <returns>Whether this run carried a lucky drop.</returns>
    private bool PayDungeon(bool withRefresh)
    {
        bool isLuckyDrop = Dungeon is { IsLuckyDrop: true };
        Dungeon?.UseKey(1);
        if (isLuckyDrop)
            ProcessLuckyDrop(DungeonInfo.DisplayData!.LuckyDropMult);

        RewardInfo.Give(withRefresh);
        Dungeon?.OnLeaveLuckyEvent();
        UserContainer.I.Save(isCloud: false);
        return isLuckyDrop;
    }

    private void ProcessLuckyDrop(int factor)
    {
        bool isGold = BattleContent == eBattleContent.GoldCave;
        string before = Amounts();
        if (isGold)
            RewardInfo.Gold *= factor;
        else
            RewardInfo.MutiplyRewards(factor);

        CDebug.Log("럭키드랍", $"{(isGold ? "골드 배율- " : "배율")} 적용 전: {before} x{factor}배\n적용 후: {Amounts()}");

        string Amounts() => isGold ? RewardInfo.Gold.ToString() : string.Join('/', RewardInfo.Rewards.Values);
    }

    /// <summary>The popup arrives later, perhaps when the next battle stands, so it is given all that it needs now.</summary>
    private void ShowResult(bool isVictory, bool isLuckyDrop)
    {
        var reward = RewardInfo;
        var content = BattleContent;
        UI.ShowPopup<UIDungeonReward>(result => result.Show(reward, isVictory, content, isLuckyDrop));
    }

    private void RecordTrialChamber()
    {
        var record = UserContainer.Dungeon;
        if (record.ClearedTrialChamberTID >= Math.Min(DataTable.I.GetLastTrialChamber(), DungeonInfo.Difficulty))
            return;

        record.ClearedTrialChamberTID = DungeonInfo.Difficulty;
        UserContainer.I.Recalc(eRecalc.TrialChamber | eRecalc.NoToast);
        ReportTrial($"{BattleContent}");
    }

    private void ReportTrialDefeat()
    {
        if (BattleContent == eBattleContent.TrialChamber)
            ReportTrial($"{BattleContent}Defeat");
    }

    private void ReportTrial(string category) =>
        AnalyticsManager.I.LogEvent("PlayContent", "Category", category, "Step", DungeonInfo.Difficulty);

    /// <summary>Behind the fade after a dungeon was left: shows the player the door he came through.</summary>
    private void ReturnToEntrance()
    {
        bool isChamber = BattleContent == eBattleContent.TrialChamber;
        if (isChamber || Dungeon is not null)
        {
            UI.GameTab?.SelectTab(UIGameTab.eTab.Dungeon);
            if (isChamber && (IsVictory || IsRunaway))
                UITrialChamber.Open();
            else if (!IsRunaway && Dungeon is { UsableKeyCount: > 0 } dungeon)
                Run(CoReopenEntry(dungeon.DisplayData));
        }

        hasEscaped = false;
    }

    /// <summary>It would cover the tips after a defeat, so it waits for them, and stays away if one of them has led elsewhere.</summary>
    private static IEnumerator<Wait> CoReopenEntry(DungeonDisplayData dungeon)
    {
        if (UI.Exists<UIDefeatTip>(incluedReserved: true))
        {
            yield return Wait.Until(() => !UI.Exists<UIDefeatTip>(incluedReserved: true));
            if (UI.GameTab?.CurrentTab != UIGameTab.eTab.Dungeon || UI.HasPopups)
                yield break;
        }

        UI.ShowPopup<UIDungeonEnter>(entry => entry.Show(dungeon));
    }
}

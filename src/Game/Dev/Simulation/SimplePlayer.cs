namespace Quorvan;

/// <summary>
/// Plays the real game without a thought: buys the cheapest upgrade, draws when he can, equips the best, and tries a lost boss
/// again once he has grown. He follows the lessons, but takes no bonus box, leaves the drone alone and enters no dungeon.
/// </summary>
public sealed class SimplePlayer(HeadlessHost host)
{
    private const string TermsButton = "AgreeButton";
    private const float GrowthBeforeRetry = 1.1f;
    private const double PatienceSeconds = 600;

    /// <summary>Half of his draws are gear.</summary>
    private static readonly eCategory[] DrawOrder = [eCategory.Gear, eCategory.Skill, eCategory.Gear, eCategory.Buddy];

    private readonly LessonFollower follower = new(host);
    private (BigValue Power, double Time)? defeat;
    private int draws;

    private static UserContainer User => UserContainer.I;

    private eCategory NextDraw =>
        ContentObserver.I.IsLock(eContentUnlock.BuddyGacha) ? eCategory.Gear : DrawOrder[draws % DrawOrder.Length];

    /// <summary>One look at the screen, and all that he does upon it.</summary>
    public void Act()
    {
        if (GameProcess.Existing is { IsGameLoaded: true } battle)
            Play(battle);
        else if (host.IsShown(TermsButton))
            host.Tap(TermsButton);
    }

    public void Draw(eGachaQuantity quantity, bool isFree = false)
    {
        var category = NextDraw;
        draws++;
        User.Gacha(category, quantity, isFree);
        SpendCopies(category);
    }

    public static void SpendCopies(eCategory category)
    {
        IEnumerable<UserItemPart> items = category switch
        {
            eCategory.Gear => UserContainer.Gear.Parts,
            eCategory.Skill => UserContainer.Skill.Parts,
            _ => UserContainer.Buddy.Parts,
        };
        foreach (var item in items.Where(item => item.AbleLevelUp))
            item.LevelUp();

        User.RecalcItems(category);
    }

    private void Play(GameProcess battle)
    {
        if (ContentObserver.I.IsTutorialRunning)
        {
            follower.Finish();
            UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        }

        if (UI.GetCount() > 0)
            UI.I.PopupRoot.GetBelow<UIBase>()?.Hide();

        BuyUpgrades();
        while (!ContentObserver.I.IsLock(eContentUnlock.Gear) && CanPayLargeDraw(NextDraw))
            Draw(eGachaQuantity.Large);

        battle.EquipGearAuto();
        battle.EquipSkillAuto();
        battle.EquipBuddyAuto();
        ConsiderBoss(battle);
    }

    private static bool CanPayLargeDraw(eCategory category) =>
        User.GetCurrency(category) > 0 || User.Check(eCurrency.Dia, DataTable.Info.GachaLargeCost);

    private static void BuyUpgrades()
    {
        var lines = User.BasicUpgrade;
        while (lines.Statuses.Select(lines.GetInfo).Where(line => line.IsUnlock && !line.IsMaxLevel)
            .MinBy(line => line.Cost) is { } cheapest
            && cheapest.Cost <= UserContainer.Basic.Gold)
        {
            User.AddGold(-cheapest.Cost);
            lines.AddLevel(cheapest.Kind, 1);
        }
    }

    private void ConsiderBoss(GameProcess battle)
    {
        if (!battle.IsInfinityWave)
        {
            defeat = null;
            return;
        }

        var (power, time) = defeat ??= (User.CombatPower, Clock.RealTime);
        if (!battle.IsSettled && (User.CombatPower >= power * GrowthBeforeRetry || Clock.RealTime >= time + PatienceSeconds))
            battle.StartBossWave();
    }
}

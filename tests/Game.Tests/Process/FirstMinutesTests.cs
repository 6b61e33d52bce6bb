namespace Quorvan.Tests;

public sealed class FirstMinutesTests : IDisposable
{
    private readonly GameRun game = new();

    public FirstMinutesTests() => game.EnterGame();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_first_lessons_bring_gear_skills_and_a_buddy_and_put_them_to_use()
    {
        ClearStagesUpTo(2);
        Assert.DoesNotContain(GameDef.GearSlots, type => UserContainer.Gear.Slots[type] == 0);

        // A player who has found the switch by himself must not be made to turn it off.
        game.Tap("AutoButton");
        ClearStagesUpTo(12);
        Assert.True(UserContainer.Skill.IsAutoSkill);
        Assert.Equal(2, UserContainer.Skill.Slots.Count(tid => tid > 0));
        Assert.Contains(101, UserContainer.Buddy.Slots);
    }

    [Fact]
    public void Gear_found_while_away_can_be_put_on()
    {
        game.Restart(TimeSpan.FromHours(8));
        game.EnterGame();

        game.Tap("IdleRewardButton");
        game.Tap("UIIdleReward/ReceiveButton");
        EquipOn("Gear");

        Assert.Contains(GameDef.GearSlots, type => UserContainer.Gear.Slots[type] > 0);
    }

    [Fact]
    public void The_status_shows_what_the_hero_fights_with_and_the_back_key_closes_it_before_it_asks_to_quit()
    {
        game.Tap("StatusDetailToggle");
        Assert.StartsWith($"{GameProcess.I.MainHero!.MaxHealth.ToText()} ", game.Host.Read("UIStatusDetail/Health/txtStatVal"));
        Assert.Equal("+0%", game.Host.Read("UIStatusDetail/DoubleShotDamageRate/txtStatVal"));

        game.Host.PressBack();
        game.Host.Run(0.5f);

        Assert.False(game.Host.IsShown("UIStatusDetail") || game.Host.IsShown("UIPopup"));
    }

    private void EquipOn(string page)
    {
        CharacterSamples.Open(Enum.Parse<UICharacter.eTab>(page));
        game.Host.Step();
        UI.I.UICharacter!.Node.Find($"Root/UI{page}/AutoEquipButton")!.Get<Button>()!.Click();
        UI.GameTab!.SelectTab(UIGameTab.eTab.None);
    }

    private void ClearStagesUpTo(int last)
    {
        while (UserContainer.Basic.HighestStage < last)
        {
            UserContainer.I.AddStage(1);
            ContentObserver.I.Observe(eContentUnlockCondition.StageClear);
            new LessonFollower(game.Host).Finish();
            game.Host.Run(0.5f);
        }
    }
}

namespace Quorvan.Tests;

public sealed class FirstMinutesTests : IDisposable
{
    private readonly GameRun game = new();

    public FirstMinutesTests() => game.EnterGame();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_gift_is_announced_and_put_to_use_without_a_screen_to_equip_it_on()
    {
        ClearStagesUpTo(2);
        Assert.Contains(Localizing.Get("gift_gear"), Scenes.Only<UIToast>()!.Node.GetBelow<Text>()!.Content);
        Assert.DoesNotContain(GameDef.GearSlots, type => UserContainer.Gear.Slots[type] == 0);

        ClearStagesUpTo(12);
        Assert.Equal(2, UserContainer.Skill.Slots.Count(tid => tid > 0));
        Assert.Contains(101, UserContainer.Buddy.Slots);
    }

    [Fact]
    public void Gear_found_while_away_is_put_on()
    {
        game.Restart(TimeSpan.FromHours(8));
        game.EnterGame();

        game.Tap("IdleRewardButton");
        game.Tap("UIIdleReward/ReceiveButton");

        Assert.Contains(GameDef.GearSlots, type => UserContainer.Gear.Slots[type] > 0);
    }

    [Fact]
    public void The_back_key_closes_the_status_before_it_asks_to_quit()
    {
        game.Tap("StatusDetailToggle");
        Assert.True(game.Host.IsShown("UIStatusDetail"));

        game.Host.PressBack();
        game.Host.Run(0.5f);

        Assert.False(game.Host.IsShown("UIStatusDetail") || game.Host.IsShown("UIPopup"));
    }

    private void ClearStagesUpTo(int last)
    {
        while (UserContainer.Basic.HighestStage < last)
        {
            UserContainer.I.AddStage(1);
            ContentObserver.I.Observe(eContentUnlockCondition.StageClear);
            game.Host.Run(0.5f);
        }
    }
}

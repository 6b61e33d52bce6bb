namespace Quorvan.Tests;

public sealed class SaveTests
{
    [Fact]
    public void A_new_player_has_a_hero_and_keeps_his_gold_over_a_restart()
    {
        using var player = new TestPlayer();
        player.StartClock();
        Assert.False(UserContainer.I.ExistSavedData);
        Assert.True(UserContainer.I.CombatPower > UserContainer.I.Attack && UserContainer.I.Attack > 0);

        UserContainer.I.AddGold(BigInteger.Pow(10, 30));
        player.Restart();

        Assert.Equal(BigInteger.Pow(10, 30), UserContainer.Basic.Gold.Value);
    }
}

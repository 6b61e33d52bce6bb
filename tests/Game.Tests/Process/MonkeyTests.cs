namespace Quorvan.Tests;

public class MonkeyTests
{
    [Theory]
    [InlineData(1, 60)]
    [InlineData(2, 400)]
    public void No_order_of_requests_deaths_pauses_and_changes_breaks_the_battle(int seed, int level)
    {
        using var game = new GameScene(stage: 30, level: level);
        new Monkey(game, seed).Play(deeds: 200);
    }
}

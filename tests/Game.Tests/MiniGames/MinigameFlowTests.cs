/*
 * Follows the slime minigame through its Lobby, Game and GameOver states. MinigameScene sets up
 * the game, Launch puts slimes straight where they will be lost or caught, and taps, the back key
 * and passing time do the rest. The state changes at once but the popup under Game.PopupRoot comes
 * later, so the tests check the two separately. Other tests enter from the lobby's jars and look
 * at locks, rewards and scrolling.
 */
using Quorvan.Glorbrin;
using static Quorvan.Tests.MinigameScene;

namespace Quorvan.Tests;

/// <summary>The way between lobby, stage and result, and who wins.</summary>
public sealed class MinigameFlowTests
{
    /// <summary>
    /// A slime at the first point is lost in the next step; one at the second drops into BlueHouse.
    /// </summary>
    private static readonly Vector2 BelowTheScreen = new(0, -9.7f), AboveTheHouse = new(4, 7.2f);

    /// <summary>
    /// With 0 both slimes are lost in the same step. With 1 the first goes a frame earlier, and the
    /// game must go on while the other lives.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_stage_is_lost_with_the_last_slime_also_when_the_last_two_go_in_one_frame(int framesBetween)
    {
        using var scene = new MinigameScene();
        scene.Start(BlueHouse);
        Launch(SlimeType.Blue, BelowTheScreen);
        var last = Launch(SlimeType.Blue, default);
        scene.Host.Step(framesBetween);
        Assert.Equal(GameState.Game, Game.GameState);

        last.Rigid.Position = BelowTheScreen;
        scene.Host.Step();
        Assert.Equal(GameState.GameOver, Game.GameState);
        // The popup waits between 0.25 s and 0.35 s after the defeat.
        scene.Host.Run(0.25f);
        Assert.Empty(Game.PopupRoot.Children);
        scene.Host.Run(0.1f);
        Assert.Equal(nameof(UIPopupExit), Assert.Single(Game.PopupRoot.Children).Name);

        // This tap must leave the popup open, as the next one needs its Retry button.
        scene.Host.Tap(new Vector2(0, -8));
        scene.Host.Tap("UIPopupExit/Retry");
        Assert.Equal(GameState.Game, Game.GameState);
        Assert.Empty(Game.PopupRoot.Children);
    }

    [Fact]
    public void A_retry_before_the_defeat_popup_has_come_keeps_it_away()
    {
        using var scene = new MinigameScene();
        scene.Start(BlueHouse);
        Launch(SlimeType.Blue, BelowTheScreen);
        scene.Host.Run(0.1f);
        Assert.Equal(GameState.GameOver, Game.GameState);

        scene.Host.Tap("Retry");
        // Runs well past the time when the popup of the abandoned round would have come.
        scene.Host.Run(1);
        Assert.Equal(GameState.Game, Game.GameState);
        Assert.Empty(Game.PopupRoot.Children);
    }

    [Fact]
    public void The_last_slime_in_the_last_house_wins_and_the_back_key_leads_to_the_lobby()
    {
        using var scene = new MinigameScene();
        scene.Start(BlueHouse);
        Launch(SlimeType.Blue, AboveTheHouse);
        scene.Host.RunUntil(() => Game.PopupRoot.Children.Count > 0, limitSeconds: 1);
        Assert.True(scene.Host.IsShown(nameof(UIPopupResult)) && scene.Host.IsShown("FullIcon"));

        scene.Host.PressBack();
        Assert.Equal(GameState.Lobby, Game.GameState);
        Assert.Empty(Game.PopupRoot.Children);
    }

    [Fact]
    public void A_slime_that_reaches_two_houses_in_one_step_counts_once()
    {
        using var scene = new MinigameScene();
        // Both houses stand in the same place, so the slime touches them in one step, yet one
        // alone may be filled.
        scene.Start($"{BlueHouse}, {BlueHouse}");
        Launch(SlimeType.Blue, new Vector2(4, 6.9f));
        scene.Host.Run(1);

        Assert.Single(Game.SlimeHouses, house => house.IsFull);
    }

    [Fact]
    public void A_new_player_starts_in_the_first_stage_and_leaves_it_only_by_its_end()
    {
        using var scene = new MinigameScene(highestStage: 0);
        var cannon = Game.SlimeCannons[0];
        scene.Host.PressBack();
        Game.OnClickExit();
        Game.OnClickRetry();
        // A restart would build a new cannon, so finding the same object shows that the back key,
        // exit and retry all did nothing.
        Assert.Same(cannon, Assert.Single(Game.SlimeCannons));
        Assert.False(Front.I.Quitable);

        // Fires all slimes with no rope to guide them, which loses the stage; from then on the
        // exit works.
        while (cannon.RemainCount > 0)
            scene.Host.Tap(cannon.Node);
        scene.Host.RunUntil(() => scene.Host.IsShown(nameof(UIPopupExit)));
        scene.Host.Tap("UIPopupExit/Exit");
        Assert.True(Front.I.Quitable);
        // Back in the lobby the finger hovers 2.5 units above the jar that can be opened.
        Assert.Equal(scene.Host.Find("Open").Parent!.Position + new Vector2(0, 2.5f), scene.Host.Find("UIFinger").Position);
    }

    [Fact]
    public void A_first_clear_climbs_to_the_next_stage()
    {
        using var scene = new MinigameScene(highestStage: 2);
        // Remembered to show that the list scrolls: the jar of stage 4 must end up at the height
        // where that of stage 3 stood.
        float foot = scene.Host.Find("Open").Position.Y;
        scene.Host.Tap("Open");
        MinigameSolution.Play(scene.Host);
        scene.Host.RunUntil(() => scene.Host.IsShown(nameof(UIPopupResult)));
        scene.Host.PressBack();
        scene.Host.Run(1);

        Assert.Equal("4", scene.Host.Find("Open").GetBelow<Text>()!.Content);
        Assert.Equal(foot, scene.Host.Find("Open").Position.Y, 0.1f);
    }

    [Fact]
    public void A_first_clear_pays_once_and_the_counter_follows_when_the_diamonds_have_flown_in()
    {
        List<int> paid = [];
        using var scene = new MinigameScene(highestStage: 2, () =>
        {
            GlorbrinHandler.I.Dia = 100;
            GlorbrinHandler.I.OnEarnDia = paid.Add;
        });
        var host = scene.Host;
        int reward = DataTable.I.GetGlorbrinStageData(3)!.FirstReward;
        host.Tap("Open");
        MinigameSolution.Play(host);
        // The balance and the highest stage change at the win itself; the shown counter still has
        // to catch up.
        Assert.Equal((3, 100 + reward), (Game.HighestStage, GlorbrinHandler.I.Dia));

        host.Run(1);
        host.Tap("UIPopupResult/Exit");
        host.RunUntil(() => host.IsShown(nameof(UICurrencyAttract)), limitSeconds: 1);
        host.RunUntil(() => host.Read("DiaText") != "100", limitSeconds: 5);
        Assert.False(host.IsShown(nameof(UICurrencyAttract)));
        // The counter climbs in steps, and 133 is the first value after 100. It depends on the
        // shipped reward of stage 3.
        Assert.Equal("133", host.Read("DiaText"));
        host.Run(0.5f);
        Assert.Equal($"{100 + reward}", host.Read("DiaText"));

        Game.StartStage(3);
        MinigameSolution.Play(host);
        // GameOver also follows a win. The second clear of stage 3 must add nothing to the
        // payments.
        Assert.Equal(GameState.GameOver, Game.GameState);
        Assert.Equal([reward], paid);
    }

    /// <summary>
    /// With five stages cleared, stage 6 opens on attendance day 2, so day 1 leaves one day to
    /// wait. Stage 7 stays shut however many days have passed, because stage 6 comes first, and a
    /// cleared stage needs no days at all.
    /// </summary>
    [Theory]
    [InlineData(5, 2, "Stage6", "Open", null)]
    [InlineData(5, 1, "Stage6", "Close", "Opens in 1d")]
    [InlineData(5, 9, "Stage7", "Close", "Clear the previous one first")]
    [InlineData(5, 0, "Stage4", "Clear", null)]
    [InlineData(19, 99, "Stage10", "Preparing", "Not open yet")]
    public void A_jar_starts_its_stage_or_tells_why_not(int highest, int days, string cell, string look, string? toast)
    {
        using var scene = new MinigameScene(highest, () => UserContainer.UserAccount.AttendanceCount = days);
        var jars = scene.Host.Find("Stage/Content").Children[highest < 10 ? 1 : 0].Find(cell)!.GetAllBelow<Button>();
        // A cell holds a button for each look, and the name of the one that is active tells the
        // state.
        var jar = Assert.Single(jars, jar => jar.IsActive);
        Assert.Equal(look, jar.Name);

        scene.Host.Tap(jar.Node);
        Assert.Equal(toast, scene.Host.IsShown("UIToast") ? scene.Host.Read("UIToast") : null);
        // The last character of the cell name is the stage number for the rows that start a stage,
        // 6 and 4. A two-digit stage would need more.
        Assert.Equal(toast is null ? $"Stage {cell[^1]}" : null, scene.Host.IsShown("MainRoot") ? scene.Host.Read("Title") : null);
        scene.Host.Run(1.6f);
        Assert.False(scene.Host.IsShown("UIToast"));
    }

    [Fact]
    public void The_developers_panel_lifts_the_wait_for_attendance_days()
    {
        using var scene = new MinigameScene(highestStage: 12, () => Global.IsAllowDevMode = true);
        int days = UserContainer.UserAccount.AttendanceCount;
        Assert.False(scene.Host.IsShown("Open"));

        scene.Host.Tap("DevButton");
        scene.Host.Tap("UnlockStage");
        Assert.Equal("13", scene.Host.Read("Open"));
        // The panel lifts the condition; it must not do so by raising the player's saved day
        // count.
        Assert.Equal(days, UserContainer.UserAccount.AttendanceCount);
    }
}

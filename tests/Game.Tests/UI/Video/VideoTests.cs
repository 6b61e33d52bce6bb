namespace Quorvan.Tests;

public sealed class VideoTests : IDisposable
{
    private readonly GameScene scene = new();
    private int paid;

    public VideoTests() => Global.IsAllowDevMode = false;

    private HeadlessHost Host => scene.Host;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_films_take_turns_and_each_pays_once_when_closed_after_its_end_also_in_a_paused_game()
    {
        GameScene.Battle.SetTimeMute(true);
        foreach (var (turn, film) in HouseFilms.Films.Index())
        {
            AdsPlayer.Offer("Lab", () => paid++);
            Host.Run(6.5f);
            Assert.True(Host.IsShown(film) && Host.IsShown("Earned"));
            Assert.Equal(turn, paid);

            Host.Tap("UIVideo/CloseButton");
            Host.Run(0.2f);
            Assert.Equal((turn + 1, 0), (paid, Front.I.TouchLockCount));
        }
    }

    [Fact]
    public void The_back_key_ends_a_film_early_for_nothing_and_leaves_the_popup_below_open()
    {
        UI.ShowPopup<UISettings>();
        Host.Run(0.5f);
        AdsPlayer.Offer("Lab", () => paid++);
        Host.Run(5.7f);
        Assert.Equal("1", Host.Read("SecondsText"));

        Host.PressBack();
        Host.Run(1);
        Assert.Equal((0, 0, false, true), (paid, Front.I.TouchLockCount, Host.IsShown("UIVideo"), Host.IsShown("UISettings")));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(6.5f)]
    public void Music_is_low_while_a_film_runs_and_back_at_its_end_or_when_it_is_cut_short(float seconds)
    {
        var mixer = Stage.Provide(new Mixer());
        Host.RunUntil(() => SoundManager.I.BGM.Volume == 1);
        SoundManager.I.BGM.Play();
        double usual = MeasureMusic();

        AdsPlayer.Offer("Lab", () => paid++);
        Host.Run(1);
        Assert.InRange(MeasureMusic() / usual, 0.005, 0.1);

        Host.Run(seconds - 1);
        if (paid == 0 && !Host.IsShown("Earned"))
            Host.Tap("UIVideo/CloseButton");
        Assert.InRange(MeasureMusic() / usual, 0.3, 3);

        // The effects that have begun meanwhile ring out first.
        double MeasureMusic()
        {
            var frames = new Vector2[6 * Sound.SampleRate];
            mixer.Render(frames);
            return frames[(3 * Sound.SampleRate)..].Sum(frame => frame.LengthSquared());
        }
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Out_of_reach_the_player_is_told_but_the_editor_is_paid_without_a_film(bool isEditor, int rewards)
    {
        Global.IsEditor = isEditor;
        Host.Device.IsNetworkReachable = false;
        AdsPlayer.Offer("Lab", () => paid++);
        Host.Run(0.5f);

        Assert.Equal((rewards, !isEditor, false), (paid, Host.IsShown("UIPopup/Icon"), Host.IsShown("UIVideo")));
    }
}

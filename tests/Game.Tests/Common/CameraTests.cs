/*
 * Checks what the camera lets the player see: the shaken field, the sleep screen and the panel
 * that keeps clear of notches. Each test builds a small scene on a headless host, changes a
 * setting or the screen, and steps a frame where the change needs one before it reads the result.
 */
namespace Quorvan.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessHost host = new();

    /// <summary>
    /// The host is made by the field's initializer, which runs before this, so it exists when the
    /// game is prepared.
    /// </summary>
    public CameraTests() => Launch.Prepare();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(true, 0.3f, true)]
    [InlineData(false, 0.3f, false)]
    [InlineData(true, 0f, false)]
    public void The_field_shakes_only_if_the_player_allows_it(bool isAllowed, float seconds, bool shakes)
    {
        UserContainer.Setting.IsCameraShake = isAllowed;
        GameCamera.I.Shake(1, seconds);
        host.Step();

        Assert.Equal(shakes, Camera.Game.ShakenView != Camera.View);
    }

    [Fact]
    public void Asleep_only_the_sleep_screen_is_drawn_until_the_scene_ends()
    {
        var scene = host.Show("""
            Scene | GameCamera
              Hero | SpriteView Sprite=circle
              Main fill | Canvas | Text Content=Awake
              Sleep fill layer=SleepUI | Canvas | Text Content=Asleep
            """);

        GameCamera.I.SleepMode(true);
        var drawn = host.Draw();
        Assert.Empty(drawn.Quads);
        Assert.Equal("Asleep", Assert.Single(drawn.Texts).Text);

        // Sleep mode is left on deliberately. The next scene must be drawn without anyone
        // switching it off.
        scene.DestroyNow();
        host.Show("Next fill | Canvas | Text Content=Awake");
        Assert.True(host.Draw().Shows("Awake"));
    }

    [Fact]
    public void A_safe_panel_follows_the_screen_and_ignores_a_notch_that_lies_in_a_bar()
    {
        var panel = host.Show("Main fill | Canvas\n  Panel fill | SafeArea").Find("Panel")!;

        Screen.Size = new Vector2(540, 1200);
        host.Device.Notches = new Edges(0, 60, 0, 0);
        host.Step();
        // The canvas is 1080 units wide on 540 pixels, so a pixel counts two units: 1200 becomes
        // 2400, and the notch of 60 takes 120.
        Assert.Equal(2400 - 120, panel.Size.Y, 0.1f);

        Screen.Size = new Vector2(1200, 540);
        host.Device.Notches = new Edges(60, 0, 0, 0);
        host.Step();
        // On the wide screen the picture leaves bars at its sides. The notch lies within one of
        // them, so the panel keeps its full 1080.
        Assert.Equal(1080, panel.Size.X, 0.1f);
    }
}

/*
 * Plays the program on a virtual display and judges it by pictures and by the save file. Where to
 * click comes from a second, windowless game in the test's own process: tapping a button there
 * returns its place and also moves that game on, so that the next page can be measured. The plan
 * and the real game must therefore take the same steps in the same order. A test may start the
 * program twice on the same folder to see what survives.
 */
namespace Quorvan.Tests;

/// <summary>The real program, played with the mouse. Each step waits for what the screen shows or the save holds.</summary>
public sealed class PlayTests : IDisposable
{
    private const string AttackRow = "UIGridCellGameBasicUpgrade_Attack", HealthRow = "UIGridCellGameBasicUpgrade_Health";

    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();

    private string SaveFile => Path.Combine(folder.Path, "preferences");
    /// <summary>
    /// Empty until the first save exists, so that a wait can begin before the game has written
    /// anything.
    /// </summary>
    private Dictionary<string, string> Stored => File.Exists(SaveFile) ? StateFile.Read(SaveFile)! : [];
    /// <summary>
    /// Reads the file anew at each use, so two uses may differ while the game runs. Tests that
    /// compare keep one result in a variable.
    /// </summary>
    private UserBasicData Saved => RecordText.Read<UserBasicData>(Stored.GetValueOrDefault("user_data_basic"));

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    [LinuxFact]
    public void A_new_player_beats_a_boss_and_changes_the_language_and_half_an_hour_later_finds_it_all_and_an_idle_reward()
    {
        Rect attackName;
        Snapshot inEnglish;
        using (var plan = new Rehearsal())
        using (var game = display.Start("--data", folder.Path, "--seed", "1", "--language", "en"))
        {
            ClickWhenGolden(plan.Tap("AgreeButton"));
            ClickWhenGolden(plan.Tap("StartButton"));
            ClickWhenGolden(plan.Find($"{HealthRow}/LevelUpLongPressButton"));
            // The hold ends when the file shows a stage, not when the boss falls, so the button
            // may stay down a little longer, until the next save.
            display.HoldWhile(plan.Find($"{AttackRow}/LevelUpLongPressButton").Center, () => Saved.HighestStage == 0);
            // Checked before the lesson, whose clicks raise health further.
            Assert.Equal(2, Saved.BasicUpgradeLevels[eStatus.Health]);
            FollowFirstLesson(plan);

            attackName = plan.Find($"{AttackRow}/NameText");
            // Kept for the second run, where the same places are compared with the game in Korean.
            inEnglish = display.Look();
            ChangeLanguage(plan);
            Close(game);
        }

        // The program has ended, so this is its last save and the base for what the second run may
        // change.
        var left = Saved;
        Assert.True(left.BasicUpgradeLevels[eStatus.Health] > 2, "The lesson's gold goes into health.");
        Assert.True(left.BasicUpgradeLevels[eStatus.Attack] > 3, "One long press buys several levels.");

        // The plan gets the stored save and the same half hour as the program's clock, so both
        // show the same state.
        using (var plan = new Rehearsal(Stored, TimeSpan.FromMinutes(30)))
        using (var player = new WindowPlayer(display, "--data", folder.Path, "--seed", "1", "--clock", "+30"))
        {
            // Nobody presses Start this time. The game saves when the battle stands, and then takes the cover away.
            plan.Tap("IdleRewardButton");
            var offer = plan.Find("UIIdleReward/MuchGoldButton");
            // The time away must be in the file before the pictures below are worth looking at, as
            // the game saves before it uncovers the battle.
            display.WaitFor(_ => MinutesAway(Saved) >= 30);
            var icon = plan.Find($"{AttackRow}/TileImage");
            // The icon holds no words and looks the same in both languages, so a match within 1 %
            // means that the cover is gone. The name is then compared in that very picture.
            var inKorean = display.WaitFor(picture => picture.Within(icon).Differs(inEnglish.Within(icon)) < 0.01);
            Assert.True(inKorean.Within(attackName).Differs(inEnglish.Within(attackName)) > 0.03, "The upgrades have their Korean names.");

            player.Click("IdleRewardButton");
            // The golden button stands for the whole page: when it appears the page is open, and
            // when it goes the reward has been received.
            display.WaitFor(picture => IsGolden(picture, offer));
            player.Click("UIIdleReward/ReceiveButton");
            display.WaitFor(picture => !IsGolden(picture, offer));
            player.Close().AssertClean();
        }

        var found = Saved;
        Assert.Equal(left.BasicUpgradeLevels, found.BasicUpgradeLevels);
        Assert.True(found.HighestStage >= left.HighestStage);
        Assert.True(found.Gold > left.Gold + 500, $"Half an hour pays far more than a few kills: {left.Gold} became {found.Gold}.");
        // Receiving the reward uses up the time away, so the 30 minutes from before must be gone.
        Assert.InRange(MinutesAway(found), 0, 1);
    }

    [LinuxFact]
    public void A_minimised_game_saves_and_rests_and_when_it_is_back_counts_the_time_as_time_away_and_holds_no_button()
    {
        using var plan = new Rehearsal();
        using var player = new WindowPlayer(display, "--data", folder.Path);
        ClickWhenGolden(plan.Tap("AgreeButton"));
        ClickWhenGolden(plan.Tap("StartButton"));
        display.WaitFor(_ => Saved.AccumulatedNonPlayedTime >= 0);

        display.PressAt(Screen.DesignSize / 2);
        // The game must have noticed the press before its window goes, or there would be no held
        // button to forget.
        player.WaitUntil(static _ => Input.IsHeld);
        // Taken before the window goes, so a later LastPlayedTime can only come from a save made
        // after this moment.
        var minimised = DateTime.UtcNow;
        display.DoToWindow("windowunmap --sync %1");
        display.WaitFor(_ => Saved.LastPlayedTime > minimised);
        var resting = Saved;
        // The button goes up while the window is hidden, so the game has to find out by its return
        // that nothing is held.
        display.Release();
        // This second is the least that the time away must have grown by at the end.
        Thread.Sleep(TimeSpan.FromSeconds(1));

        display.DoToWindow("windowmap --sync %1");
        var first = display.WaitFor(picture => !picture.IsPlain);
        // One picture could be a still one; a second that differs shows that the game is moving
        // again.
        display.WaitFor(picture => picture.Differs(first) > 0.02);
        player.WaitUntil(static _ => !Input.IsHeld);
        player.Close().AssertClean();
        Assert.True(Saved.AccumulatedNonPlayedTime >= resting.AccumulatedNonPlayedTime + TimeSpan.TicksPerSecond);
    }

    [LinuxFact]
    public void A_rope_that_is_hung_on_two_pins_with_the_mouse_turns_green()
    {
        const string Sample = "Glorbrin-first";
        using var plan = new HeadlessHost();
        // The sample's opening is played to its end here, so that the ends of the rope are
        // measured where they come to rest.
        var opening = ScreenSample.Named(Sample)[0].Start();
        plan.RunUntil(() => !opening.IsRunning);
        var ends = plan.Find("Rope").GetAllBelow<Glorbrin.RopePartHandle>().ConvertAll(end => VirtualDisplay.PointOf(end.Node));
        var pins = Glorbrin.Process.I.RopeHoles.ConvertAll(pin => VirtualDisplay.PointOf(pin.Node));

        using var player = new WindowPlayer(display, "--gallery", Sample);
        // Red wool in over 3 % of the points midway between the ends shows that the rope is there
        // to be dragged.
        display.WaitFor(picture => Share(picture, ends, colour => colour is { X: > 0.8f, Y: < 0.45f, Z: < 0.45f }) > 0.03);
        player.Drag(ends[0], pins[0]);
        player.Drag(ends[1], pins[1]);
        // The same look between the pins: green must exceed red by 0.15 in over a tenth of the
        // points.
        display.WaitFor(picture => Share(picture, pins, colour => colour.Y > colour.X + 0.15f) > 0.1);
        player.Close().AssertClean();

        // Of the points in a small square where the sagging middle of a rope between these two lies.
        static double Share(Snapshot picture, List<Vector2> pair, Func<Vector3, bool> isWool) => Enumerable.Range(0, 400)
            .Average(i => isWool(picture.At((pair[0] + pair[1]) / 2 + new Vector2(i % 20 - 10, i / 20 - 5) * 2)) ? 1 : 0);
    }

    /// <summary>
    /// The record counts in ticks of 100 nanoseconds: 18,000,000,000 of them are 30 minutes.
    /// </summary>
    private static double MinutesAway(UserBasicData record) => TimeSpan.FromTicks(record.AccumulatedNonPlayedTime).TotalMinutes;

    /// <summary>Looks beside the words of a button or title plate. Gold says yes: it is there, undimmed, and can be paid for.</summary>
    internal static bool IsGolden(Snapshot picture, Rect plate) =>
        picture.At(plate.At(new Vector2(0.15f, 0.35f))) is { X: > 0.9f, Y: > 0.65f and < 0.9f, Z: < 0.5f };

    private void ClickWhenGolden(Rect button)
    {
        // The plan is ahead of the real game, so the place is known before the button is there.
        display.WaitFor(picture => IsGolden(picture, button));
        display.Click(button.Center);
    }

    /// <summary>The first boss brings the lesson on buying health, which darkens all else until it is learned.</summary>
    private void FollowFirstLesson(Rehearsal plan)
    {
        var button = plan.Find($"{HealthRow}/LevelUpLongPressButton");
        var icon = plan.Find($"{AttackRow}/TileImage");
        var undimmed = display.Look().Within(icon);
        // The lesson's TID is also its index in the saved unlock states.
        int lesson = DataTable.I.GetContentUnlockData(eContentUnlock.LongPress, 0)!.TID;

        // A change of more than half means that the lesson has come and darkened the icon.
        display.WaitFor(picture => picture.Within(icon).Differs(undimmed) > 0.5);
        display.WaitFor(_ =>
        {
            // Clicks again at each look until the save knows the lesson, since a click may come
            // too early. The extra clicks can buy extra levels, so callers may only expect a
            // minimum.
            display.Click(button.Center);
            return Saved.ContentUnlockStates[lesson];
        });
        display.WaitFor(picture => picture.Within(icon).Differs(undimmed) < 0.01);
    }

    private void ChangeLanguage(Rehearsal plan)
    {
        var icon = plan.Find($"{AttackRow}/TileImage");
        var undimmed = display.Look().Within(icon);
        display.Click(plan.Tap("SettingsButton").Center);
        display.WaitFor(picture => picture.Within(icon).Differs(undimmed) > 0.5);

        ClickAndWaitForTitle(plan.Tap("OptionButton"), plan.Find("UISettings/Title"));
        // The plan goes two pages ahead here, because the language button can be measured only
        // once its tab is open.
        var tab = plan.Tap("GameTab");
        var language = plan.Tap("LanguageButton");
        // What lies at the button's place before the tab changes; a difference there shows that
        // the other page has come.
        var accountPage = display.Look().Within(language);
        display.Click(tab.Center);
        display.WaitFor(picture => picture.Within(language).Differs(accountPage) > 0.05);
        ClickAndWaitForTitle(language, plan.Find("UISettingsLanguage/Title"));

        display.Click(plan.Tap(nameof(UIGridCellSettingsLanguage)).Center);
        ClickWhenGolden(plan.Find("UIPopup/OkButton"));
        // The choice must be on disk before the caller closes the game, as the next start reads it
        // from there.
        display.WaitFor(_ => Stored.GetValueOrDefault("language") == "ko");
    }

    private void ClickAndWaitForTitle(Rect button, Rect title)
    {
        display.Click(button.Center);
        display.WaitFor(picture => IsGolden(picture, title));
    }

    private void Close(RealProgram game)
    {
        display.CloseWindow();
        game.WaitForEnd().AssertClean();
    }
}

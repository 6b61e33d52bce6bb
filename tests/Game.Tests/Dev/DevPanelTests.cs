/*
 * Finds the developer panels by reflection, operates their controls one after another in a running
 * game, and then checks that no error was logged and that the save survives a restart.
 * `ControlsOf` chooses what to operate, `Operate` presses or types, and `Landmarks` is compared
 * before and after loading. The panels are opened through their `ScreenSample`, so a new panel
 * joins the test by itself but needs a sample of its own name.
 */
namespace Quorvan.Tests;

/// <summary>Presses every control of every developer panel.</summary>
public sealed class DevPanelTests
{
    /// <summary>
    /// No number, a lone sign, a fraction, a number beyond int, both ends of int, and zero. The
    /// plain 7 comes last, so the field is left with an ordinary value.
    /// </summary>
    private static readonly string[] Typings = ["", "-", "1.5", "99999999999", "2147483647", "-2147483648", "0", "7"];

    /// <summary>
    /// Each panel runs once in a new game and once in an advanced one; `DevTraitButtons` runs in
    /// the advanced game alone.
    /// </summary>
    public static IEnumerable<object[]> Cases => PanelNames.Concat([nameof(UIDev), "DevMailButtons"])
        .SelectMany(_ => (bool[])[false, true], (name, isAdvanced) => new object[] { name, isAdvanced })
        .Append([nameof(DevTraitButtons), true]);

    private static IEnumerable<string> PanelNames => typeof(UIDev).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(UIDevPopupBase)) && !type.IsAbstract).Select(type => type.Name);

    [Theory]
    [MemberData(nameof(Cases))]
    public void After_any_press_and_any_typing_the_game_goes_on_and_its_save_loads(string panel, bool isAdvanced)
    {
        var sample = Assert.Single(ScreenSample.Named(panel));
        using var game = isAdvanced ? GameScene.Advanced(sample.Prepare) : new GameScene(prepare: Global.ForceDev);
        var host = game.Host;
        if (!isAdvanced && !IsInTray(panel))
            OpenAllContents();

        var controls = Open();
        Assert.NotEmpty(controls);
        for (int i = 0; i < controls.Count; i++)
        {
            // A press can destroy the controls, for instance by closing the panel. The panel is
            // then opened again and the index carries on in the fresh list, which relies on the
            // same order of controls.
            if (!controls[i].IsAlive())
                controls = Open();
            Operate(controls[i]);
            host.Step(3);
        }

        host.Run(2);
        // Errors are collected over all presses and checked before the restart, so a failure here
        // points to the panel and not to loading.
        Assert.Empty(host.TakeErrors());
        var saved = Landmarks();
        game.Player.Restart();
        Assert.Equal(saved, Landmarks());
        game.Open();
        game.Host.Run(1);

        List<Control> Open()
        {
            UI.I.CloseUIs();
            var opening = UI.I.Run(sample.CoOpen());
            host.RunUntil(() => !opening.IsRunning);
            host.Step(3);
            return ControlsOf(Scenes.Root.Branch().First(node => node.Name == panel && node.IsActiveInHierarchy));
        }
    }

    [Fact]
    public void In_a_dungeon_the_stage_panel_leaves_the_stage_alone_and_the_way_back_open()
    {
        using var game = GameScene.Advanced(Global.ForceDev);
        int stage = GameScene.Progress.Stage;
        game.Enter(eBattleContent.DiaWanted);
        game.AwaitFight();
        UI.I.Run(ScreenSample.Named(nameof(UIDevStage))[0].CoOpen());
        game.Host.Step(3);

        // `CloseButton` is sorted last by `ControlsOf`, so the panel stays open while the others
        // are operated.
        foreach (var control in ControlsOf(game.Host.Find(nameof(UIDevStage))).Where(control => control.Name != "WinButton"))
            Operate(control);
        game.AwaitBattle();

        Assert.Equal((true, stage), (GameScene.Battle.IsMainStage, GameScene.Progress.Stage));
    }

    /// <summary>A record that is out of its ranges would come back as a new one.</summary>
    private static object Landmarks() => (GameScene.Progress.Gold, GameScene.Progress.Stage, UserContainer.UserExpedition.PlayerCurrentArea,
        GameScene.Record(eBattleContent.GoldCave).Difficulty, UserContainer.Gear.Parts.Sum(gear => gear.Level));

    /// <summary>
    /// Cuts off the five letters of "UIDev": `UIDevStage` is looked up as `UIDevToggle_Stage`.
    /// `UIDev` itself has no toggle and is tested first. Needs a game with the overlay, because
    /// `UIDev.I` must not be null.
    /// </summary>
    private static bool IsInTray(string panel) =>
        panel == nameof(UIDev) || UIDev.I!.Node.FindBelow($"UIDevToggle_{panel[5..]}") is not null;

    /// <summary>The screens that hold panels are locked for a new player.</summary>
    private static void OpenAllContents()
    {
        foreach (var rule in DataTable.I.GetContentUnlockDataList().Where(rule => rule.Kind != eContentUnlock.None))
            ContentObserver.I.Unlock(rule, withDirection: false);
    }

    /// <summary>Those of hidden tabs too, but no templates; of the rows of items, the first and the last. Closing comes last.</summary>
    private static List<Control> ControlsOf(Node panel) =>
    [
        .. panel.GetAllBelow<Control>().Where(control => control is Button or UILongPressButton or InputField && !IsSkipped(control.Node))
            .OrderBy(control => control.Name == "CloseButton"),
    ];

    private static bool IsSkipped(Node node)
    {
        // Rows at sibling index 0 to 2 pass, as does the last child; those between are skipped to
        // keep the run short.
        if (node.GetAbove<DevItemRow>()?.Node is { } row && row.SiblingIndex > 2 && row != row.Parent!.Children[^1])
            return true;

        // Climbs from the control to the root, since a template is often switched off further up.
        // An inactive node in any other place, such as a hidden tab, does not exclude its
        // controls.
        for (var above = node; above is not null; above = above.Parent)
        {
            if (!above.IsActive && (above.Parent!.Name is "Content" or "Equip" || above.Name.EndsWith("Template")))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Disabled buttons match no case and are passed over. A long press is let go at once, and a
    /// field receives all typings in a row without a step in between.
    /// </summary>
    private static void Operate(Control control)
    {
        switch (control)
        {
            case Button { IsEnabled: true } button:
                button.Click();
                break;
            case UILongPressButton { IsEnabled: true } held:
                held.OnPointerDown(default);
                held.OnPointerUp(default);
                break;
            case InputField field:
                Array.ForEach(Typings, text => field.Value = text);
                break;
        }
    }
}

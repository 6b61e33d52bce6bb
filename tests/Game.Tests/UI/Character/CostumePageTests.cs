/*
 * Checks the costume page: its detail panel, levels, limit breaks, the bond between costumes,
 * wearing, and the ways to gain a costume. Preparations passed to Open change the wardrobe before
 * the scene loads; from then on the tests mostly tap cells and buttons and read the screen.
 * OpenFrogAt is the usual start and leaves the panel of Frog open. Selecting is a toggle, so a
 * second Select of the same costume closes that panel. Where the moment matters, tests call
 * Host.Tap, which does not wait the half second that Tap does.
 */
using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

public sealed class CostumePageTests : CharacterTabScene
{
    private const string LevelButton = "UICostumeDetail/LevelUpLongPressButton";

    private static UserCostumeData Wardrobe => UserContainer.Costume;
    private static UserCostumePart Frog => Wardrobe.Parts[1];
    private static int Limit => DataTable.Info.CostumeLevelPerLimitBreak;

    [Fact]
    public void A_tap_opens_the_panel_with_its_cell_in_sight_and_a_second_one_closes_it()
    {
        Open(eTab.Costume);
        var list = UI.Costume!.AllScrollView.Node;
        var last = Wardrobe.Parts[^1];
        // Taken while the panel is closed; the list shrinks to make room for it and must get
        // exactly this height back.
        float height = list.Size.Y;

        Select(last);
        Assert.True(CellOf(last).WorldRect.Min.Y >= list.WorldRect.Min.Y);
        Assert.True(list.Size.Y < height);

        Select(last);
        Assert.Equal((false, height), (Host.IsShown("UICostumeDetail"), list.Size.Y));
    }

    [Fact]
    public void The_panel_ends_with_the_figure_and_the_stars_of_the_costume_that_was_chosen_last()
    {
        Open(eTab.Costume);
        foreach (var costume in (UserCostumePart[])[Wardrobe.Parts[^1], Frog])
            UI.Costume!.Select(UI.Costume.GetCurrentCostumeCell(costume.TID), ignoreReselection: true);
        Host.Run(0.5f);

        Assert.StartsWith(Frog.Data.SkeletonName, Host.Find("UICostumeDetail/Character").Get<SkeletonView>()!.Data!.Key);
        Assert.Equal(Frog.Data.StarGrade, Host.Find("UICostumeDetail/Stars").Children.Count(star => star.IsActive));
    }

    [Fact]
    public void A_hold_buys_levels_until_the_dew_is_gone_and_shows_one_banner()
    {
        OpenFrogAt(6);
        // A level costs the multiplier times the current level, so this pays for 6 to 7, 7 to 8
        // and 8 to 9, with 1 dew left over. That rest is too little for level 10.
        SetBalance(eCurrency.FairyDew, (int)Frog.Data.CostMultiplier * (6 + 7 + 8) + 1);

        // Three levels are bought in one hold, yet they share a single banner that appears once
        // the hold is over.
        Host.Hold(LevelButton, 2);
        Host.Step(2);
        Assert.Equal((9, 1, 1), (Frog.Level, BalanceOf(eCurrency.FairyDew), PowerBanners));
        Assert.Equal($"9 / {Limit}", Host.Read("UICostumeDetail/CardText"));

        Tap(LevelButton);
        Assert.Equal((9, Localizing.Get("toast_0001")), (Frog.Level, Said));
    }

    [Fact]
    public void The_tap_that_reaches_the_limit_shows_one_banner_and_the_break_is_paid_once()
    {
        OpenFrogAt(Limit - 1);
        Tap(LevelButton);
        Assert.Equal((1, false), (PowerBanners, Host.IsShown(LevelButton)));

        // The expected rest is worked out before the tap, while LimitBreakCost is still the price
        // of the first break.
        int spools = BalanceOf(eCurrency.SuperFenwix) - Frog.LimitBreakCost;
        var button = Host.Find("LimitBreakButton");
        Host.Tap(button);
        // A second tap and the back key come right after the first tap. Neither may pay again,
        // raise the break beyond 2 or undo it.
        Tap(button);
        Host.PressBack();
        Assert.Equal((spools, 2, Limit), (BalanceOf(eCurrency.SuperFenwix), Frog.LimitBreakLevel, Frog.Level));

        // The OK button appears some time after the break itself, so the test waits for it, for
        // four seconds at most.
        Host.RunUntil(() => Host.IsShown("UICostumeLimitBreak/OkButton"), limitSeconds: 4);
        // The first break moves the highest level from one Limit to two.
        Assert.Equal(($"{Limit}", $"{2 * Limit}"), (Host.Read("BeforeLevelText"), Host.Read("AfterLevelText")));
        Tap("UICostumeLimitBreak/OkButton");
        Assert.True(Front.I.Quitable && Host.IsShown(LevelButton));
        Assert.Equal("Lv 2", Host.Read("UIGridCellCostumeSkill_Passive/LevelText"));
    }

    [Fact]
    public void A_finished_costume_offers_no_limit_break_even_after_one_that_did()
    {
        OpenFrogAt(Limit);
        // The button is fetched while Frog, who stands at his limit, still shows it. The same
        // object is then pressed for a costume that has nothing left to break.
        var breakButton = Host.Find("LimitBreakButton").Get<Button>()!;
        Wardrobe.Parts[2].SetLevel(DataTable.Info.CostumeMaxLevel, forDev: true);
        int spools = BalanceOf(eCurrency.SuperFenwix);

        Select(Wardrobe.Parts[2]);
        // Click goes straight to the component, so it gets through even though the button is
        // hidden, and must still cost nothing.
        breakButton.Click();

        Assert.False(breakButton.IsActive || Host.IsShown(LevelButton));
        Assert.Equal(spools, BalanceOf(eCurrency.SuperFenwix));
    }

    [Fact]
    public void Without_spools_the_break_offers_their_package_and_the_bar_returns_afterwards()
    {
        OpenFrogAt(Limit);
        SetBalance(eCurrency.SuperFenwix, 0);

        Tap("LimitBreakButton");
        // The package is sold over the costume page, so Dia joins the bar for as long as the popup
        // is open.
        Assert.Equal([eCurrency.Dia, eCurrency.FairyDew, eCurrency.SuperFenwix], ShownCurrencies());

        Host.PressBack();
        Host.Run(0.5f);
        Assert.Equal([eCurrency.FairyDew, eCurrency.SuperFenwix], ShownCurrencies());
        Assert.Equal((1, 0), (Frog.LimitBreakLevel, UI.GetCount()));
    }

    [Fact]
    public void The_new_skill_and_then_the_higher_bond_are_announced_and_end_the_hold()
    {
        Open(eTab.Costume, () =>
        {
            Frog.Level = Frog.Data.UnlockActiveSkillLevel - 1;
            // NextSolidarityData and SolidarityExp in the next line depend on this calculation, so
            // it comes first; the second one takes in the raised costume.
            Wardrobe.CalcSolidarityLevel(true);
            // Leaves the bond one point short, as a costume level counts one point. If 50 were
            // needed and 30 were there, 50 - 30 - 1 = 19 levels would be added to reach 49.
            Wardrobe.Parts[0].Level += Wardrobe.NextSolidarityData!.NeedExp - Wardrobe.SolidarityExp - 1;
            Wardrobe.CalcSolidarityLevel(true);
        });
        Select(Frog);
        Assert.True(Host.IsShown("UIGridCellCostumeSkill_Active/Lock"));

        // The first level bought both unlocks the skill and completes the bond. It must end the
        // hold, although the finger stays down for two seconds.
        Host.Hold(LevelButton, 2);
        Assert.Equal(Frog.Data.UnlockActiveSkillLevel, Frog.Level);
        // The lock goes at once, but the popup of the bond waits until that of the skill is
        // closed.
        Assert.False(Host.IsShown("UICostumeSolidarityLevelUp") || Host.IsShown("UIGridCellCostumeSkill_Active/Lock"));

        Tap("UINewCostumeSkill/OkButton");
        Assert.Equal($"{Wardrobe.SolidarityLevel}", Host.Read("UICostumeSolidarityLevelUp/LevelText"));
    }

    [Fact]
    public void The_last_level_of_the_bond_shows_a_full_bar()
    {
        Open(eTab.Costume, () => Wardrobe.Parts.ForEach(costume => costume.SetLevel(DataTable.Info.CostumeMaxLevel, forDev: true)));

        Assert.Equal(("MAX", 1f), (Host.Read("SolidarityProgressText"), Host.Find("SolidarityProgressImage").Get<Image>()!.Fill));
    }

    [Fact]
    public void Wearing_changes_the_hero_and_moves_the_mark_but_not_before_a_boss()
    {
        OpenFrogAt(6);
        Tap("UICostumeDetail/EquipButton");
        Assert.Equal(Frog.TID, Wardrobe.CurrentCostume);
        Assert.True(Host.Find("UICostume/EquippedMark").IsWithin(CellOf(Frog)));

        // Begin has muted the time, so the battle must run again for the hero to change his figure
        // and for a boss to come.
        GameProcess.I.SetTimeMute(false);
        Host.RunUntil(() => GameScene.Hero.Node.GetBelow<SkeletonView>()!.Data!.Key.StartsWith(Frog.Data.SkeletonName));
        Scene.AwaitFight();
        GameProcess.I.StartBossWave();
        Scene.AwaitBoss();
        Select(Wardrobe.Parts[0]);
        // Host.Tap and two steps are enough to read the refusal; the costume worn stays that of
        // Frog.
        Host.Tap("UICostumeDetail/EquipButton");
        Host.Step(2);
        Assert.Equal((Frog.TID, Localizing.Get("toast_0015")), (Wardrobe.CurrentCostume, Said));
    }

    [Fact]
    public void Videos_earn_a_costume_with_a_wait_between_them()
    {
        // A function and not a variable, because the first use lies inside the preparation, where
        // the player to be tested is at hand.
        static UserCostumePart Bee() => Wardrobe.Parts.First(costume => costume.Data.GainType == eCostumeGain.Ads);
        Open(eTab.Costume, () =>
        {
            Bee().Level = 0;
            // Two videos are left to watch: with a GainValue of 10 the count starts at 8, the
            // first video makes it 9 and the second gives the costume.
            Wardrobe.CostumeGains[Bee().TID] = new UserCostumeGainPart { TID = Bee().TID, Count = Bee().Data.GainValue - 2 };
        });
        var videos = new TestVideos(Host);
        Select(Bee());

        Host.Tap("PayByAdsButton");
        videos.Finish();
        Host.Run(1.5f);
        // One and a half seconds of a ten-minute wait have passed, which the clock shows as 09:58.
        Assert.Equal("09:58", Host.Read("AdsTimeText"));

        Scene.Player.Skip(TimeSpan.FromMinutes(DataTable.Info.CostumeAdsWaitTime));
        Assert.Equal("9/10", Host.Read("PayByAdsButton/CostText"));
        Host.Tap("PayByAdsButton");
        videos.Finish();
        Host.Run(0.5f);
        Assert.True(Host.IsShown("UINewCostume") && Host.IsShown(LevelButton));
    }

    [Fact]
    public void A_bought_costume_is_announced_and_can_be_worn_at_once()
    {
        Open(eTab.Costume, () => _ = new TestStore());
        var costume = Wardrobe.Parts.First(costume => costume.Data.GainType == eCostumeGain.Cash);
        Select(costume);

        Tap("PayInCashButton");

        Assert.True(costume.IsOwned && Host.IsShown("UINewCostume") && Host.IsShown("UICostumeDetail/EquipButton"));
        Assert.False(Host.IsShown("PayInCashButton"));
    }

    [Fact]
    public void The_costume_of_the_first_week_leads_to_its_attendance_board()
    {
        static UserCostumePart Gift() => Wardrobe.Parts.First(costume => costume.Data.GainType == eCostumeGain.NewbieCheck);
        // Level 0 stands for a costume that is not owned, so the panel offers the way to gain it.
        Open(eTab.Costume, () => Gift().Level = 0);
        Select(Gift());

        Tap("GainButton");

        Assert.True(Host.IsShown("UIAttendance"));
    }

    [Fact]
    public void The_costume_of_the_running_season_leads_to_the_pass_and_only_those_of_past_seasons_are_sold()
    {
        Begin();
        // Being away until the running season ends makes the next one current. Begin has to come
        // first, since the end time is read from the loaded player, and Restart opens the scene
        // anew, so the tab is tapped afterwards.
        Restart(UserContainer.Pass.RunningSeason!.EndTime - Clock.Now);
        Tap("UIGameTab/Character");
        Turn(eTab.Costume);
        var seasonal = Wardrobe.Parts.FindAll(costume => costume.Data.GainType == eCostumeGain.SeasonPass);
        // After the jump the first seasonal costume belongs to the past and is sold, the second to
        // the running season, and the third is still to come and offers neither button.
        Select(seasonal[0]);
        Assert.Equal((true, false), (Host.IsShown("PayInCashButton"), Host.IsShown("GainButton")));

        Select(seasonal[2]);
        Assert.Equal((false, false), (Host.IsShown("PayInCashButton"), Host.IsShown("GainButton")));

        Select(seasonal[1]);
        Tap("GainButton");

        Assert.Equal((true, false), (Host.IsShown("UIVantorPass"), Host.IsShown("UICostume")));
    }

    [Fact]
    public void Costumes_gained_meanwhile_are_presented_in_their_order_and_put_the_badge_out()
    {
        Open(eTab.Gear);
        // The last costume is given before the third from last, so the popups have to follow the
        // order of gaining and not that of the list.
        UserCostumePart[] gained = [Wardrobe.Parts[^1], Wardrobe.Parts[^3]];
        // The gear page is showing, so the announcements are kept back and the badge on the
        // costume tab is the sole sign of them.
        Array.ForEach(gained, costume => costume.Give(withReserveNew: true));
        Assert.True(Host.IsShown("Tabs/Costume/Badge/Tween"));

        Turn(eTab.Costume);
        foreach (var costume in gained)
        {
            Host.Run(1);
            Assert.Equal(Localizing.Get(costume.Data.NameKey), Host.Read("UINewCostume/NameText"));
            Tap("UINewCostume/OkButton");
        }

        Assert.False(Host.IsShown("Tabs/Costume/Badge/Tween") || Host.IsShown("UINewCostume"));
    }

    [Fact]
    public void The_skill_balloon_shows_over_a_popup_and_survives_it()
    {
        OpenFrogAt(Limit + 1);
        // Opened directly, without paying for a break, and given three seconds to play to its end
        // before a skill is tapped.
        UI.ShowPopup<UICostumeLimitBreak>(popup => popup.Show(Frog));
        Host.Run(3);
        Tap("UICostumeLimitBreak/UIGridCellCostumeSkill_Active/FrameButton");
        // The popup describes the skills at level 2, the one a first break brings.
        Assert.Equal(DataTable.I.GetSkillData(Frog.Data.ActiveSkillTID)!.GetDesc(2), Host.Read("UIBalloon"));

        UI.I.CloseUIs();
        // Closing the popup takes the balloon along, and the page beneath must be able to show it
        // again.
        Assert.False(Host.IsShown("UIBalloon"));

        Tap("UIGridCellCostumeSkill_Passive/FrameButton");
        Assert.Equal(Frog.Passive.GetDesc(2), Host.Read("UIBalloon"));
        // The small margin allows for rounding when the balloon touches the right edge of the
        // view.
        Assert.True(Host.Find("UIBalloon/BG").WorldRect.Max.X <= Camera.View.Max.X + 0.001f);
    }

    /// <summary>
    /// Looks the cell up at each call, as it needs the costume page to exist and the cells belong
    /// to the current scene.
    /// </summary>
    private static Node CellOf(UserCostumePart costume) => UI.Costume!.GetCurrentCostumeCell(costume.TID).Node;

    private void Select(UserCostumePart costume) => Tap(CellOf(costume));

    /// <summary>The bond stands at its last level, so that no popup interrupts.</summary>
    private void OpenFrogAt(int level)
    {
        Open(eTab.Costume, () =>
        {
            Frog.SetLevel(level, forDev: true);
            Wardrobe.AddSolidarityExp(100_000);
        });
        Select(Frog);
    }
}

/*
 * Checks rolling, locking and the odds of buddy traits by tapping and holding in a headless game
 * scene. The tests that roll begin with OpenTraits, which fixes the grade and price of a roll,
 * resets the traits and then opens the trait tab. After that they act through the screen and
 * compare dice, toasts, popups and combat power banners with the player data. Buddy looks the part
 * up at each use, so it also finds the one loaded by a restart.
 */
namespace Quorvan.Tests;

public sealed class BuddyTraitTests : CharacterTabScene
{
    private const string RollButton = "ChangeTraitLongPressButton";

    private static UserBuddyPart Buddy => UserContainer.Buddy.Parts[0];

    [Fact]
    public void A_hold_rolls_until_the_dice_run_out_spares_what_is_locked_and_recomputes_the_hero_once()
    {
        // With one trait locked a roll costs 4 instead of 2, so 11 dice pay for two rolls: 11 - 4
        // - 4 = 3, and the third attempt ends in the toast.
        OpenTraits(rolledGrade: eGrade.Uncommon, dice: 11);
        Tap("Trait2/LockButton");
        var kept = (Buddy.Traits[1].TID, Buddy.Traits[1].Value);
        Assert.Equal("4", Host.Read($"{RollButton}/CostText"));

        Host.Hold(RollButton, 1.5f);
        Host.Step(2);

        Assert.Equal((3, Localizing.Get("toast_0001"), 1), (BalanceOf(eCurrency.Dice), Said, PowerBanners));
        Assert.Equal(kept, (Buddy.Traits[1].TID, Buddy.Traits[1].Value));
        Assert.Equal($"{Buddy.Traits[0].Value}%", Host.Read("Trait1/ValueText"));
        Assert.Equal(GlobalGraphics.I.RedColor, Host.Find($"{RollButton}/CostText").Get<Text>()!.Color);
    }

    [Fact]
    public void A_good_roll_ends_the_hold_with_a_question_that_lists_what_would_be_lost()
    {
        OpenTraits(rolledGrade: eGrade.Epic, dice: 100);
        Tap("Trait1/LockButton");

        // Two seconds would allow further rolls, but the first Epic result stops the hold, so just
        // one price of 4 is gone: 100 - 4 = 96.
        Host.Hold(RollButton, 2);
        Assert.Equal(96, BalanceOf(eCurrency.Dice));
        var alert = Assert.Single(UI.I.PopupRoot.GetAllBelow<UIBuddyTraitAlert>());
        // Trait1 is locked and stays, hence the alert lists the traits from index 1 on.
        Assert.Equal(Buddy.Traits[1..], alert.Node.GetAllBelow<UIGridCellBuddyTrait>().Select(row => row.Trait));

        var change = Host.Find("ChangeButton");
        // Host.Tap lets no time pass, so the second tap follows at once. Both together may pay for
        // one roll: 96 - 4 = 92.
        Host.Tap(change);
        Tap(change);
        Assert.Equal((92, false), (BalanceOf(eCurrency.Dice), alert.IsAlive()));
    }

    [Fact]
    public void With_every_trait_locked_nothing_is_rolled_and_the_locks_outlast_a_restart()
    {
        OpenTraits(rolledGrade: eGrade.Uncommon, dice: 100);
        for (int row = 1; row <= 3; row++)
            Tap($"Trait{row}/LockButton");

        Tap(RollButton);
        Assert.Equal((100, Localizing.Get("toast_traits_locked")), (BalanceOf(eCurrency.Dice), Said));

        Restart();
        Assert.Equal(3, Buddy.LockTraitCount);
    }

    [Fact]
    public void Closing_the_popup_in_the_middle_of_a_hold_still_gives_the_hero_what_was_rolled()
    {
        OpenTraits(rolledGrade: eGrade.Uncommon, dice: 100);
        Host.Press(RollButton);
        Host.Run(1);

        UI.I.CloseUIs();
        // The finger is still down when the popup closes, so the banner must come from the closing
        // and not depend on a normal release.
        Host.Release();
        Host.Step();

        Assert.Equal(1, PowerBanners);
    }

    [Fact]
    public void The_odds_open_at_the_buddys_grade_go_round_and_leave_out_grades_without_a_chance()
    {
        Open(UICharacter.eTab.Buddy);
        Tap($"UIGridCellBuddy_{Buddy.TID}/FrameButton");
        Tap("TraitTab");
        Tap("ProbabilityButton");
        Assert.Equal(Localizing.Get("grade_Uncommon"), Host.Read("UIBuddyTraitRate/Pager/GradeText"));
        Assert.Equal(4, Host.Read("ProbabilityText").Split(" / ").Length);

        // One step left of Uncommon wraps round to Transcendent.
        Tap("UIBuddyTraitRate/LeftButton");

        var trait = DataTable.I.GetBuddyTraitDataList(eGrade.Transcendent)[0];
        Assert.Contains(Host.Find("UIBuddyTraitRate/List").GetAllBelow<Text>(),
            text => text.IsActive && text.Content.Contains($">{trait.StatusMinList[3]}-{trait.StatusMaxList[3]}%<"));
    }

    /// <summary>Three plain traits at two dice a roll; every roll brings the given grade.</summary>
    private void OpenTraits(eGrade rolledGrade, int dice)
    {
        Open(UICharacter.eTab.Buddy, () =>
        {
            // The second change must follow the first, which sets the chance of all grades to 0.
            new TestTables().Change<BuddyTraitGradeData>(new { SlotCount = 3, Cost = 2, Probability = 0 })
                .Change<BuddyTraitGradeData>(new { Probability = 100 }, row => row.Grade == rolledGrade).Use();
            Buddy.SetRandomTraits();
            // The random set above already follows the changed odds, so its grades are lowered to
            // 1; otherwise an Epic set would be there before the first roll.
            Buddy.Traits.ForEach(trait => trait.Grade = 1);
        });
        SetBalance(eCurrency.Dice, dice);
        Tap($"UIGridCellBuddy_{Buddy.TID}/FrameButton");
        Tap("TraitTab");
    }
}

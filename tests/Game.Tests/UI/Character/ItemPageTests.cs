/*
 * Checks what the item pages of the character tab have in common: switching, currencies, locks,
 * cells, slots, presets, badges and scrolling. Tests change the player either before the scene
 * loads or while another page is showing, then turn to the page and expect it to have caught up.
 * Slot names on screen count from 1 and the slot arrays from 0, so Slot3 is Slots[2]. Equipping
 * with full slots starts a change mode that waits for the player to pick a slot, and several tests
 * interrupt it there.
 */
using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

public sealed class ItemPageTests : CharacterTabScene
{
    private static UserSkillData Skills => UserContainer.Skill;
    private static UserSkillPart FirstSkill => Skills.Parts[0];
    private static string FirstCell => $"UIGridCellSkill_{FirstSkill.TID}";

    [Fact]
    public void Each_page_shows_alone_with_its_currencies_and_the_dark_ground_closes_the_tab()
    {
        Open(eTab.Gear);
        (eTab Page, eCurrency[] Bar)[] pages =
        [
            (eTab.Buddy, [eCurrency.Dia, eCurrency.Dice]), (eTab.Treasure, [eCurrency.Dia]), (eTab.Skill, [eCurrency.Dia]),
            (eTab.Costume, [eCurrency.FairyDew, eCurrency.SuperFenwix]),
        ];
        foreach (var (page, bar) in pages)
        {
            Turn(page);
            // Single fails if two pages are active, so this also proves that the page before was
            // hidden.
            Assert.Equal($"UI{page}", Assert.Single(UI.I.UICharacter!.Node.GetAllBelow<CharacterPage>(), shown => shown.IsActive).Name);
            Assert.Equal(bar, ShownCurrencies());
        }

        Tap("UICharacter2/CloseMark");
        Assert.Equal(UIGameTab.eTab.None, UI.GameTab!.CurrentTab);
        Assert.Equal([eCurrency.Dia], ShownCurrencies());
        // A closed tab must not leave animations running on any of its nodes.
        Assert.DoesNotContain(UI.I.UICharacter!.Node.Branch(), Tweens.IsRunning);

        // The tab comes back with the page shown last, here the costumes, and so with their
        // currencies.
        Tap("UIGameTab/Character");
        Assert.Equal([eCurrency.FairyDew, eCurrency.SuperFenwix], ShownCurrencies());
    }

    [Fact]
    public void Whatever_pages_were_shown_the_bar_lies_behind_popups_again_when_the_tab_is_closed()
    {
        Open(eTab.Gear);
        Turn(eTab.Costume);
        // Tapping the button of the open tab closes it.
        Tap("UIGameTab/Character");

        // No order of its own means that the cells no longer lift themselves above the popups, as
        // a page may have made them do.
        Assert.All(UI.I.UICurrency!.UIGridCellCurrencies.Values, cell => Assert.Null(cell.Node.Get<Canvas>()!.Order));
    }

    [Fact]
    public void A_build_without_treasures_has_four_pages()
    {
        // Replaces the feature list by one that names BuddyTrait alone, so treasures are off. The
        // costume page must still open under its own name.
        Open(eTab.Costume, () => Assets.AddLayouts("GameFeatureConfig | GameFeatureConfig Features=[{Name=BuddyTrait IsEnabled=true}]"));

        Assert.Equal((4, null), (Host.Find("UICharacter/Tabs").Children.Count, UI.Treasure));
        Assert.True(Host.IsShown("UICostume"));
    }

    [Fact]
    public void A_locked_page_says_what_opens_it_and_can_be_entered_once_it_has_opened()
    {
        static ContentUnlockData Row() => DataTable.I.GetContentUnlockData(eContentUnlock.Costume, 0)!;
        Open(eTab.Gear, () =>
        {
            UserContainer.Basic.ContentUnlockStates[Row().TID] = false;
            // One stage short of the condition, so that the lock really holds while the scene
            // loads.
            UserContainer.Basic.HighestStage = Row().ConditionValue - 1;
        });

        Turn(eTab.Costume);
        // The refused turn leaves the gear page where it was.
        Assert.True(Host.IsShown("UIGear"));
        Assert.Equal(Row().GetLockToastMessage(), Said);

        ContentObserver.I.Unlock(Row(), withDirection: false);
        Turn(eTab.Costume);
        Assert.True(Host.IsShown("UICostume"));
    }

    /// <summary>
    /// An item that is not owned has level 0 but reads Lv 1 under a lock. At level 3 the next level
    /// needs 5 copies, so 3 show no mark and 5 show the arrow, while level 20 reads MAX however
    /// many copies there are.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "Lv 1", "0 / 3", "Lock")]
    [InlineData(3, 3, "Lv 3", "3 / 5", "")]
    [InlineData(3, 5, "Lv 3", "5 / 5", "UILevelUpArrow")]
    [InlineData(20, 99, "Lv 20", "MAX", "CardProgressMax")]
    public void A_cell_tells_what_happened_to_its_item_while_the_page_was_hidden(int level, int copies, string label, string bar, string mark)
    {
        Open(eTab.Gear);
        // Written straight into the data while the gear page is showing; the cell has to pick it
        // up when its page is turned to.
        FirstSkill.Level = level;
        FirstSkill.Card = copies;

        Turn(eTab.Skill);

        Assert.Equal((label, bar), (Host.Read($"{FirstCell}/LevelText"), Host.Read($"{FirstCell}/CardText")));
        string[] marks = ["Lock", "UILevelUpArrow", "CardProgressMax"];
        // The names of all visible marks are joined, so two marks at once would fail as surely as
        // a wrong one.
        Assert.Equal(mark, string.Concat(marks.Where(name => Host.IsShown($"{FirstCell}/{name}"))));
    }

    [Fact]
    public void With_full_slots_the_player_chooses_one_and_the_hero_has_the_skill_at_once_and_after_a_restart()
    {
        Open(eTab.Skill);
        // Remembered before the change, to check later that its cell loses the mark.
        int replaced = Skills.Slots[2];
        Tap($"{FirstCell}/FrameButton");
        Tap("UISkillDetail/EquipButton");
        Assert.False(Host.IsShown("UISkill/AllScrollView"));
        Assert.Equal(Localizing.Get(FirstSkill.Data.NameKey), Host.Read("SelectedItemNameText"));
        Assert.True(Host.IsShown("UISkill/Slot6/Finger"));

        // Host.Tap does not wait, so the turning gear is still to be seen; a second later it must
        // be gone.
        Host.Tap("UISkill/Slot3/FrameButton");
        Assert.True(Host.IsShown("UISkill/Slot3/RotateGearTween"));
        Assert.True(Host.IsShown($"{FirstCell}/EquippedMark"));
        Assert.False(Host.IsShown($"UIGridCellSkill_{replaced}/EquippedMark") || Host.IsShown("UISkill/Finger"));
        // The hero in battle has the skill in the same frame, before any animation ends.
        Assert.Equal(FirstSkill.Data, GameScene.Hero.EquippedSkills[2]!.Data);
        Host.Run(1);
        Assert.False(Host.IsShown("UISkill/RotateGearTween"));

        Restart();
        Assert.Equal(FirstSkill.TID, Skills.Slots[2]);
    }

    [Theory]
    [InlineData("UISkill/CancelHint")]
    [InlineData("UISkill/Preset2")]
    [InlineData("UIGameTab/Character")]
    public void The_change_mode_ends_with_nothing_equipped(string wayOut)
    {
        Open(eTab.Skill);
        int[] before = [.. Skills.Slots];
        // All slots are full, so this call places nothing and starts the change mode.
        UI.Skill!.Equip(FirstSkill.TID);
        Host.Run(0.3f);

        Tap(wayOut);

        Assert.False(UI.Skill.IsChangeMode);
        // Compares the first preset and not Slots, because the way out through Preset2 makes Slots
        // show another line-up.
        Assert.Equal(before, Skills.Preset.Presets[0]);
    }

    [Fact]
    public void An_item_that_auto_equip_has_placed_meanwhile_cannot_take_a_second_slot()
    {
        Open(eTab.Buddy);
        Tap("UIBuddy/AutoEquipButton");
        int best = UserContainer.Buddy.Slots[0];
        // Pushes the best buddy out of the first slot, so that equipping it starts the change mode
        // with best as the waiting item.
        GameProcess.I.EquipBuddy(0, UserContainer.Buddy.Parts[0].TID);
        UI.Buddy!.Equip(best);

        // Places the waiting buddy while the mode is on. The tap on Slot3 must then not add it
        // again, so best occurs exactly once.
        Tap("UIBuddy/AutoEquipButton");
        Tap("UIBuddy/Slot3/FrameButton");

        Assert.Single(UserContainer.Buddy.Slots, best);
    }

    [Fact]
    public void Presets_keep_their_own_line_ups_and_the_equip_mode_holds_for_all_pages()
    {
        Open(eTab.Buddy);
        // A copy, since the slots change with the preset.
        int[] first = [.. UserContainer.Buddy.Slots];
        int tid = UserContainer.Buddy.Parts[1].TID;

        Tap("UIBuddy/Preset2");
        // The second preset is still empty, so its choice clears the buddies from the battle at
        // once.
        Assert.DoesNotContain(GameScene.Battle.Buddies, buddy => buddy.IsAlive());
        Tap("UIBuddy/UIEquipMode");
        Tap($"UIGridCellBuddy_{tid}/PlusButton");
        Assert.Equal(tid, UserContainer.Buddy.Slots[0]);
        Assert.Single(GameScene.Battle.Buddies, buddy => buddy.IsAlive());
        // Half transparent marks an item that is already in a slot while the equip mode is on.
        Assert.Equal(0.5f, Host.Find($"UIGridCellBuddy_{tid}/IconImage").Get<Image>()!.Alpha);

        Tap("UIBuddy/Slot1/MinusButton");
        Assert.True(Host.IsShown($"UIGridCellBuddy_{tid}/PlusButton") && Host.IsShown("UIBuddy/Slot1/SlotEmpty"));

        Tap("UIBuddy/Preset1");
        Assert.Equal(first, UserContainer.Buddy.Slots);
        Turn(eTab.Skill);
        // The mode was switched on at the buddies and must hold for the skills too, plus buttons
        // included.
        Assert.True(Host.IsShown("UISkill/UIEquipMode/On") && Host.IsShown($"{FirstCell}/PlusButton"));
    }

    [Fact]
    public void Slots_that_opened_out_of_sight_get_one_popup_and_stay_marked_until_they_are_filled()
    {
        Open(eTab.Gear);
        foreach (int slot in (int[])[3, 4, 5])
        {
            // Each slot is cleared before it is locked, so that it is free when it opens again.
            GameProcess.I.EquipSkill(slot, 0);
            Skills.LockSlot(slot);
        }

        ContentObserver.I.UnlockSkillSlot(3, withDirection: true);
        ContentObserver.I.UnlockSkillSlot(4, withDirection: true);
        Turn(eTab.Skill);
        // Two slots opened while the page was hidden, yet they are announced together in one
        // popup.
        Assert.Single(UI.I.PopupRoot.GetAllBelow<UINewSkillSlot>());
        Host.Run(1);
        Tap("UINewSkillSlot/OkButton");

        UI.Skill!.Equip(FirstSkill.TID);
        // The skill goes to the first free slot, index 3, which is Slot4. Its mark vanishes, while
        // Slot5 stays marked because it is still empty.
        Assert.Equal((false, true), (Host.IsShown("UISkill/Slot4/NewMark"), Host.IsShown("UISkill/Slot5/NewMark")));
        // Index 5 was never unlocked, so the tap explains what opens it.
        Tap("UISkill/Slot6/SlotLock");
        Assert.Equal(DataTable.I.GetContentUnlockData(eContentUnlock.SkillSlot, 5)!.GetLockToastMessage(), Said);
    }

    [Fact]
    public void The_best_gear_wears_a_badge_until_it_is_put_on_and_the_hero_shows_it_off()
    {
        Open(eTab.Gear);
        UI.Gear!.Unequip(UserContainer.Gear.Slots[eGear.Body]);
        string best = $"UIGridCellGear_{User.BestGears[eGear.Body]}";
        // Measured after the body gear was taken off, so that putting on the best must raise it.
        var power = User.CombatPower;
        // The page starts at another kind of gear; the tap on the empty body slot brings the list
        // with this cell.
        Assert.False(Host.IsShown(best));

        Tap("UIGear/Slots/Body/SlotEmpty");
        Assert.True(Host.IsShown($"{best}/UIRedDot/Tween"));
        Assert.StartsWith(Localizing.Get("status_Health"), Host.Read("UIGear/OwnedEffectText"));

        // Host.Tap leaves no time to pass: badges and the hero's animation must change with the
        // tap itself.
        Host.Tap("UIGear/AutoEquipButton");
        Assert.False(Host.IsShown($"{best}/UIRedDot/Tween") || Host.IsShown("UIGear/Tabs/Body/Badge/Tween"));
        Assert.Equal("skill", UI.Gear.Node.GetBelow<SkeletonView>()!.Playing(0));
        Assert.True(User.CombatPower > power);

        Turn(eTab.Skill);
        Turn(eTab.Gear);
        // Coming back to the page starts at weapons again, not at the body gear chosen before.
        Assert.Equal(eGear.Weapon, UI.Gear.CurrentTab);
    }

    [Fact]
    public void Levelling_all_puts_the_badges_out_and_a_further_tap_only_says_why_not()
    {
        // A single skill has just enough copies for one level and the others have none, so the
        // popup reports one item from level to level + 1.
        Open(eTab.Skill, () => Skills.Parts.ForEach(skill => skill.Card = skill == Skills.Parts[5] ? skill.LevelUpCost : 0));
        int level = Skills.Parts[5].Level;
        Assert.True(Host.IsShown("UICharacter2/Tabs/Skill/Badge/Tween"));

        Tap("UISkill/LevelUpAllButton");
        Assert.Equal(($"{level}", $"{level + 1}"), (Host.Read("UIItemLevelUp/BeforeText"), Host.Read("UIItemLevelUp/AfterText")));
        Tap("UIItemLevelUp/OkButton");
        Assert.False(Host.IsShown("UICharacter2/Tabs/Skill/Badge/Tween") || Host.IsShown("LevelUpAllButton/Badge/Tween"));

        Tap("UISkill/LevelUpAllButton");
        Assert.Equal((0, Localizing.Get("toast_item_no_copies")), (UI.GetCount(), Said));
        // The toast must not cover the button whose tap it answers.
        Assert.False(Host.Find("UIToast").WorldRect.Overlaps(Host.Find("UISkill/LevelUpAllButton").WorldRect));
    }

    [Fact]
    public void A_lesson_finds_the_list_at_its_top_and_holds_it_there()
    {
        Open(eTab.Skill);
        var tab = UI.I.UICharacter!;
        var list = UI.Skill!.AllScrollView;
        Host.Drag("UISkill/AllScrollView", new Vector2(0, 300));
        // Proves that this drag does move the list, without which the check at the end would mean
        // nothing.
        Assert.True(list.Offset > 0);
        Turn(eTab.Gear);

        // Position 1 is the top, where Offset is 0. It is set and locked while the page is hidden,
        // before the tab is selected by code.
        tab.SetScollPosition(eTab.Skill, 1);
        tab.SetScrollLock(true);
        tab.SelectTab(eTab.Skill, withTab: true);
        Host.Drag("UISkill/AllScrollView", new Vector2(0, 300));

        Assert.Equal(0, list.Offset);
    }
}

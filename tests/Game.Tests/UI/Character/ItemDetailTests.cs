/*
 * Checks the popups that describe an item and those that report its levels. Tests that need the
 * list or the slots enter through Open and taps, while others only Begin and show a popup or level
 * an item by code. Result popups come one after the other, so a test must press OK on the first
 * before it can read the next.
 */
using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

public sealed class ItemDetailTests : CharacterTabScene
{
    private static List<UserSkillPart> Skills => UserContainer.Skill.Parts;

    [Fact]
    public void The_arrows_go_round_all_skills_from_the_list_and_round_the_equipped_ones_from_a_slot()
    {
        // Leaves a gap after the first slot. The arrows must skip it and go from the slot at index
        // 0 to the one at index 2.
        Open(eTab.Skill, () => UserContainer.Skill.Slots[1] = UserPresetGroup.Empty);
        Tap($"UIGridCellSkill_{Skills[0].TID}/FrameButton");
        Tap("UISkillDetail/LeftButton");
        Assert.Equal(NameOf(Skills[^1].TID), Host.Read("UISkillDetail/NameText"));

        Tap("UISkillDetail/EquipButton");
        // The tap on EquipButton does not place the last skill, although a slot is free, and the
        // popup stays open until CloseButton is tapped.
        Assert.DoesNotContain(Skills[^1].TID, UserContainer.Skill.Slots);
        Tap("UISkillDetail/CloseButton");

        Tap("UISkill/Slot1/FrameButton");
        Tap("UISkillDetail/RightButton");
        Assert.Equal(NameOf(UserContainer.Skill.Slots[2]), Host.Read("UISkillDetail/NameText"));
        Tap("UISkillDetail/UnequipButton");
        Assert.Equal((0, UserPresetGroup.Empty), (UI.GetCount(), UserContainer.Skill.Slots[2]));

        static string NameOf(int tid) => Localizing.Get(DataTable.I.GetSkillData(tid)!.NameKey);
    }

    [Fact]
    public void An_offer_shows_gear_that_is_not_owned_with_its_own_icon_and_no_buttons()
    {
        Begin();
        var gear = UserContainer.Gear.Parts[^1];

        // Shown from the table data alone, so the level reads 1 whatever the player has;
        // isDescPopup leaves out arrows and buttons.
        UI.ShowPopup<UIGearDetail>(popup => popup.Show(gear.Data, isDescPopup: true));
        Host.Run(0.5f);

        Assert.Equal(gear.Data.GetIcon(), Host.Find("UIGearDetail/IconImage").Get<Image>()!.Sprite);
        Assert.Equal("Lv 1", Host.Read("UIGearDetail/LevelText"));
        Assert.DoesNotContain(["LeftButton", "EquipButton", "LevelUpButton"], name => Host.IsShown($"UIGearDetail/{name}"));
    }

    [Fact]
    public void Reaching_the_last_level_and_fusing_show_one_after_the_other_and_no_plain_level_up()
    {
        Open(eTab.Skill, () =>
        {
            new TestTables().Change<ItemVariableGradeData>(new { LevelUpCost = 2, LastLevelUpLevel = 5, MaxLevel = 6 }).Use();
            // Comes after the table change, so that the skills are set up from the new rows, and
            // before level and copies get their test values.
            UserContainer.Skill.Init();
            Skills[0].Level = 4;
            Skills[0].Card = 20;
        });
        Tap($"UIGridCellSkill_{Skills[0].TID}/FrameButton");

        // One tap takes the skill from 4 beyond LastLevelUpLevel 5 to MaxLevel 6 and uses up all
        // 20 copies.
        Tap("UISkillDetail/LevelUpButton");
        Assert.Equal((6, 0), (Skills[0].Level, Skills[0].Card));
        Assert.Equal(Skills[0].OwnedEffect.ToPercent0Text(), Host.Read("UIItemLevelMax/AfterText"));
        Assert.False(Host.IsShown("UIItemLevelUp") || Host.IsShown("UIItemLevelFuse"));

        Tap("UIItemLevelMax/OkButton");
        Host.Run(0.5f);
        Assert.Equal("x1", Host.Read("UIItemLevelFuse/AfterText"));
        Tap("UIItemLevelFuse/OkButton");
        // One popup remains, the detail itself, which now counts copies towards the next fusion.
        Assert.Equal((1, "0 / 7 (MAX)"), (UI.GetCount(), Host.Read("UISkillDetail/CardText")));
    }

    [Fact]
    public void Gear_at_its_last_level_shows_its_effect_once_because_that_does_not_grow()
    {
        Begin();
        var gear = UserContainer.Gear.Parts[0];
        gear.SetLevel(gear.MaxLevel - 1);
        // Exactly the price of the last level, so that LevelUp reaches MaxLevel.
        gear.SetCard(gear.LevelUpCost);

        UserContainer.Gear.LevelUp(gear.TID);
        Host.Run(0.5f);

        Assert.Equal(gear.OwnedEffect.ToPercent0Text(), Host.Read("UIItemLevelMax/AfterText"));
        // With the same value before and after, there is nothing to compare, so the old value and
        // the arrow are hidden.
        Assert.False(Host.IsShown("UIItemLevelMax/BeforeText") || Host.IsShown("UIItemLevelMax/Arrow"));
    }

    /// <summary>
    /// Both skills show the icon of their element; the text about its effect depends on whether the
    /// skill attacks.
    /// </summary>
    [Theory]
    [InlineData("Skill_HotPotato", true)]
    [InlineData("Skill_LanternGuard", false)]
    public void Only_a_skill_that_attacks_promises_what_its_element_does(string asset, bool isPromised)
    {
        Begin();
        var skill = Skills.Find(part => part.Data.AssetName == asset)!;

        UI.ShowPopup<UISkillDetail>(popup => popup.Show(skill.Data, isSlot: false, isDescPopup: false));
        Host.Run(0.5f);

        Assert.Equal((true, isPromised), (Host.IsShown("UISkillDetail/ElementIconImage"), Host.IsShown("UISkillDetail/ElementDescText")));
    }

    [Fact]
    public void A_long_list_of_results_holds_back_OK_and_the_back_key_until_its_last_cell_and_a_tap_hurries_it()
    {
        // Gives all gear enough copies for a level, so the result list has as many cells as there
        // are parts.
        Open(eTab.Gear, () => UserContainer.Gear.Parts.ForEach(gear =>
        {
            gear.Level = 1;
            gear.Card = 3;
        }));
        int count = UserContainer.Gear.Parts.Count;
        Tap("UIGear/LevelUpAllButton");
        Host.PressBack();
        Assert.False(Host.IsShown("UIItemLevelUp/OkButton"));

        // The tap on the background speeds the cells up to at least one per step, so count steps
        // must bring them all.
        Host.Tap("UIItemLevelUp/BackButton");
        Host.Step(count);

        // Quitable turns true again together with the OK button; until then the back key has no
        // effect.
        Assert.True(Host.IsShown("UIItemLevelUp/OkButton") && Front.I.Quitable);
        Assert.Equal(count, UI.I.PopupRoot.GetAllBelow<ShelfCell>().Count);
        Assert.Equal(0, Host.Find("UIItemLevelUp/ItemScrollView").Get<ScrollView>()!.NormalizedPosition);
    }
}

using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

public class EquipTests
{
    [Theory]
    [InlineData(101, 102)]
    [InlineData(101, 0)]
    [InlineData(101, 102, 101)]
    public void Of_quick_changes_to_a_buddy_slot_only_the_last_stands_on_the_field(params int[] changes)
    {
        using var game = new GameScene();
        Array.ForEach(changes, tid => Battle.EquipBuddy(0, tid));
        game.Host.Run(0.5f);

        var standing = Scenes.Root.GetAllBelow<Character>().Where(fighter => fighter.IsBuddy).Select(buddy => buddy.BuddyData!.TID);
        Assert.Equal(changes.TakeLast(1).Where(tid => tid > 0), standing);
    }

    [Fact]
    public void The_best_skills_are_chosen_by_grade_then_level_then_later_row_and_fill_only_open_slots()
    {
        using var game = new GameScene();
        var rows = DataTable.I.GetHeroSkillDataList();
        var common = rows.Where(row => row.Grade == rows[0].Grade).ToList();
        var rare = rows.First(row => row.Grade > rows[0].Grade);
        foreach (var row in common.Append(rare))
            UserContainer.Skill.Skills[row.TID].SetLevel(row == common[0] ? 5 : 1);
        for (int slot = 0; slot < 3; slot++)
            UserContainer.Skill.UnlockSlot(slot);

        Battle.EquipSkillAuto();
        var expected = new[] { rare, common[0], common[^1] }.OrderByDescending(row => row.EquipOrder).Select(row => row.TID);
        Assert.Equal([.. expected, -1, -1, -1], UserContainer.Skill.Slots);

        var first = Hero.EquippedSkills[0];
        Battle.EquipSkillAuto();
        Assert.Same(first, Hero.EquippedSkills[0]);

        Battle.EquipSkill(2, 0);
        Battle.EquipSkillAuto();
        Assert.NotSame(first, Hero.EquippedSkills[0]);
    }

    [Fact]
    public void Gear_strengthens_the_hero_in_mid_fight()
    {
        using var game = new GameScene(level: 50);
        UserContainer.Gear.Gears[1005].Give(1);
        UserContainer.I.RecalcItems(eCategory.Gear);
        var bare = Hero.FinalAttack;

        Battle.EquipGearAuto();
        Assert.True(Hero.FinalAttack > bare);
        Battle.EquipGear(eGear.Weapon, 0);
        Assert.Equal(bare, Hero.FinalAttack);
    }

    [Fact]
    public void Another_costume_restarts_the_wave_with_its_skill_and_the_worn_one_does_not()
    {
        using var game = new GameScene(wave: 2);
        Battle.EquipCostume(UserContainer.Costume.CurrentCostume);
        Assert.False(Battle.IsWaveChanging);

        var costume = DataTable.I.GetCostumeDataList()[1];
        Battle.EquipCostume(costume.TID);
        game.AwaitBattle();
        Assert.Equal((2, costume.ActiveSkillTID), (Progress.Wave, Hero.CostumeSkill!.Data.TID));
    }
}

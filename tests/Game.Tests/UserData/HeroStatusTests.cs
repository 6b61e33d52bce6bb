namespace Quorvan.Tests;

public sealed class HeroStatusTests
{
    private static UserContainer User => UserContainer.I;

    [Fact]
    public void Combat_power_rounds_down_at_every_step()
    {
        using var player = new TestPlayer(() => new TestTables()
            .Tune(new { CombatPowerRecoveryMultiplier = 3, CombatPowerHealthDenominator = 10 })
            .Rows<BasicUpgradeData>(
                Line(eStatus.Attack, 100), Line(eStatus.Health, 1000), Line(eStatus.HealthRecovery, 50), Line(eStatus.CriticalRate, 4))
            .Rows<TrialChamberData>(new { TID = 10, AttackEffect = 15L, HealthEffect = 20L }, new { TID = 20, AttackEffect = 99L })
            .Change<CostumeData>(new { OwnedEffectAttack = 0, OwnedEffectHealth = 0 })
            .Change<CostumePassiveData>(new { Kind = eStatus.GivenDamageRate, FirstValue = 2 })
            .Change<ItemVariableIncreaseData>(new { CombatPowerMultiplier = 0.3f })
            .Rows<CombatPowerStatusData>(
                new { TID = 1, Status = eStatus.CriticalRate, AttackSection = 0.25f },
                new { TID = 2, Status = eStatus.GivenDamageRate, OtherSection = 0.25f },
                new { TID = 3, Status = eStatus.AttackSpeed },
                new { TID = 4, Status = eStatus.BuddyAttackSpeed })
            .Use());

        UserContainer.Dungeon.ClearedTrialChamberTID = 10;
        User.Recalc(eRecalc.TrialChamber);

        Assert.Equal<BigValue>([114, 1199, 50, 2239], [User.Attack, User.Health, User.HealthRecovery, User.CombatPower]);
        Assert.Equal("2.23A", UserContainer.Basic.CombatPower);

        static object Line(eStatus kind, float value) => new { TID = (int)kind, Kind = kind, Value_Basic = value };
    }

    [Fact]
    public void A_toast_compares_with_the_power_just_before_and_quiet_changes_have_none()
    {
        using var player = new TestPlayer();
        List<(BigValue Now, BigValue Before, Toast.eCombat Kind)> toasts = [];
        void Recalc(eRecalc what) => User.Recalc(what, (now, before, kind) => toasts.Add((now, before, kind)));

        UserContainer.Gear.Gears[1005].Give(1);
        Recalc(eRecalc.GearAll | eRecalc.NoToast);
        Recalc(eRecalc.None);
        Recalc(eRecalc.All);
        var bare = User.CombatPower;
        UserContainer.Gear.Slots[eGear.Weapon] = 1005;
        Recalc(eRecalc.GearWeaponEquip);
        var armed = User.CombatPower;
        UserContainer.Gear.Slots[eGear.Weapon] = 0;
        Recalc(eRecalc.GearWeaponEquip | eRecalc.ToastMinus);

        Assert.True(armed > bare);
        Assert.Equal([(armed, bare, Toast.eCombat.Normal), (bare, armed, Toast.eCombat.Minus)], toasts);
    }

    [Fact]
    public void The_best_fairy_alone_strengthens_the_hero_and_its_health_also_his_recovery()
    {
        using var player = new TestPlayer();
        long attack = User.GetStatusPercent(eStatus.AttackRate);
        UserContainer.Fairy.FieldTIDs.AddRange([3, 7, 5]);

        player.Restart();

        var best = DataTable.I.GetFairyData(7)!;
        Assert.Equal(attack + best.Attack, User.GetStatusPercent(eStatus.AttackRate));
        Assert.Equal(best.Health, User.GetStatusPercent(eStatus.HealthRecoveryRate));
    }

    [Fact]
    public void Idle_gold_leaves_out_meditation_unless_it_renews_itself()
    {
        using var player = new TestPlayer();
        long plain = User.GetStatusPercent(eStatus.GoldRate);
        var buff = UserContainer.Meditation.BuffDics[eStatus.GoldRate];
        buff.AddBuff(0, false);

        Assert.Equal(plain, User.GetStatusPercent(eStatus.GoldRate, isIgnoreMeditation: true));
        UserContainer.Shop.ActiveItemEffect(eItemEffect.AutoMeditation, 30);
        Assert.Equal(plain + buff.Value, User.GetStatusPercent(eStatus.GoldRate, isIgnoreMeditation: true));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 4, 1)]
    [InlineData(3, 9, 6)]
    public void Each_passed_exam_raises_attack_and_health(int passed, int attack, int health)
    {
        using var player = new TestPlayer(() => new TestTables().Rows<TrialChamberData>(
            new { TID = 1, AttackEffect = 4L, HealthEffect = 1L }, new { TID = 2, AttackEffect = 3L, HealthEffect = 2L },
            new { TID = 3, AttackEffect = 2L, HealthEffect = 3L }, new { TID = 4, AttackEffect = 99L, HealthEffect = 99L }).Use());
        long attackBefore = User.GetStatusPercent(eStatus.AttackRate), healthBefore = User.GetStatusPercent(eStatus.HealthRate);
        UserContainer.Dungeon.ClearedTrialChamberTID = passed;
        User.Recalc(eRecalc.TrialChamber | eRecalc.NoToast);

        Assert.Equal((attackBefore + attack, healthBefore + health),
            (User.GetStatusPercent(eStatus.AttackRate), User.GetStatusPercent(eStatus.HealthRate)));
    }

    [Fact]
    public void Hat_fairy_and_meditation_add_what_they_show()
    {
        using var player = new TestPlayer();
        long recovery = User.GetStatusPercent(eStatus.HealthRecoveryRate), critical = User.GetStatusPercent(eStatus.CriticalDamageRate);
        var hat = UserContainer.Gear.Parts.First(gear => gear.Data.Type == eGear.Head);
        hat.Level = 11;
        UserContainer.Gear.Slots[eGear.Head] = hat.TID;
        User.Recalc(eRecalc.GearAll);
        Assert.Equal(recovery + hat.EquippedEffect + hat.OwnedEffect, User.GetStatusPercent(eStatus.HealthRecoveryRate));

        UserContainer.Fairy.FieldTIDs.Add(7);
        player.Restart();
        Assert.Equal(critical + DataTable.I.GetFairyData(7)!.CriticalDamage, User.GetStatusPercent(eStatus.CriticalDamageRate));

        long attack = User.GetStatusPercent(eStatus.AttackRate);
        var lake = UserContainer.Meditation.BuffDics[eStatus.AttackRate];
        lake.Level = 3;
        lake.AddBuff(0, false);
        Assert.Equal(attack + lake.Value, User.GetStatusPercent(eStatus.AttackRate));
    }

    [Fact]
    public void A_skill_at_its_last_level_counts_twice()
    {
        using var player = new TestPlayer();
        var skill = UserContainer.Skill.Parts.First();
        skill.Level = skill.MaxLevel - 1;
        int before = skill.OwnedEffect;
        skill.Level++;
        Assert.InRange(skill.OwnedEffect, before * 2, before * 2 + 2);
    }
}

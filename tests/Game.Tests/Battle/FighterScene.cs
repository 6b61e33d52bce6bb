namespace Quorvan.Tests;

/// <summary>A new player in an <see cref="Tests.Arena"/>. His hero regains no health, so that numbers are exact.</summary>
public abstract class FighterScene : IDisposable
{
    private readonly TestPlayer player;

    protected FighterScene(TestTables? tables = null)
    {
        player = new TestPlayer(() => (tables ?? new TestTables()).Tune(new { HealthRecoveryInterval = 1e6f }).Use());
        Arena = new Arena(Host);
    }

    protected Arena Arena { get; }
    protected HeadlessHost Host => player.Host;
    protected Character Hero => Arena.Hero;
    protected GameProcess Battle => Arena.Battle;

    public void Dispose()
    {
        player.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static long Lost(Character fighter) => (long)(fighter.MaxHealth - fighter.Health);

    /// <summary>Nobody acts by himself, so that health lost is what a test has dealt.</summary>
    protected static void StandStill(params Character?[] fighters) => Array.ForEach(fighters, fighter => fighter?.IsEnabled = false);

    /// <summary>The hero goes on swinging, but nothing comes of it.</summary>
    protected void HoldFire()
    {
        const int Sword = 1001;
        Assets.AddLayouts("Attack_Sword | SkillAsset Kind=Buff");
        Hero.BasicSkill_Ranged!.ChangeBasicAttack(Sword);
    }

    /// <summary>A hero's skill with its real row, but which simply strikes his target.</summary>
    protected Skill EquipPlain(int slot, int skillTID, string asset = "")
    {
        Assets.AddLayouts($"{DataTable.I.GetSkillData(skillTID)!.AssetName} | SkillAsset Kind=Melee {asset}");
        return Arena.Equip(slot, skillTID);
    }
}

using System.Text.Json.Nodes;

namespace Quorvan;

/// <summary>Says where a simulated hero's attack comes from, so that no system outweighs the others unnoticed.</summary>
public static class StrengthLog
{
    /// <summary>In percent points upon what gold buys.</summary>
    public static void Report(JsonObject report)
    {
        const eStatus Attack = eStatus.AttackRate;
        var user = UserContainer.I;
        report["attackFrom"] = new JsonObject
        {
            ["gear"] = user.GearOwnedEffects[eGear.Weapon] + UserContainer.Gear.GetEquippedEffect(eGear.Weapon),
            ["costumes"] = user.CostumeOwnedEffectAttack + UserContainer.Costume.GetStatus(Attack),
            ["fairies"] = UserContainer.Fairy.GetStatuses(Attack),
            ["academy"] = UserContainer.BattleAcademy.GetStatus(Attack),
            ["exams"] = user.TrialChamberOwnedEffectAttack,
            ["research"] = UserContainer.Lab.GetStatus(Attack),
            ["collection"] = UserContainer.UserCollectionData.GetStatus(Attack),
            ["traits"] = UserContainer.Buddy.GetTraitStatus(Attack),
        };
    }
}

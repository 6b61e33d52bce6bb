namespace Quorvan;

/// <summary>Sits on a summoned helper's figure and throws the skill's object at the "hit" of each attack.</summary>
public sealed class SkillSummonEvent : Component
{
    [Bind(From.Self)] private readonly SkeletonView Figure = null!;

    public void Init(Skill skill, SkillSummon summon) => Figure.Fired += fired =>
    {
        if (fired.Name == "hit")
            GameDef.InstantiateSkillTargetObject(skill, 0, SkillObject.DEFAULT_TARGER_OBJECT_INDEX, summon);
    };
}

namespace Quorvan;

/// <summary>Edits the level of one basic upgrade or of all, by typing or by steps.</summary>
public abstract class DevUpgradeRow : Component
{
    [Bind(From.Self)] protected UIDevPart_Input Level { get; private set; } = null!;

    /// <summary>What the toast of a step calls it.</summary>
    protected abstract string KindName { get; }

    /// <summary>What the toast of a typed level calls it.</summary>
    protected virtual string TypedName => KindName;

    public abstract void Refresh();

    public void SetLevel(int level) => Edit(_ => level);

    public void AddLevel(int levels) => Edit(level => Math.Min(level + levels, Level.Most));

    protected static int LevelOf(eStatus kind) => UserContainer.Basic.BasicUpgradeLevels[kind];

    /// <param name="change">From the old level to the new.</param>
    protected abstract void Edit(Func<int, int> change);

    protected override void OnCreated()
    {
        Level.Most = DevInput.LastLevel;
        Level.OnAdd = AddLevel;
        Level.OnStepEnd = step => Toast.I.ShowDev($"{KindName} {DevLevelRow.StepText(step)}");
        Level.OnSet = level =>
        {
            Toast.I.ShowDev($"{TypedName} {level}레벨로 변경");
            SetLevel(level);
        };
    }
}

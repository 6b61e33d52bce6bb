namespace Quorvan;

/// <summary>The row of an item that grows by copies.</summary>
public abstract class DevCardItemRow : DevItemRow
{
    public abstract UserItemPart Part { get; }

    protected override int Level => Part.Level;

    public override void Give() => Part.Give(1);

    public override void SetLevel(int level) => Part.SetLevel(level);

    public override bool AddLevel(int levels) => Part.AddLevel(levels);
}

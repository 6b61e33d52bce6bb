namespace Quorvan;

/// <summary>A list of fixed length, zeros included. Neighbouring lists of one length are stored side by side: a1 b1 a2 b2.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ColumnsAttribute(int count) : Attribute
{
    public int Count => count;
}

/// <summary>What the build demands of a column, or of each entry of a list. On a class it speaks of the TID.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public abstract class ColumnRuleAttribute : Attribute;

/// <summary>The column may also be 0 or "_", for none.</summary>
public sealed class OptionalAttribute : ColumnRuleAttribute;

public abstract class RefAttribute(Type table) : ColumnRuleAttribute
{
    public Type Table => table;
}

/// <summary>The TID of a row of another table.</summary>
public sealed class RefAttribute<T>() : RefAttribute(typeof(T)) where T : TableRow;

/// <summary>The name of something that is shipped beside the tables.</summary>
public abstract class KeyAttribute : ColumnRuleAttribute;

/// <summary>The key of a text, which may hold these variables and no others.</summary>
public sealed class TextKeyAttribute(params string[] variables) : KeyAttribute
{
    public IReadOnlyList<string> Variables => variables;
}

/// <summary>The name of a sprite in an atlas.</summary>
public sealed class SpriteKeyAttribute(string atlas = "Main") : KeyAttribute
{
    public string Atlas => atlas;
}

/// <summary>The key of a layout or of a settings asset.</summary>
public sealed class LayoutKeyAttribute : KeyAttribute;

/// <summary>The key of a skeleton.</summary>
public sealed class SkeletonKeyAttribute : KeyAttribute;

/// <summary>The name of a skin of this skeleton.</summary>
public sealed class SkinKeyAttribute(string skeleton) : KeyAttribute
{
    public string Skeleton => skeleton;
}

/// <summary>No two rows have the same value.</summary>
public sealed class UniqueAttribute : ColumnRuleAttribute;

/// <summary>Each row's value is above that of the row before.</summary>
public sealed class AscendingAttribute : ColumnRuleAttribute;

/// <summary>The rows count 1, 2, 3 without a gap.</summary>
public sealed class NumberedAttribute : ColumnRuleAttribute;

/// <summary>May be negative, which no other number may.</summary>
public sealed class SignedAttribute : ColumnRuleAttribute;

/// <summary>Above 0.</summary>
public sealed class PositiveAttribute : ColumnRuleAttribute;

/// <summary>Both ends are allowed.</summary>
public sealed class BetweenAttribute(double min, double max) : ColumnRuleAttribute
{
    public double Min => min;
    public double Max => max;
}

/// <summary>A row class that has a stored form but no table: the build looks for no file of it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WithoutTableAttribute : Attribute;

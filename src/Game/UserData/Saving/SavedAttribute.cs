namespace Quorvan;

/// <summary>Puts a property into its record's text, like a public field. Without a setter it is written but not read back.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedAttribute : Attribute;

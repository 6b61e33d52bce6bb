namespace Quorvan;

/// <summary>One skill or basic attack of a fighter. It does nothing yet.</summary>
public sealed partial class Skill;

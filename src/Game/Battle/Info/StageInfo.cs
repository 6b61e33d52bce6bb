namespace Quorvan;

/// <summary>The numbers of the stage being fought. It holds none yet.</summary>
public sealed class StageInfo;

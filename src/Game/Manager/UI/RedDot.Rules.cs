namespace Quorvan;

// One rule for each key. A key whose content is not built has none yet and never lights.
public sealed partial class RedDot
{
    public eType GetStatus(string key) => eType.None;
}

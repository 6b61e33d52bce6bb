namespace Quorvan;

/// <summary>A time box in its slot.</summary>
public sealed class UserTimeBoxPart
{
    /// <summary>The TID of its row.</summary>
    public int id;

    /// <summary>Videos that have shortened the wait.</summary>
    public int CurrentAdCount;

    public DateTime BoxUnlockTime;

    public int MaxAdCount { get; private set; }

    public void Init(int adMaxCount) => MaxAdCount = adMaxCount;

    public void Unlock(int tid, DateTime unlockTime)
    {
        id = tid;
        BoxUnlockTime = unlockTime;
    }
}

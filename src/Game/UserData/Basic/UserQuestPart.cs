namespace Quorvan;

/// <summary>The progress of a daily quest or of the guide quest.</summary>
public sealed class UserQuestPart
{
    public int TID;
    public int CountValue;
    public eQuestState State;

    /// <summary>The reset that ends a daily quest.</summary>
    public DateTime ValidEndTime;

    public void Init(int tid, int countValue, bool isDaily)
    {
        TID = tid;
        CountValue = countValue;
        if (isDaily)
            ValidEndTime = UserContainer.Basic.NextResetTime;
    }
}

public enum eQuestState { None = 0, Received = 1, ReceivedAds = 2 }

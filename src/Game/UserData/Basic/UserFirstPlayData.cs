namespace Quorvan;

/// <summary>Marks, by name, for what happens only once.</summary>
public sealed class UserFirstPlayData : UserDataBase
{
    /// <summary>The first bonus box has been shown.</summary>
    public const string BonusBox = "BonusBox";

    public Dictionary<string, FirstPlayInfo> dictFirstPlayInfo = [];

    /// <summary>The video of this research has been used at this level.</summary>
    public static string LabVideo(int tid, int level) => $"LAB_AD_{tid}_{level}";

    public static string NoticeReward(int tid) => $"NOTICE_REWARD_{tid}";

    public FirstPlayInfo? Get(string contentName) => dictFirstPlayInfo.GetValueOrDefault(contentName);

    public void Upsert(string contentName, int flag) => dictFirstPlayInfo[contentName] = new() { name = contentName, flag = flag };

    public bool IsFirstPlay(string contentName) => Get(contentName) is null or { flag: 0 };

    public bool Remove(string contentName) => dictFirstPlayInfo.Remove(contentName);

    public void DEBUG_Clear() => dictFirstPlayInfo.Clear();
}

public sealed class FirstPlayInfo
{
    public string name = "";
    public int flag;
}

namespace Quorvan;

/// <summary>What is known about the player rather than his hero.</summary>
public sealed class UserAccountData : UserDataBase
{
    public DateTime CreateDate = Clock.Now;

    /// <summary>Days played. The best grades of the gacha open with them.</summary>
    public int AttendanceCount;

    public int PaidCash;
    public int PaidCount;

    /// <summary>Written only from outside the game, into the cloud copy: records that must replace the local ones.</summary>
    public List<string> NeedLoadForceKeys = [];

    public void AddAttendanceCount()
    {
        AttendanceCount++;
        UserContainer.I.RecalcGachaProbabilitySums();
    }
}

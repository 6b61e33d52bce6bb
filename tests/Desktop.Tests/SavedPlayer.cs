namespace Quorvan.Tests;

public static class SavedPlayer
{
    /// <summary>Saves the advanced player in a folder, such that no lesson or gift greets him.</summary>
    public static void Write(string folder, Action? change = null)
    {
        using var host = new HeadlessHost { Now = DateTime.UtcNow };
        Launch.Prepare();
        Preferences.Use(new FileStore(folder));
        UserContainer.I.Load();
        AdvancedPlayer.Become();
        foreach (var board in UserContainer.UserAttendance.AttendanceRewards.Values)
            board.Rewards = board.Rewards.ToDictionary(day => day.Key, _ => (true, true));
        change?.Invoke();
        UserContainer.I.Save(false);
    }
}

using System.Runtime.Versioning;

namespace Quorvan.Engine;

/// <summary>Files and folders that no other user of the computer can read. On Windows the user's own folder sees to that.</summary>
public static class PrivateFile
{
    private const UnixFileMode ForFiles = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    private const UnixFileMode ForFolders = ForFiles | UnixFileMode.UserExecute;

    /// <summary>Opens a file to write to. One that others could read until now is closed to them.</summary>
    public static FileStream Open(string path, FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = ForFiles;
            Restrict(new FileInfo(path));
        }

        return new FileStream(path, options);
    }

    /// <summary>A folder that exists may hold what others need, and stays as open as it is.</summary>
    public static void CreateFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, ForFolders);
    }

    [UnsupportedOSPlatform("windows")]
    private static void Restrict(FileInfo file)
    {
        if (!file.Exists || file.LinkTarget is not null || file.UnixFileMode == ForFiles)
            return;

        try
        {
            file.UnixFileMode = ForFiles;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            // Some disks know no rights, and the file may belong to somebody else. Neither keeps the game from saving.
        }
    }
}

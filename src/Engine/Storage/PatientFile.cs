namespace Quorvan.Engine;

/// <summary>
/// Moves and deletes files that other programs may have open. Scanners, backups and sync clients look into a file as soon as it has been
/// written, and until they close it Windows lets nobody replace it.
/// </summary>
public static class PatientFile
{
    private const int TriesEachSecond = 20;

    /// <summary>Closing the game waits for this long, and a logoff from Windows for no more than five seconds.</summary>
    private const int MostTries = 2 * TriesEachSecond;

    /// <exception cref="FileHeldException">The file that is moved or replaced was held all the time.</exception>
    public static void Move(string from, string to, bool overwrite) =>
        Try(to, () => File.Move(from, to, overwrite), () => File.Exists(from) && (overwrite || !Path.Exists(to)));

    /// <inheritdoc cref="Move"/>
    public static void Delete(string path) => Try(path, () => File.Delete(path), () => File.Exists(path));

    private static void Try(string path, Action change, Func<bool> isPossible)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                change();
                return;
            }
            catch (Exception cause) when (cause is IOException or UnauthorizedAccessException && isPossible())
            {
                if (tries == MostTries)
                    throw new FileHeldException(path, cause);
            }

            Thread.Sleep(1000 / TriesEachSecond);
        }
    }
}

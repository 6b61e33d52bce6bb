namespace Quorvan.Desktop;

/// <summary>Why the program cannot run or keep its saves. Its user can mend that, so it is one line without a stack trace.</summary>
public sealed class StartFailure(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode => exitCode;
}

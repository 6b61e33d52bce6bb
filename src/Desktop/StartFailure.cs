namespace Quorvan.Desktop;

/// <summary>A reason why the program cannot run, or keep its saves, that its user can mend. It is shown as one line, without a stack trace.</summary>
public sealed class StartFailure(string message, int exitCode = 1) : Exception(message)
{
    public int ExitCode => exitCode;
}

using Quorvan.Desktop;

#if PUBLISHED
const bool IsPublished = true;
#else
const bool IsPublished = false;
#endif

// Windows gives none to a program with windows, unless its output goes into a file.
bool hasConsole = Console.OpenStandardError() != Stream.Null;
Options? options = null;
Session? session = null;
try
{
    options = Options.Parse(args, IsPublished);
    if (options.WantsHelp)
    {
        if (hasConsole)
            Console.WriteLine(Options.Help(IsPublished));
        else
            MessageBox.Show(Options.Help(IsPublished), isError: false);
        return 0;
    }

    session = new Session(options);
    using (session)
    {
#if !PUBLISHED
        if (options.Simulate is { } seconds)
            return Simulation.Run(session, seconds);
#endif
        return WindowHost.Run(session);
    }
}
catch (StartFailure failure)
{
    Session.PrintError(failure.Message);

    // Who starts by icon looks at no console. A tool's run, a mistyped option and a system that shuts down must not wait for a click.
    bool isForPlayer = options is { Shot: null, Simulate: null } && failure.ExitCode == 1;
    if ((isForPlayer || !hasConsole) && session is not { IsAskedToEnd: true })
        MessageBox.Show(failure.Message);
    return failure.ExitCode;
}

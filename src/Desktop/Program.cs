using Quorvan.Desktop;

#if PUBLISHED
const bool IsPublished = true;
#else
const bool IsPublished = false;
#endif

Options? options = null;
Session? session = null;
try
{
    options = Options.Parse(args, IsPublished);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help(IsPublished));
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

    // Who starts by icon has no console. A tool's run, a mistyped option and a system that shuts down must not wait for a click.
    if (options is { Shot: null, Simulate: null } && failure.ExitCode == 1 && session is not { IsAskedToEnd: true })
        MessageBox.Show(failure.Message);
    return failure.ExitCode;
}

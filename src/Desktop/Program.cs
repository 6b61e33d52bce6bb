using Quorvan.Desktop;

#if PUBLISHED
const bool IsPublished = true;
#else
const bool IsPublished = false;
#endif

try
{
    var options = Options.Parse(args, IsPublished);
    if (options.WantsHelp)
    {
        Console.WriteLine(Options.Help(IsPublished));
        return 0;
    }

    using var session = new Session(options);
    return options.Simulate is { } seconds ? Simulation.Run(session, seconds) : WindowHost.Run(session);
}
catch (StartFailure failure)
{
    Console.Error.WriteLine(failure.Message);
    return failure.ExitCode;
}

using Quorvan.Workshop;

switch (args)
{
    case ["build"]:
        return AssetBuild.Run(Directory.GetCurrentDirectory());

    default:
        Console.Error.WriteLine("Usage, from the root of the repository: workshop build");
        return 2;
}

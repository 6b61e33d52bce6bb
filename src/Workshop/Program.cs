/*
 * Chooses a tool by the shape of the command line and returns its result as the exit code. Several
 * tools take the current directory as the root of the repository, so the program must be started
 * there.
 */
using Quorvan.Workshop;

switch (args)
{
    case ["build"]:
        return AssetBuild.Run(Directory.GetCurrentDirectory());

    case ["build", "--layouts"]:
        return AssetBuild.Run(Directory.GetCurrentDirectory(), onlyLayouts: true);

    // The options may be empty; the patterns and the file must be given.
    case ["preview", var patterns, var file, .. var options]:
        return ContactSheet.Run(Directory.GetCurrentDirectory(), patterns, file, options);

    case ["figures", var patterns, var file, .. var options]:
        return FigurePreview.Run(patterns, file, options);

    case ["sounds", var prefix, var folder]:
        return SoundRecording.Run(prefix, folder);

    case ["icon", var file]:
        return ProgramIcon.Run(file);

    case ["pack", var folder, var packageFiles, var archive]:
        return PlayersArchive.Run(Directory.GetCurrentDirectory(), folder, packageFiles, archive);

    // Wrong or surplus words end here with 2, which differs from the 1 of a build with problems.
    default:
        string[] usages =
        [
            "build [--layouts]", ContactSheet.Usage, FigurePreview.Usage, SoundRecording.Usage, ProgramIcon.Usage, PlayersArchive.Usage,
        ];
        Console.Error.WriteLine(string.Join("\n  workshop ", usages.Prepend("Usage, from the root of the repository:")));
        return 2;
}

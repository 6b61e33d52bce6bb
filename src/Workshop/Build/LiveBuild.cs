namespace Quorvan.Workshop;

/// <summary>Turns a copy of the assets into the players': without cheats, with adverts and the live settings.</summary>
public static class LiveBuild
{
    public static int Mark(string folder)
    {
        AssetLibrary.Current = new AssetLibrary(folder);
        if (AssetLibrary.Current.Entry(Resource.Kind, "Environment") is { } entry)
            File.WriteAllText(Path.Combine(folder, entry.File), nameof(eEnvironmentType.Live));

        // Anything but exactly that word means a developer's build, so the game itself is asked what it reads.
        Global.ReadEnvironment();
        if (Global.EnvironmentType == eEnvironmentType.Live)
            return 0;

        Console.Error.WriteLine($"error: the resource \"Environment\" in {folder} does not say Live; this build must not go out.");
        return 1;
    }
}

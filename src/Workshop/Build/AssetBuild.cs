using System.Diagnostics;

namespace Quorvan.Workshop;

/// <summary>Turns one kind of content into assets. Every such class of the workshop runs, side by side with the others.</summary>
public interface IAssetMaker
{
    void Make(Workbench bench);
}

/// <summary>Looks for wrong references once all assets are made and <see cref="AssetLibrary.Current"/> holds them.</summary>
public interface IAssetCheck
{
    void Check(Workbench bench);
}

/// <summary>The one build step: make everything, write the index, check everything.</summary>
public static class AssetBuild
{
    /// <param name="onlyLayouts">Nothing but layouts has changed since the last build, so all other assets stay as they are.</param>
    public static int Run(string root, bool onlyLayouts = false)
    {
        var watch = Stopwatch.StartNew();
        var bench = new Workbench(root, Path.Combine(root, "artifacts", "assets"));

        if (onlyLayouts)
            bench.KeepAllBut(Template.Kind);

        Parallel.ForEach(All<IAssetMaker>().Where(maker => !onlyLayouts || maker is LayoutMaker), maker => maker.Make(bench));
        if (bench.Problems.Count == 0)
        {
            bench.WriteIndex();
            AssetLibrary.Current = new AssetLibrary(bench.OutputFolder);
            foreach (var check in All<IAssetCheck>())
                check.Check(bench);
        }

        foreach (var problem in bench.Problems)
            Console.Error.WriteLine(problem);
        Console.WriteLine($"Assets: {bench.Written} files written, {bench.Problems.Count} problems, {watch.Elapsed.TotalSeconds:0.0} s");
        return bench.Problems.Count == 0 ? 0 : 1;
    }

    /// <summary>One instance of each class of the workshop that is a <typeparamref name="T"/>, so that no list has to name them.</summary>
    public static IEnumerable<T> All<T>() => typeof(AssetBuild).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(T)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type)!);
}

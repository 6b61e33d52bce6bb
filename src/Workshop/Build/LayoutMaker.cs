/*
 * Ships the pieces of the layout files and later tests them as loaded assets. AssetBuild runs Make
 * beside the other makers, and Check only if no maker reported a problem and the new library is in
 * place. The two calls come from separate instances, so nothing can be handed over in a field.
 */
namespace Quorvan.Workshop;

/// <summary>Ships every layout and settings asset, then builds each once to find unknown names and unbound fields.</summary>
public sealed class LayoutMaker : IAssetMaker, IAssetCheck
{
    public void Make(Workbench bench)
    {
        // Keys become file names, so "Shop" and "shop" count as one. The first in file order is
        // shipped, the later one reported.
        Dictionary<string, Origin> seen = new(StringComparer.OrdinalIgnoreCase);
        foreach (string file in bench.ContentFiles("", "*.layout"))
        {
            try
            {
                foreach (var (key, label, origin, bytes) in Template.Split(bench.ReadText(file), file))
                {
                    if (seen.TryAdd(key, origin))
                        bench.Ship(Template.Kind, key, bytes, label);
                    else
                        bench.Report(file, origin.Line, $"'{key}' is already defined in {seen[key].File}");
                }
            }
            catch (LayoutException problem)
            {
                // Only this file is given up; the loop goes on, so one build can report several
                // broken files.
                Report(bench, problem);
            }
        }
    }

    public void Check(Workbench bench)
    {
        Launch.Prepare();
        foreach (string key in AssetLibrary.Current.Keys(Template.Kind))
            AssetLibrary.Current.Get<Template>(key).Check().ForEach(problem => Report(bench, problem));

        // A broken layout cannot say what it carries.
        if (bench.Problems.Count > 0)
            return;

        // Problems of checks that ran earlier, such as CodeNameCheck, also keep this from being
        // reached.
        foreach (var popup in PopupsWithoutLayout(typeof(UIBase).Assembly.GetTypes()))
            bench.Report("content/layouts", 0, $"the popup {popup.Name} needs a layout of that name whose top node carries it");
    }

    /// <summary>A popup is loaded by the name of its class.</summary>
    public static IEnumerable<Type> PopupsWithoutLayout(IEnumerable<Type> classes) =>
        from type in classes
        where type.IsSubclassOf(typeof(UIBase)) && !type.IsAbstract
        where !AssetLibrary.Current.Has(Template.Kind, type.Name) || !AssetLibrary.Current.Get<Template>(type.Name).Is(type)
        select type;

    private static void Report(Workbench bench, LayoutException problem) =>
        bench.Report(problem.Origin.File, problem.Origin.Line, problem.Problem);
}

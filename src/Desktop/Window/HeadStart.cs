using System.Runtime;

namespace Quorvan.Desktop;

/// <summary>
/// Reads on other cores what the first pictures and screens need, while the main thread waits for the window and the graphics driver.
/// A failure here is reported when the thing is really asked for.
/// </summary>
internal sealed class HeadStart
{
    private readonly Task<Dictionary<TexturePage, Task<PagePixels>>> pages;
    private readonly Task fileCheck = Task.Run(static () => AssetLibrary.Current.CheckFiles());

    public HeadStart()
    {
        pages = Task.Run(static () => Launch.TitlePages.ToDictionary(page => page, PagePixels.ReadAsync));
        Task.Run(PlanLayouts);
        Task.Run(static () => DataTable.Shipped);
        Task.Run(static () => new TextTemplates().TryFormat("{first}", new Dictionary<string, object> { ["first"] = 1 }, out _));
        Task.Run(static () => Array.ConvertAll(Enum.GetValues<FontFace>(), Fonts.Get));
    }

    /// <summary>What the first pictures show.</summary>
    public Dictionary<TexturePage, Task<PagePixels>> Pages => pages.Result;

    /// <summary>
    /// The runtime notes in the folder which methods a run has needed, and the next run compiles them ahead on another core.
    /// Most of the first load and the first save is compiling.
    /// </summary>
    public static void CompileAhead(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }

    /// <inheritdoc cref="AssetLibrary.CheckFiles"/>
    public void FinishFileCheck() => fileCheck.GetAwaiter().GetResult();

    private static void PlanLayouts()
    {
        Launch.Prepare();
        foreach (string key in Launch.FirstLayouts)
            AssetLibrary.Current.Get<Template>(key).PlanAhead();
    }
}

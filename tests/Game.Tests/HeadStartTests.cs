using System.Reflection;

namespace Quorvan.Tests;

public sealed class HeadStartTests
{
    /// <summary>A window does this on other threads, where touching the stage would race with the game.</summary>
    [Fact]
    public void Planning_the_first_layouts_and_reading_the_tables_needs_no_stage()
    {
        Launch.Prepare();
        var library = AssetLibrary.Current;
        Stage.Current.Dispose();

        _ = new DataTable(DataTable.ReadShipped);
        foreach (string key in Launch.FirstLayouts)
            Template.Read(key, library.ReadBytes(library.Entry(Template.Kind, key)!)).PlanAhead();

        Assert.Null(typeof(Stage).GetField("current", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null));
    }
}

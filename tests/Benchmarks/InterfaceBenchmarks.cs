/*
 * Measures a frame of a large grid, once untouched and once with some texts changing; ShowRows
 * builds the grid during setup, so its cost is not in the returned action.
 */
namespace Quorvan.Tests;

public static class InterfaceBenchmarks
{
    [Benchmark]
    public static Action A_still_interface_of_1000_nodes(HeadlessHost host)
    {
        ShowRows(host);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action An_interface_of_1000_nodes_of_which_20_change(HeadlessHost host)
    {
        // Two texts in each of 250 rows make 500, and every 25th of them makes 20.
        var texts = ShowRows(host).GetAllBelow<Text>().Where((_, i) => i % 25 == 0).ToArray();
        string[] amounts = ["7", "1.23A", "45.6C", "980"];
        var frame = BlankSurface.FrameOf(host);
        return () =>
        {
            // All 20 get the same string, chosen by the frame: frame 7 takes index 7 % 4 = 3,
            // "980".
            foreach (var text in texts)
                text.Content = amounts[Clock.Frame % amounts.Length];
            frame();
        };
    }

    /// <summary>250 rows of four nodes, all in sight; a changed text moves its neighbour.</summary>
    private static Node ShowRows(HeadlessHost host) => host.Show(string.Join('\n',
    [
        "Page fill | Canvas | Grid Columns=5",
        .. Enumerable.Range(0, 250).Select(i => $"""
              Row{i} size=216,38 | Image Sprite=card_slice | Button | Row Spacing=4
                Icon size=32 | Image Sprite=icon_star
                Amount | Text Content={i} Size=24 Fit=Both
                Unit | Text Content=Gold Size=24 Fit=Both
            """),
    ]));
}

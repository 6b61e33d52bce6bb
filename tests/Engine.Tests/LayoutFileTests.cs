/*
 * Checks how layout text becomes nodes and components: measures, reuse by name, bound properties,
 * lists of cells, clones and reported mistakes. The first layout in the text is the one shown;
 * those after it serve as templates which it uses or code asks for. Most tests read the resulting
 * tree, while the check of mistakes only adds the layouts and asks the template for its problems.
 * Card and Step are the types that the texts fill with values.
 */
namespace Quorvan.Tests;

public sealed class LayoutFileTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Boxes_are_measured_as_in_a_design_and_follow_their_pins_on_a_taller_screen()
    {
        var screen = host.Show("""
            Screen size=1080,1920
              Bar box=40,20,1000,100 pin=top
              Tabs box=0,1820,1080,100 pin=bottom,wide pivot=0,0
              Popup mid=540,960 size=900,400
              List fill=10,120,10,100
            """);

        // The screen grows by 400, so its top moves from 960 to 1160 and its bottom to -1160. A
        // box is measured from the upper left corner: the bar's top is 1160 - 20 = 1140. The tabs
        // end at 1820 + 100 = 1920, the old bottom, and stay on the new one. The list keeps its
        // distances: 1160 - 120 = 1040 and -1160 + 100 = -1060.
        screen.Size = new Vector2(1080, 2320);

        Assert.Equal(
            [Box(-500, 1040, 500, 1140), Box(-540, -1160, 540, -1060), Box(-450, -200, 450, 200), Box(-530, -1060, 530, 1040)],
            screen.Children.Select(child => child.WorldRect));
    }

    [Fact]
    public void A_used_layout_is_changed_by_name_and_its_fields_find_their_nodes()
    {
        var card = host.Show("""
            Gold use=Plain | Card Title="Two | words // kept" Extra=@Body/Dot2
              Body
                Dot2 at=0,0
            Plain | Card Title=plain Steps=[
                {Seconds=0.5 Tint=#FF000080}  // the first
                {Seconds=2}]
              Body
                Icon | Witness
                Dot1
            """).Get<Card>()!;

        // Within quotes, neither the bar nor the two slashes have their usual meaning.
        Assert.Equal("Two | words // kept", card.Title);
        // The last two digits of the colour are its alpha, hexadecimal 80 = 128. A step without a
        // tint keeps the default one.
        Assert.Equal([new Step { Seconds = 0.5f, Tint = Color.FromBytes(255, 0, 0, 128) }, new Step { Seconds = 2 }], card.Steps);
        Assert.Equal("Gold/Body/Icon", card.Icon.Node.Path);
        // Dot1 comes from the used layout and Dot2 from the one using it. The array takes in both,
        // and the path in Extra leads to the same node as its second entry.
        Assert.Equal(["Dot1", "Dot2"], card.Dot.Select(dot => dot.Name));
        Assert.Same(card.Dot[1], card.Extra);
    }

    [Fact]
    public void A_child_changes_the_only_node_of_its_name_however_deep_and_through_every_use()
    {
        var popup = host.Show("""
            Popup use=Frame
              Label | Text Content=Hello
              Icon hidden
              Line
                Star size=10
            Frame
              Root
                Title use=Plate
                  Label | Text Size=50
            Plate
              Line | Row
                Icon
                Label | Text Content=OK
            """);

        // Popup reaches through Frame into Plate: Label, Icon and Line are found by name and
        // changed, not added. Only Star is new, and it becomes a child of the Line that was found.
        Assert.Equal(["Popup", "Root", "Title", "Line", "Icon", "Label", "Star"], popup.Branch().Select(node => node.Name));
        var label = popup.GetBelow<Text>()!;
        // The content comes from Popup and the size from Frame, so changes from several levels add
        // up on one component.
        Assert.Equal(("Hello", 50), (label.Content, label.Size));
        Assert.False(popup.Find("Root/Title/Line/Icon")!.IsActive);
    }

    [Fact]
    public void Cells_arrive_in_order_and_none_are_done_at_once()
    {
        var list = host.Show("List\nText | Text");
        List<string> heard = [];
        // With no items there is nothing to wait for, so this is heard before the cells that need
        // a frame.
        new Cells<Text>(list).Add(Array.Empty<int>(), (_, _) => { }).OnDone(() => heard.Add("none"));
        var cells = new Cells<Text>(list).Add(["a", "b", "c"], (cell, word) => cell.Content = word).OnDone(() => heard.Add("three"));
        var gone = new Node("Gone", list);
        var orphans = new Cells<Text>(gone).Add().OnDone(() => heard.Add("orphan"));
        // The parent is gone before its cell arrives. The request then counts as done, but its
        // callback is not called.
        gone.DestroyNow();
        Assert.False(cells.IsDone);

        host.Step();
        Assert.True(cells.IsDone && orphans.IsDone);
        Assert.Equal(["none", "three"], heard);
        Assert.Equal(["a", "b", "c"], list.Children.Select(cell => cell.Get<Text>()!.Content));
    }

    [Fact]
    public void A_clone_has_the_authored_values_not_the_changed_ones()
    {
        var list = host.Show("List\n  Star at=5,0 | Witness");
        list.Children[0].LocalPosition = Vector2.Zero;
        // Empties the diary, so that the assertion below sees only what the clone does.
        Witness.Told();

        var clone = list.Children[0].Clone(list);

        Assert.Equal(5, clone.LocalPosition.X);
        Assert.Equal("Star created, Star enabled", Witness.Told());
    }

    /// <summary>
    /// Each text holds one mistake, and lines count from 1 with blank ones included. Rows with an
    /// unreadable value on Card also lack the nodes it binds, yet one problem is expected: the bad
    /// value is reported alone. The row with the lost path has Dot1 and Icon so that only Extra is
    /// wrong.
    /// </summary>
    [Theory]
    [InlineData("A\n  B | Nonsense", 2, "Nonsense")]
    [InlineData("A\n  B wobble=1", 2, "wobble")]
    [InlineData("A | Witness\n    Colour=red", 2, "Colour")]
    [InlineData("A | Card Steps=[{Seconds=soon}]", 1, "soon")]
    [InlineData("A | Card Steps=[{Tint=#FFFFFF}]", 1, "needs a value for Seconds")]
    [InlineData("A\n\n  B | Card\n    Dot1", 3, "Card.Icon")]
    [InlineData("A | Card Extra=@Lost\n  Dot1\n  Icon | Witness", 1, "Lost")]
    [InlineData("A | Card Next=Lost", 1, "Lost")]
    [InlineData("A\n  B use=Lost", 2, "Lost")]
    [InlineData("A use=B\n  Lable | Text Size=9\nB\n  Label | Text", 2, "no 'Lable'")]
    [InlineData("A use=B\n  Line\n    Lable | Text Size=9\nB\n  Line | Row\n    Label | Text", 3, "no 'Lable'")]
    [InlineData("A use=B\n  Knob hidden\nB\n  On\n    Knob\n  Off\n    Knob", 2, "several 'Knob'")]
    [InlineData("A use=A", 1, "uses itself")]
    [InlineData("A\n  B use=A", 2, "uses itself")]
    public void The_check_names_a_mistake_with_its_line(string layout, int line, string named)
    {
        Assets.AddLayouts(layout);

        var problem = Assert.Single(Assets.FindTemplate("A")!.Check());

        Assert.Equal(line, problem.Origin.Line);
        Assert.Contains(named, problem.Problem);
    }

    /// <summary>
    /// Takes edges with y pointing up, unlike box= in a layout, which takes a corner and a size
    /// with y pointing down.
    /// </summary>
    private static Rect Box(float left, float bottom, float right, float top) => new(new Vector2(left, bottom), new Vector2(right, top));

    /// <summary>
    /// A record, so that the test above can compare steps by value. The required Seconds is what
    /// the check asks for when a step gives only a tint.
    /// </summary>
    private sealed record Step
    {
        public required float Seconds { get; init; }
        public Color Tint { get; init; }
    }

    private sealed class Card : Component
    {
        public string Title { get; set; } = "";
        public Step[] Steps { get; set; } = [];
        public AssetRef Next { get; set; }
        /// <summary>
        /// Bound by the property's name to a node called Icon. It is not nullable, so a missing
        /// node is a mistake, while Extra may stay empty.
        /// </summary>
        [Bind] public Witness Icon { get; set; } = null!;
        [Bind] public Node[] Dot { get; set; } = null!;
        [Bind] public Node? Extra { get; set; }
    }
}

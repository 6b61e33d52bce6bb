/*
 * Checks typing into input fields, from single strokes to syllables that are still being composed.
 * The constructor shows a plain field, a masked one and a button, and records each change the
 * first field reports. Tests then feed strokes and keys, either through the host or straight into
 * Input, where they wait until a step handles them. What counts is which field receives the
 * letters, and that none are lost or doubled when the focus moves.
 */
namespace Quorvan.Tests;

public sealed class InputFieldTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> changes = [];
    private readonly InputField name;

    public InputFieldTests()
    {
        host.Show("""
            Page fill | Canvas
              Name use=TextInput box=0,0,400,96 | InputField MaxLength=40
              Secret use=TextInput box=0,200,400,96 | InputField IsMasked
              Elsewhere box=0,400,400,96 | Button
            """);
        name = host.Find("Name").Get<InputField>()!;
        name.Changed += changes.Add;
        // One frame passes before any test begins, so that the fields are up when they are tapped
        // or focused.
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Strokes_edit_at_the_caret_and_only_real_changes_are_told()
    {
        host.Type("Name", "lamp");
        host.Device.Clipboard = "<s>\n";
        // Starting from "lamp" with the caret at its end: Delete finds nothing, Left and Backspace
        // give "lap", Backspace at the start finds nothing, Delete gives "ap", and Paste drops the
        // line break. Strokes without effect report no change, and neither does SetSilently.
        foreach (var edit in (Edit[])[Edit.Delete, Edit.Left, Edit.Backspace, Edit.Home, Edit.Backspace, Edit.Delete, Edit.Paste])
            Input.FeedStroke(new Stroke(edit));
        host.Step();
        name.SetSilently(name.Value + "!");

        Assert.Equal(["lamp", "lap", "ap", "<s>ap"], changes);
        // The angle brackets must show as typed and not be read as markup.
        Assert.True(host.Draw().Shows("<s>ap!"));
    }

    [Fact]
    public void Only_the_field_that_was_tapped_last_takes_letters_and_keeps_them_from_the_hot_keys()
    {
        host.Type("Name", "a");
        host.Type("Secret", "wick");
        // While a field has the focus, a pressed key does not reach PressedKey. Once the button is
        // tapped no field is focused, and the same key comes through.
        host.PressKey(Key.R);
        Assert.Null(Input.PressedKey);
        Assert.Equal(("a", "****"), (name.Value, host.Read("Secret/Typed")));

        host.Tap("Elsewhere");
        host.PressKey(Key.R);
        Assert.Equal((Key.R, null), (Input.PressedKey, InputField.Focused));
    }

    [Fact]
    public void Letters_and_keys_that_come_within_one_slow_frame_keep_their_order()
    {
        var secret = host.Find("Secret").Get<InputField>()!;
        // Return moves the focus in the middle of the queue. "wick" lands in the second field only
        // if the strokes and the key are handled in the order they were fed, not by kind.
        name.Submitted += secret.Focus;
        name.Focus();
        Input.FeedStroke(new Stroke(Edit.Insert, "Mara"));
        Input.FeedKey(Key.Return);
        Input.FeedStroke(new Stroke(Edit.Insert, "wick"));
        host.Step(3);

        Assert.Equal(("Mara", "wick"), (name.Value, secret.Value));
    }

    [Fact]
    public void A_long_line_is_cut_at_its_limit_and_slides_to_keep_the_caret_in_view()
    {
        host.Type("Name", new string('W', 50));

        Assert.Equal(40, name.Value.Length);
        // Forty wide letters are longer than the field, so the text slides until the caret's right
        // edge meets that of the view.
        Assert.Equal(host.Find("Name/View").WorldRect.Max.X, host.Find("Name/Caret").WorldRect.Max.X, 0.01f);
    }

    /// <summary>Some input methods send what they were composing when the focus goes, others drop it.</summary>
    [Theory]
    [InlineData("글")]
    [InlineData]
    public void A_syllable_is_seen_while_it_is_composed_and_stays_in_its_own_field_once(params string[] late)
    {
        var secret = host.Find("Secret").Get<InputField>()!;
        host.Tap("Name");
        Compose("ㅎ", "하", "한", "");
        Input.FeedStroke(new Stroke(Edit.Insert, "한"));
        Compose("ㄱ", "그", "글");
        // This Backspace comes while a syllable is being composed and must leave the finished one
        // before it alone.
        Input.FeedStroke(new Stroke(Edit.Backspace));
        host.Step();
        Assert.True(host.Draw().Shows("한글"));

        // Moving the focus keeps the half-composed syllable in the first field. If the input
        // method then sends it again as an insert, that must neither double it there nor put it
        // into the second field.
        host.Tap("Secret");
        Compose("");
        Array.ForEach(late, letters => Input.FeedStroke(new Stroke(Edit.Insert, letters)));
        Compose("ㄱ", "가");
        // The second field's value already holds the syllable in progress, masked as one star, and
        // it survives hiding the page.
        Assert.Equal(("한글", "가", "*"), (name.Value, secret.Value, host.Read("Secret/Typed")));

        host.Find("Page").SetActive(false);
        Assert.Equal("가", secret.Value);
    }

    [Fact]
    public void A_full_field_takes_no_syllable_and_leaves_none_to_the_next()
    {
        // All 40 places are taken, so the syllable is refused. Its late insert arrives after the
        // focus has moved and must not end up in the second field.
        host.Type("Name", new string('W', 40));
        Compose("ㄱ", "글");
        host.Tap("Secret");
        Input.FeedStroke(new Stroke(Edit.Insert, "글"));
        host.Step();

        Assert.Equal((new string('W', 40), ""), (name.Value, host.Find("Secret").Get<InputField>()!.Value));
    }

    private void Compose(params string[] steps)
    {
        // All steps are fed before the single frame, so they are handled within it, in order.
        Array.ForEach(steps, letters => Input.FeedStroke(new Stroke(Edit.Compose, letters)));
        host.Step();
    }
}

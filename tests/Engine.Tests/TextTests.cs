/*
 * Shows a single text in a layout and checks its content, log level, size and the pieces it is
 * drawn in. The constructor fills an English and a Korean table, some entries broken on purpose;
 * Show builds a page with a label 220 by 400 units in size, and host.Draw returns the pieces with
 * their positions. Tests set variables on the returned Text, and reading Content gives the
 * finished string.
 */
namespace Quorvan.Tests;

public sealed class TextTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public TextTests()
    {
        Localization.UseTable(
            Localization.MainTable, "en", ("day", "d"), ("hour", "h"), ("minute", "m"), ("second", "s"), ("lamp", "lamp"),
            ("count", "{0} of {thing}"), ("left", "{short:timespan()}"), ("open", "{oops"),
            ("odd", "{short:unknown()}"), ("brace", @"\{a\}"));
        Localization.UseTable(Localization.MainTable, "ko", ("lamp", "등불"), ("count", "{thing} {0}개"));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_first_letters_stand_where_they_will_in_the_whole_text()
    {
        var text = Show("Content=\"Welcome <color=#FF0000>back</color>\" Size=40 Wraps");
        var whole = host.Draw().Texts.Select(piece => piece.Position).ToList();

        text.VisibleLetters = 10;
        var pieces = host.Draw().Texts;
        // "Welcome back" without its tags has 12 letters, the blank included. Ten of them end in
        // "ba", and the positions stay those of the full layout, so a text typed out letter by
        // letter does not jump.
        Assert.Equal(12, text.LetterCount);
        Assert.Equal("ba", pieces[^1].Text);
        Assert.Equal(whole, pieces.Select(piece => piece.Position));
    }

    [Fact]
    public void An_entry_and_the_entries_in_it_follow_the_locale_also_while_hidden()
    {
        var text = Show("Key=count").Set("0", 3).Set("thing", new TextEntry("lamp")).Set("unused", 1.5f);
        // The entry for "lamp" is itself looked up in the current locale, and a variable that the
        // text doesn't name is ignored.
        Assert.Equal("3 of lamp", text.Content);

        text.SetActive(false);
        Localization.Locale = "ko";
        Assert.Equal("등불 3개", text.Content);
        Assert.Equal("{0} of {thing}", Localization.Raw("count", locale: "en"));
    }

    /// <summary>
    /// The second unit is the one right below the largest and is left out when zero: a day and ten
    /// minutes give "1d", not "1d 10m". Time that has run out shows as "0s".
    /// </summary>
    [Theory]
    [InlineData("1.05:10:00", "1d 5h")]
    [InlineData("1.00:10:00", "1d")]
    [InlineData("02:30:15", "2h 30m")]
    [InlineData("00:30:15", "30m 15s")]
    [InlineData("00:30:00", "30m")]
    [InlineData("-00:00:09", "0s")]
    public void Time_left_shows_its_two_largest_units(string left, string shown) =>
        Assert.Equal(shown, Show("Key=left").Set("short", new TimeSpanVariable(host.Now + TimeSpan.Parse(left))).Content);

    /// <summary>
    /// "count" fails for want of its variables, "open" for its missing brace, "odd" for an unknown
    /// function. An unknown key shows itself and is an error, while escaped braces are sound and
    /// log nothing.
    /// </summary>
    [Theory]
    [InlineData("count", "{0} of {thing}", LogLevel.Warning)]
    [InlineData("open", "{oops", LogLevel.Warning)]
    [InlineData("odd", "{short:unknown()}", LogLevel.Warning)]
    [InlineData("nowhere", "nowhere", LogLevel.Error)]
    [InlineData("brace", "{a}", null)]
    public void A_broken_entry_shows_as_written_and_is_logged(string key, string shown, LogLevel? level)
    {
        Assert.Equal(shown, Show($"Key={key}").Set("short", 1).Content);
        Assert.Equal(level, Log.Recent.LastOrDefault()?.Level);
        host.TakeErrors();
    }

    [Theory]
    [InlineData("The lamps stay lit", "The lamps|stay lit")]
    [InlineData("등불은 저희가 지킬게요", "등불은 저희가|지킬게요")]
    [InlineData("The moths are out for a walk again", "The moths|are out for|a walk again")]
    [InlineData(@"a\n\nb", "a|b")]
    [InlineData("WWWWWWWWW", "WWWWWW|WWW")]
    [InlineData("<color=#FF0000FF>red<s>cut</s></color>1<2>", "red|cut|—|1<2>")]
    [InlineData("2×3 ⌘", "2|×|3 ?")]
    [InlineData("1.1I 10O IO", "1.1\uE000 10o IO")]
    public void Lines_break_at_blanks_and_pieces_at_tags_and_borrowed_signs(string content, string pieces)
    {
        Show($"Content=\"{content}\" Size=40 Wraps");
        Assert.Equal(pieces, string.Join('|', host.Draw().Texts.Select(piece => piece.Text)));
    }

    [Fact]
    public void A_long_text_shrinks_into_its_box_but_not_below_its_least_size()
    {
        var text = Show("Content=\"Welcome back again\" Size=40 MinSize=20 Align=Right");
        Assert.InRange(text.ShownSize, 21, 39);
        // The box is 2.2 world units wide around the middle, so its left edge is at -1.1. A
        // right-aligned text that begins this close to it was shrunk no further than needed.
        Assert.InRange(host.Draw().Texts[0].Position.X, -1.1f, -0.98f);

        text.Content += " and again and again";
        Assert.Equal(20, text.ShownSize);
        Assert.True(text.Overflows);
    }

    [Fact]
    public void The_layout_check_finds_an_unknown_key()
    {
        Assets.AddLayouts("Label | Text Key=lmap");
        Assert.Contains("lmap", Assert.Single(Assets.FindTemplate("Label")!.Check()).Problem);
    }

    /// <summary>
    /// The values are pasted into the layout line as they are, so callers write the quotes round a
    /// text with blanks.
    /// </summary>
    private Text Show(string values) => host.Show($"Page fill | Canvas\n  Label size=220,400 | Text {values}").GetBelow<Text>()!;
}

/*
 * Feeds single lines of code to CodeNameCheck and compares the sounds, texts and layouts it
 * reports as unknown.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

public sealed class CodeNameCheckTests
{
    [Theory]
    [InlineData("""Play("sfx_no_such");""", "there is no sound 'sfx_no_such'")]
    [InlineData("""const string Short = "toast_9999";""", "there is no text 'toast_9999'")]
    [InlineData("""Localizing.Get("no_such");""", "there is no text 'no_such'")]
    [InlineData("""Label.Key = isOpen ? "toast_0011" : "no_such";""", "there is no text 'no_such'")]
    [InlineData("""UI.ShowPopup("UIMisspelt");""", "there is no layout 'UIMisspelt'")]
    [InlineData("""Label.Key = $"toast_{number}"; UI.ShowPopup("UISettings");""", null)]
    public void A_name_that_nothing_has_is_reported_with_its_line(string line, string? fault)
    {
        using var host = new HeadlessHost();

        // The comment put in front moves the tested line to 2, which shows that lines are counted
        // from 1. A null fault stands for an empty list, as with a key put together at run time.
        Assert.Equal(fault is null ? [] : [(2, fault)], CodeNameCheck.Faults("// A class.\n" + line));
    }
}

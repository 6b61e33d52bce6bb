/*
 * Checks how statuses, keys and times become text. The host field is initialised before the
 * constructor body runs, so the stage exists when the small English and Korean tables are
 * registered on top of it.
 */
namespace Quorvan.Tests;

public sealed class LocalizingTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public LocalizingTests()
    {
        Localization.UseTable(Localization.MainTable, "en", ("status_Attack", "Attack"), ("hour", "h"), ("line", "{status} {sign}{value}"));
        Localization.UseTable(Localization.MainTable, "ko", ("status_Attack", "공격력"), ("line", "{status} {sign}{value}"));
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_status_reads_with_its_own_sign_and_unit()
    {
        Assert.Equal("Attack <color=#6ddcacff>+12%</color>", Localizing.Get(eStatus.AttackRate, 12, "#6ddcacff"));
        // A status of None has an empty name, so the space between {status} and {sign} leads the
        // line.
        Assert.Equal(" +5%", Localizing.Get(eStatus.None, 5));
        Assert.Equal("x1.23A%", Localizing.GetValue(eStatus.SkillDamageRate, 1234));
        Assert.Equal("+2h", Localizing.GetValue(eStatus.IdleRewardTime, 2));
        Assert.Equal("+12.35%", Localizing.GetValue(eStatus.GoldRate, 12.3456, digits: 2));
        // Values from a thousand on are shortened with a letter before rounding: 1234.5 is 1.2345
        // thousand and gives 1.23A.
        Assert.Equal("+1.23A%", Localizing.GetValue(eStatus.GoldRate, 1234.5, digits: 2));
    }

    [Fact]
    public void A_status_line_on_screen_follows_the_language()
    {
        var text = host.Show("Line | Text Key=line").Get<Text>()!.Set(eStatus.AttackRate, 1500);
        Assert.Equal("Attack +1.5A%", text.Content);

        // Setting the locale must be enough, as the text is not set again.
        Localization.Locale = "ko";
        Assert.Equal("공격력 +1.5A%", text.Content);
    }

    [Fact]
    public void A_missing_text_shows_as_its_key_and_is_logged()
    {
        Assert.Equal("nowhere", Localizing.Get("nowhere"));
        Assert.EndsWith("nowhere", Assert.Single(host.TakeErrors()).Message);
    }

    /// <summary>
    /// The time left is 1 h 5 min 3.5 s; the hour and the half second are dropped.
    /// </summary>
    [Fact]
    public void A_countdown_shows_minutes_and_seconds_only() =>
        Assert.Equal("05:03", (host.Now + new TimeSpan(0, 1, 5, 3, 500)).ToStringWithColon());
}

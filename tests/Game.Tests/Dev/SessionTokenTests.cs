/*
 * Exercises an account list that writes its tokens to a folder apart from the list file. Both
 * paths lie in one temporary folder, and xUnit builds a new instance of the class per test, so
 * nothing carries over. Reading back through a second SessionTokenData shows what was really
 * saved.
 */
namespace Quorvan.Tests;

public sealed class SessionTokenTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    private string ListPath => folder.File("accounts.json");
    private string Secrets => folder.File("secrets");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Tokens_are_kept_apart_from_the_shared_list_where_only_the_user_can_read_them()
    {
        var accounts = new SessionTokenData(ListPath, Secrets);
        accounts.Upsert("tester", 1, "player-1", "a-secret");
        accounts.Save();

        Assert.DoesNotContain("a-secret", File.ReadAllText(ListPath));
        // Unix file modes can't be read on Windows. Single also demands that one saved account
        // leaves exactly one file among the secrets.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Directory.GetFiles(Secrets).Single()));
        Assert.Equal("player-1", new SessionTokenData(ListPath, Secrets).FindValueByToken("a-secret")?.CloudID);
        // With another secrets folder the list still knows the player, but the token reads as
        // empty.
        Assert.Equal("", new SessionTokenData(ListPath, folder.Path).FindValueByID("player-1")?.Token);
    }

    [Fact]
    public void A_new_label_overwrites_its_namesake_and_a_token_held_twice_is_an_error()
    {
        var accounts = new SessionTokenData(ListPath, Secrets);
        accounts.Upsert("a", 0, "player-a", "token-a");
        accounts.Upsert("b", 1, "player-b", "token-b");

        accounts.ChangeKey("a", "b");
        // The renamed account keeps token-a and replaces the old "b", so two accounts become one
        // and token-b is gone.
        Assert.Equal(("b", 1, false), (accounts.FindKPByToken("token-a").Key, accounts.Count, accounts.HasToken("token-b")));
        Assert.Null(accounts.FindValueByToken("token-b"));

        accounts.Upsert("c", 0, "player-c", "token-a");
        Assert.Throws<InvalidOperationException>(() => accounts.FindKPByToken("token-a"));
    }
}

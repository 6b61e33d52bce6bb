/*
 * Damages, swaps or removes the files of a linked player's cloud folder and checks that he keeps
 * his progress, that the right failure is reported and that the folder can be used again. The
 * constructor plays a first run, which leaves a linked player, the paths of his files and the
 * bytes of an older save. A test then plants some damage, mostly starts the same Computer again,
 * and compares the player, his mark and the message shown. Mark reads static game state, so it
 * belongs to whichever Computer is running.
 */
using System.Diagnostics;

namespace Quorvan.Tests;

/// <summary>
/// The cloud folder of a linked player, in the hands of somebody who does not know the passphrase. A save is known by what the player
/// has paid.
/// </summary>
public sealed class HostileFolderTests : IDisposable
{
    private const string Name = "Mara";
    /// <summary>
    /// The older save kept in oldSave holds 5, and the first run ends at 7, so the mark tells which
    /// of the two was loaded.
    /// </summary>
    private const int OldMark = 5, NewMark = 7;

    private readonly TemporaryFolder folder = new();
    /// <summary>
    /// Holds what must lie beyond the cloud folder: the target of a planted link, and the cloud
    /// folder itself while it is "missing".
    /// </summary>
    private readonly TemporaryFolder outside = new();
    private readonly Computer home;
    /// <summary>
    /// Noted while the files are intact, because the tests delete or replace them and FileOf could
    /// then find none, or a wrong one.
    /// </summary>
    private readonly string marker, account, identity, save, player;
    private readonly byte[] oldSave;

    public HostileFolderTests()
    {
        home = new Computer(folder.Path);
        home.Play(hour: 13);
        Mark = OldMark;
        Link(home, Name, Computer.Passphrase);
        // The save has to be written before its path and bytes are read in the next lines. The
        // mark is raised only after that, so the kept bytes hold the old one.
        UserContainer.I.Save(true);
        (marker, account, identity, save) = (FileOf("folder"), FileOf("account"), FileOf("identity"), FileOf("save"));
        (player, oldSave) = (AuthManager.GetCloudUserID(), File.ReadAllBytes(save));
        Mark = NewMark;
        home.Quit();
    }

    /// <summary>
    /// Pairs each popup's text key with the error it reports, so that ReadMessage can turn shown
    /// text back into an error.
    /// </summary>
    private static (string Key, string Error)[] Messages =>
    [
        ("popup_cloud_failed", AccountErrors.Unreachable),
        ("popup_cloud_emptied", AccountErrors.Emptied),
        ("popup_cloud_damaged", AccountErrors.Incomplete),
        ("popup_cloud_other_copy", AccountErrors.OtherCopy),
    ];

    private static int Mark { get => UserContainer.UserAccount.PaidCash; set => UserContainer.UserAccount.PaidCash = value; }
    private string Precious => outside.File("precious");

    public void Dispose()
    {
        home.Dispose();
        folder.Dispose();
        outside.Dispose();
    }

    [Theory]
    [InlineData("a link to a file outside", AccountErrors.Incomplete)]
    [InlineData("a pipe", AccountErrors.Incomplete)]
    [InlineData("a folder", AccountErrors.Incomplete)]
    [InlineData("a huge file", AccountErrors.Incomplete)]
    [InlineData("a forged save", AccountErrors.Incomplete)]
    [InlineData("another player's save", AccountErrors.Incomplete)]
    [InlineData("no save", AccountErrors.Incomplete)]
    [InlineData("no account", AccountErrors.Incomplete)]
    [InlineData("its own copy cut short", null)]
    [InlineData("no name of the folder", AccountErrors.Emptied)]
    [InlineData("nothing", AccountErrors.Emptied)]
    [InlineData("no folder", AccountErrors.Unreachable)]
    public void Whatever_lies_in_the_folder_the_game_goes_on_and_its_player_is_told_once_and_can_mend_it(string find, string? message)
    {
        // Both finds belong to one pattern, so the case is left out for these two on Windows only;
        // the pipe needs the mkfifo program.
        if (OperatingSystem.IsWindows() && find is "a pipe" or "a link to a file outside")
            return;

        // Written before the planting, as a planted link points to it. The last assertion shows
        // that nothing was written through the link.
        File.WriteAllText(Precious, "mine");
        Plant(find);
        home.Play(hour: 15);
        // The damaged copy must not replace the computer's own progress, so the mark is still 7.
        Assert.Equal((NewMark, message), (Mark, ReadMessage()));
        UserContainer.I.Save(true);
        // The second save meets the same trouble or has mended it; either way there is no second
        // message.
        Assert.Null(ReadMessage());

        // Only a folder that was moved away comes back here. Other damage stays, so the game
        // itself must have put it right.
        PutBack();
        Mark++;
        home.Quit();
        home.Play(hour: 16);
        Assert.Equal((player, NewMark + 1, null), (AuthManager.I.PlayerId, Mark, ReadMessage()));
        // The mark is 8 by now. Finding it in the cloud copy proves that saving works again, not
        // just that the local progress survived.
        Assert.Contains($"\"PaidCash\":{Mark}", home.Cloud.Load("user_data_account"));
        Assert.Equal("mine", File.ReadAllText(Precious));
    }

    [Fact]
    public void A_folder_that_was_missing_at_the_start_is_used_again_when_it_is_back()
    {
        Plant("no folder");
        home.Play(hour: 15);
        Assert.Equal(AccountErrors.Unreachable, ReadMessage());
        PutBack();
        Mark++;
        // The limit is one save interval plus a second, so the game has to find the folder again
        // by itself, without a restart.
        home.Host.RunUntil(() => AuthManager.I.IsAccountLinked(AuthManager.eIdentity.Google), GameTime.CLOUD_SAVE_MINUTES * 60 + 1);

        Assert.Contains($"\"PaidCash\":{Mark}", home.Cloud.Load("user_data_account"));
    }

    [Fact]
    public void A_folder_that_is_mounted_elsewhere_is_known_among_a_thousand_planted_names()
    {
        // The part of the marker's name after the prefix. Replacing it gives planted files that
        // differ from the real marker only there.
        string end = Path.GetFileName(marker)["dev-folder-".Length..];
        // Makes 1002 ids: an empty one, a short one and a thousand of 32 digits, such as 7 with 31
        // zeros before it.
        string[] planted = ["", "0", .. Enumerable.Range(0, 1000).Select(number => $"{number:D32}")];
        Array.ForEach(planted, id => File.WriteAllText(marker.Replace(end, id), ""));

        home.Start(hour: 15, () =>
        {
            // The remembered value is moved to a key with another ending, as if the folder had
            // been known under a different path. It must be copied before the key is deleted.
            string path = Preferences.Keys.Single(key => key.StartsWith("cloud_folder.", StringComparison.Ordinal));
            Preferences.SetString(path + "-before", Preferences.GetString(path));
            Preferences.DeleteKey(path);
        });
        home.Game.EnterGame();

        Assert.Equal((player, NewMark), (AuthManager.I.PlayerId, Mark));
    }

    [Fact]
    public void A_folder_that_comes_and_goes_all_day_leaves_one_message_for_a_player_who_is_away()
    {
        home.Play(hour: 15);
        // Three outages pass without anybody answering a popup, yet only one message may be
        // waiting at the end.
        for (int times = 0; times < 3; times++)
        {
            Plant("no folder");
            UserContainer.I.Save(true);
            home.Host.Run(1);
            PutBack();
            UserContainer.I.Save(true);
            home.Host.Run(1);
        }

        Assert.Equal(AccountErrors.Unreachable, ReadMessage());
        Assert.Null(ReadMessage());
    }

    [Theory]
    [InlineData("SelectCurrentButton", NewMark)]
    [InlineData("SelectNewButton", OldMark)]
    public void An_older_copy_that_was_put_back_is_taken_only_if_the_player_says_so(string side, int kept)
    {
        File.WriteAllBytes(save, oldSave);

        // Start is used instead of Play because the question about the two copies comes before the
        // game is entered.
        home.Start(hour: 15);
        home.Choose(side);
        home.Game.WaitForScene("Game");

        Assert.Equal(kept, Mark);
    }

    [Fact]
    public void A_folder_that_takes_no_files_keeps_nobody_from_the_save_that_he_has_chosen()
    {
        File.WriteAllBytes(save, oldSave);
        home.Start(hour: 15);
        // Spoils just the deletion of the save in the folder, so the choice has to hold although
        // the rejected copy stays there.
        home.Cloud.Spoils = call => call == "delete save";
        home.Cloud.Failure = new RequestFailedException(AccountErrors.Unwritable);
        home.Choose("SelectCurrentButton");
        home.Game.WaitForScene("Game");
        Assert.Equal(NewMark, Mark);

        home.Quit();
        // The new run gets a new FaultyCloud that spoils nothing, and it must come up with the
        // chosen save without asking again.
        home.Play(hour: 16);
        Assert.Equal(NewMark, Mark);
    }

    [Fact]
    public void A_copy_that_comes_from_elsewhere_during_the_game_is_left_alone_and_told_of_once()
    {
        home.Play(hour: 15);
        File.WriteAllBytes(save, oldSave);

        UserContainer.I.Save(true);
        Assert.Equal(AccountErrors.OtherCopy, ReadMessage());
        UserContainer.I.Save(true);
        Assert.Null(ReadMessage());
        // Compared byte for byte: neither of the two saves may have touched the foreign copy.
        Assert.Equal(oldSave, File.ReadAllBytes(save));
    }

    [Theory]
    [InlineData("made with another passphrase", AccountErrors.WrongPassphrase)]
    [InlineData("another name's", AccountErrors.WrongPassphrase)]
    [InlineData("cut short", AccountErrors.Incomplete)]
    [InlineData("gone", null)]
    public void A_name_whose_file_was_exchanged_signs_nobody_in(string find, string? problem)
    {
        byte[] whole = File.ReadAllBytes(identity);
        // The name has to be free before the laptop can create it anew with another passphrase.
        File.Delete(identity);
        using var laptop = new Computer(folder.Path);
        laptop.Play(hour: 15);
        if (find == "made with another passphrase")
            Link(laptop, Name, "a stranger's");
        else if (find == "another name's")
            Link(laptop, "Nora", Computer.Passphrase);
        else if (find == "cut short")
            File.WriteAllBytes(identity, whole[..^1]);
        // With the first identity deleted, the only one found is the laptop's own, which now takes
        // the place of the missing file.
        if (find == "another name's")
            File.Move(FileOf("identity"), identity);

        var proof = laptop.Cloud.ProveIdentityAsync(Name, Computer.Passphrase);

        // A missing file is no error, so the exception is null for "gone".
        Assert.Equal(problem, proof.Exception?.InnerException?.Message);
        // A task still running has no exception either, so completion is checked separately.
        Assert.True(proof.IsCompleted);
    }

    [Fact]
    public void A_save_that_arrived_although_the_network_reported_a_failure_is_known_as_this_computers_own()
    {
        home.Play(hour: 15);
        string signIn = home.Cloud.SignInKey("default");
        Plant("no folder");
        UserContainer.I.Save(true);
        // The entry lists copies separated by spaces, and the last is the one the failed save has
        // just tried: "a b c" gives "c".
        string tried = home.Store.Read()[signIn + ".copies"].Split(' ')[^1];
        // Takes the first message away, so that the null further down speaks for the later save
        // alone.
        Assert.Equal(AccountErrors.Unreachable, ReadMessage());
        PutBack();
        byte[] key = Convert.FromHexString(Preferences.GetString(signIn));
        // Writes the file that the failed save would have left, sealed with the player's own key
        // and the id of that try. It holds no account data, so the mark found at the end must come
        // from the next save.
        File.WriteAllBytes(save, Seal.Close(key, $"save-{player}", tried, """{ "user_data_basic": "{}" }"""u8));

        Mark++;
        UserContainer.I.Save(true);

        Assert.Null(ReadMessage());
        Assert.Contains($"\"PaidCash\":{Mark}", home.Cloud.Load("user_data_account"));
    }

    [Fact]
    public void Nobody_is_signed_out_whose_name_has_been_deleted_from_the_folder_meanwhile()
    {
        home.Play(hour: 15);
        File.Delete(identity);
        home.TapInSettings("LogoutButton");
        home.Game.Tap("UIAccountSignOut/OkButton");

        home.Acknowledge("popup_sign_out_failed");
        // The unchanged mark shows that the refused sign-out has left the player and his progress
        // in place.
        Assert.Equal(NewMark, Mark);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_merged_player_whose_heir_is_missing_or_by_old_files_himself_cannot_sign_in_until_that_is_mended(bool isMissing)
    {
        home.Play(hour: 15);
        var cloud = home.Cloud;
        // Both players' keys are noted before the merges, as the test puts them back to sign in
        // with them again.
        string key = Preferences.GetString(cloud.SignInKey("default"));
        string other = (await cloud.SignInAnonymouslyAsync("link"))!.Id;
        string otherKey = Preferences.GetString(cloud.SignInKey("link"));
        string otherAccount = Directory.GetFiles(folder.Path, "*account-*").Single(file => file != account);
        // The account file is kept in both states, before and after the merge, so that either can
        // be put back later.
        byte[] living = File.ReadAllBytes(otherAccount);
        await cloud.DeleteAccountAsync("link", heirProfile: "default");
        byte[] merged = File.ReadAllBytes(otherAccount);

        File.WriteAllBytes(otherAccount, living);
        Preferences.SetString(cloud.SignInKey("link"), otherKey);
        await cloud.DeleteAccountAsync("default", heirProfile: "link");
        // Either the heir's file is gone, or its older state names the first player as heir. Then
        // the two point at each other and following them would never end.
        if (isMissing)
            File.Delete(otherAccount);
        else
            File.WriteAllBytes(otherAccount, merged);
        Preferences.SetString(cloud.SignInKey("default"), key);

        var failure = await Assert.ThrowsAsync<CloudSaveException>(() => cloud.SignInAnonymouslyAsync("default"));
        Assert.Equal(AccountErrors.Incomplete, failure.Message);
        await cloud.RenewAsync("default");
        // After the renewal a missing heir is signed in under his own id, while the circle ends
        // with the first player himself.
        Assert.Equal(isMissing ? other : player, (await cloud.SignInAnonymouslyAsync("default"))!.Id);
    }

    /// <summary>
    /// Links without any popups. AuthManager.I belongs to the running game, so the given computer
    /// must be the one now running, and the linked player is handed over by hand.
    /// </summary>
    private static void Link(Computer computer, string name, string passphrase)
    {
        string token = computer.Cloud.CreateIdentityAsync(name, passphrase).Result;
        AuthManager.I.Player = computer.Cloud.LinkAsync(AuthManager.I.Profile, AuthManager.eIdentity.Google, token).Result;
    }

    /// <summary>
    /// Throws unless exactly one file of the kind lies in the folder, so a second player's file has
    /// to be removed or moved first.
    /// </summary>
    private string FileOf(string kind) => Directory.GetFiles(folder.Path, $"*{kind}-*").Single();

    private void Plant(string find)
    {
        // These cases leave the save in place or cut it short and return; all others put something
        // else at its path.
        switch (find)
        {
            case "no account":
                File.Delete(account);
                return;
            case "its own copy cut short":
                File.WriteAllBytes(save, File.ReadAllBytes(save)[..500]);
                return;
            case "no name of the folder":
                File.Delete(marker);
                return;
            case "nothing":
                Array.ForEach(Directory.GetFiles(folder.Path), File.Delete);
                return;
            case "no folder":
                Directory.Move(folder.Path, outside.File("folder"));
                return;
        }

        // The path must be free for what follows. For "no save" no branch matches, so the deletion
        // is all that happens. The huge file gets its length of 2 GiB without any content being
        // written.
        File.Delete(save);
        if (find == "a link to a file outside")
            File.CreateSymbolicLink(save, Precious);
        else if (find == "a pipe")
            Process.Start("mkfifo", save).WaitForExit();
        else if (find == "a folder")
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(save).FullName, "inside"), "");
        else if (find == "a huge file")
            using (var file = File.Create(save))
                file.SetLength(2L << 30);
        else if (find == "a forged save")
            StateFile.Write(save, new Dictionary<string, string> { ["user_data_basic"] = """{"Stage":999}""" });
        else if (find == "another player's save")
            CreateSaveOfStranger();
    }

    private void CreateSaveOfStranger()
    {
        using var stranger = new Computer(folder.Path);
        stranger.Play(hour: 14);
        stranger.Quit();
        // The player's own save is already deleted, so the stranger's is the only one found. It is
        // valid for its owner but now bears the wrong name.
        File.Move(FileOf("save"), save);
    }

    private void PutBack()
    {
        // Does nothing while the folder is in its place, so it may follow any kind of damage.
        if (!Directory.Exists(folder.Path))
            Directory.Move(outside.File("folder"), folder.Path);
    }

    /// <summary>Of what failure the player is told, if of any. He answers with OK.</summary>
    private string? ReadMessage()
    {
        // Gives a popup one second of game time to appear; after the answer, another second lets
        // it close.
        home.Host.Run(1);
        if (!home.Host.IsShown("UIPopup/MessageText"))
            return null;

        string text = home.Host.Read("UIPopup/MessageText");
        home.Game.Tap("UIPopup/OkButton");
        home.Host.Run(1);
        // Formats each known error as the game would and looks for the same text. Unknown text is
        // returned as it stands, so a failed assertion shows it.
        return Messages.Where(message => text == AccountErrors.Format(message.Key, new IOException(message.Error))).Select(message => message.Error)
            .FirstOrDefault(text);
    }
}

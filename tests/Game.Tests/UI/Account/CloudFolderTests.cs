/*
 * Runs the game headless against a real folder on disk and checks that linking, merging and
 * signing in end with the right save and player, even when a cloud call fails or the game is
 * killed midway. TestPlayer is handed Connect, which puts a FaultyCloud on the shared temporary
 * folder and a chooser that answers with a fixed name. ChangeDevice swaps in a second device on
 * the same folder, while Restart kills the game and signs in again. Link works the popups as a
 * player would. Both device and cloud are replaced during a test, so read the fields afresh
 * instead of keeping an old value.
 */
using System.Runtime.InteropServices;

namespace Quorvan.Tests;

/// <summary>Accounts and merges on the records alone, without a scene. A save is known by its stage.</summary>
public sealed class CloudFolderTests : IDisposable
{
    /// <summary>
    /// The name holds a path step, so using it raw in a file path would lead out of the folder.
    /// OwnSide keeps the progress of the device that links now, OtherSide takes that of the
    /// identity's first owner.
    /// </summary>
    private const string Name = "../Mara", OwnSide = "SelectCurrentButton", OtherSide = "SelectNewButton";
    /// <summary>
    /// The stages must differ, as they alone tell which save survived a merge: 5 is the linking
    /// device's, 40 the earlier owner's.
    /// </summary>
    private const int OwnStage = 5, OtherStage = 40;

    private readonly TemporaryFolder folder = new();
    private TestPlayer device;
    /// <summary>
    /// Set by Connect, which puts a new one here whenever it runs.
    /// </summary>
    private FaultyCloud cloud = null!;

    /// <summary>
    /// The folder's field initializer has run before this, so Connect finds a path to work on.
    /// </summary>
    public CloudFolderTests() => device = new TestPlayer(Connect);

    /// <summary>Null stands for a kill right after the call has taken effect.</summary>
    public static TheoryData<string, Exception?> Mishaps => new EveryPair(
        [OwnSide, OtherSide],
        [new CloudSaveException("full"), new AuthenticationException("who?"), new RequestFailedException("far"), new IOException(), null]);

    private static AuthManager Account => AuthManager.I;
    private static bool IsLinked => Account.IsAccountLinked(AuthManager.eIdentity.Google);

    private HeadlessHost Host => device.Host;

    public void Dispose()
    {
        // The device goes first, while the folder that its cloud works on still exists.
        device.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The cases, two sides times five mishaps, are built only when the test runs, not during
    /// discovery.
    /// </summary>
    [Theory, MemberData(nameof(Mishaps), DisableDiscoveryEnumeration = true)]
    public void Whichever_call_of_a_merge_goes_wrong_another_try_ends_with_the_chosen_progress(string side, Exception? mishap)
    {
        // The index of the cloud call to spoil. The loop ends with the first merge that has no
        // call of that index: with 12 calls, rounds 0 to 11 spoil one each, round 12 spoils none,
        // and the count ends at 13.
        int spoiled = 0;
        for (bool wentWrong = true; wentWrong; spoiled++)
        {
            PrepareMerge();
            int calls = 0;
            // Each call that FaultyCloud asks about raises the count, so exactly the one numbered
            // by the round is hit.
            cloud.Spoils = _ => calls++ == spoiled;
            cloud.Failure = mishap;
            // Without an exception the spoiled call never answers and the link cannot end, so the
            // polling stops as soon as the call is hit.
            Link(side, isKilled: () => mishap is null && cloud.HasSpoiled);
            // Read before any restart, because a cloud made by Connect starts with this flag
            // false.
            wentWrong = cloud.HasSpoiled;
            // In the last round the predicate has not fired and would go on counting into the
            // second try.
            cloud.Spoils = null;
            // After a kill, or a failure that left no loaded save or no signed-in player, the
            // second try needs a new run. Otherwise it is made in the same run, as a player would.
            if (mishap is null || !UserContainer.I.IsLoaded || !Account.IsSignedIn)
                Restart();

            Link(side);
            // A touch lock or merge flag left over from the failed try would keep the player from
            // going on.
            Assert.Equal((0, false), (Front.I.TouchLockCount, Account.IsMerging));
            // The stage is compared only after a restart, so that it does not come from the memory
            // of the run that merged.
            Restart();
            // The round number stands on both sides only to show in a failed assertion which call
            // was spoiled.
            Assert.Equal((spoiled, side == OwnSide ? OwnStage : OtherStage, true), (spoiled, UserContainer.Basic.Stage, IsLinked));
        }

        // Guards against a loop that ends early: the count is one more than the calls spoiled, so
        // at least ten must have been.
        Assert.True(spoiled > 10);
    }

    [Theory]
    [InlineData("*save-*", false)]
    [InlineData("*save-*", true)]
    [InlineData("*account-*", false)]
    [InlineData("*account-*", true)]
    public void An_owner_whose_files_have_not_arrived_is_neither_deleted_nor_robbed_of_his_identity(string pattern, bool arrivedInPart)
    {
        string owner = PrepareMerge();
        // Both players have files by now, and the owner's is told by his id at the end of its
        // name.
        string file = Files(pattern).Single(path => path.EndsWith(owner, StringComparison.Ordinal));
        byte[] whole = File.ReadAllBytes(file);
        if (arrivedInPart)
            File.WriteAllBytes(file, whole[..^5]);
        else
            File.Delete(file);

        // The choice offered no way past the missing data. With the file whole again, the other
        // side must still yield stage 40, which proves that the owner and his identity outlived
        // the first try.
        Assert.Contains(Localizing.Get(AccountErrors.Incomplete), Link(OwnSide));
        File.WriteAllBytes(file, whole);
        Link(OtherSide);
        Assert.Equal((OtherStage, true), (UserContainer.Basic.Stage, IsLinked));
    }

    [Fact]
    public void A_missing_folder_is_not_made_and_the_player_is_the_same_when_it_is_back()
    {
        Restart();
        string? player = Account.PlayerId;
        // Moved instead of deleted, so that the very same files can come back.
        Directory.Move(folder.Path, folder.Path + "-away");
        Restart();
        // The start without the folder must neither sign in nor create an empty folder in its
        // place.
        Assert.False(Account.IsSignedIn || Directory.Exists(folder.Path));
        Assert.Contains(Localizing.Get(AccountErrors.Unreachable), Link(OwnSide));

        Directory.Move(folder.Path + "-away", folder.Path);
        Restart();
        Assert.Equal(player, Account.PlayerId);
    }

    [Fact]
    public void An_old_draft_that_only_a_stranger_may_delete_stops_no_save()
    {
        // Only root can act as two users.
        if (!OperatingSystem.IsLinux() || !Environment.IsPrivilegedProcess)
            return;

        const UnixFileMode Everybody = (UnixFileMode)0b111_111_111;
        const int Nobody = 65534;
        // With the sticky bit everybody may add files, but only a file's owner, the folder's owner
        // or root may delete or rename them. The draft below belongs to root, so the other user
        // cannot remove it.
        File.SetUnixFileMode(folder.Path, Everybody | UnixFileMode.StickyBit);
        string draft = folder.File("dev-save.0.new");
        File.WriteAllText(draft, "");
        File.SetLastWriteTimeUtc(draft, DateTime.UnixEpoch);
        var files = new CloudFiles(folder.Path, "dev", isPrivate: false, CancellationToken.None);

        // The change holds for the calling thread only, so the writes must stay on this thread,
        // and the finally block must undo it before the thread does other work.
        ActAs(Nobody);
        try
        {
            files.Write("save", "first"u8);
            // The second write shows that a save can also be replaced while the draft is in the
            // way.
            files.Write("save", "second"u8);
        }
        finally
        {
            ActAs(0);
        }

        Assert.Equal("second"u8, files.Read("save")!);
        Assert.True(File.Exists(draft));
    }

    [Fact]
    public void A_folder_that_never_answers_holds_up_the_end_of_the_program_for_less_than_five_seconds()
    {
        using var answer = new ManualResetEventSlim();
        // IsInline is left alone here, unlike in FaultyCloud: served on this thread, the endless
        // wait would never let the call below return.
        var hanging = new CloudFolder("", folder.Path);
        var call = hanging.Serve(_ => answer.Wait(Timeout.Infinite));

        var watch = System.Diagnostics.Stopwatch.StartNew();
        hanging.Dispose();

        Assert.True(watch.Elapsed.TotalSeconds < 5 && !call.IsCompleted);
        // Releases the waiting work, which has no time limit of its own, before the event is
        // disposed.
        answer.Set();
    }

    [Fact]
    public void Of_several_programs_that_make_the_same_name_at_once_only_one_gets_it()
    {
        SignIn();
        // ToList starts all four at once and keeps their tasks; a lazy query would start new ones
        // each time it is read.
        var makings = Enumerable.Range(0, 4).Select(MakeAndLinkAsync).ToList();
        Host.RunUntil(() =>
        {
            // Gives the competing programs five real milliseconds between two looks at them.
            Thread.Sleep(5);
            return makings.TrueForAll(making => making.IsCompleted);
        }, limitSeconds: 100);

        Assert.Equal(1, makings.Count(making => making.IsCompletedSuccessfully));

        async Task MakeAndLinkAsync(int program)
        {
            // Each program has its own folder and cloud objects, so only the files can settle who
            // gets the name. The separate profiles keep their sign-in keys apart in the shared
            // preferences.
            var accounts = new FolderCloud(new CloudFolder("", folder.Path)) { PassphraseRounds = 20_000 };
            await accounts.SignInAnonymouslyAsync($"{program}");
            string token = await accounts.CreateIdentityAsync(Name, $"{program}");
            await accounts.LinkAsync($"{program}", AuthManager.eIdentity.Google, token);
        }
    }

    [Fact]
    public void The_editor_asks_for_no_identity_and_so_cannot_link()
    {
        SignIn();
        Global.IsEditor = true;

        // The chooser from Connect would have given an identity, so this message shows that it was
        // not asked.
        Assert.Contains(Localizing.Get(AccountErrors.NoIdentity), Link(OwnSide));
    }

    [Fact]
    public void Secrets_are_in_no_file_and_no_log_and_a_forged_token_opens_nothing()
    {
        Restart();
        Link(OwnSide);
        string key = cloud.SignInKey("default");
        string token = Preferences.GetString(key);
        // File names are searched along with the contents, as a secret could show up in either.
        string written = string.Concat(Files("*").Select(file => file + File.ReadAllText(file))) + string.Concat(Log.Recent);
        string[] secrets = [token, Computer.Passphrase, "Mara"];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, written, StringComparison.OrdinalIgnoreCase));

        // Changes only the last digit and keeps the length: a final 7 becomes 0, a final 0 becomes
        // 1, so the result always differs.
        Preferences.SetString(key, token[..^1] + (token[^1] == '0' ? '1' : '0'));
        device.Restart();
        SignIn();
        Assert.False(Account.IsSignedIn);
        Assert.IsType<AuthenticationException>(
            Finish(cloud.SignInWithAsync("default", AuthManager.eIdentity.Google, "forged")).Exception?.InnerException);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tools_token_selects_its_player_in_developer_mode_only(bool isDeveloper)
    {
        Restart();
        string? player = Account.PlayerId;
        // Must be read before the device changes, while the first player is still signed in.
        string token = AuthManager.GetCloudSessionToken();
        ChangeDevice();
        SignIn();
        Global.IsAllowDevMode = isDeveloper;
        Preferences.SetString("SessionToken", token);
        Account.CheckAndHandleSessionToken();
        Finish(Account.SwitchDefaultProfileAsync());

        // In developer mode the new device turns into the first player and has a session token;
        // otherwise it keeps its own player and the token is empty.
        Assert.Equal((isDeveloper, isDeveloper), (Account.PlayerId == player, AuthManager.GetCloudSessionToken() != ""));
    }

    [Fact]
    public void The_two_environments_know_nothing_of_each_other()
    {
        PrepareMerge();
        Finish(cloud.StartAsync("live"));

        // Null means that the name is unknown here, though PrepareMerge has just created it in the
        // other environment.
        Assert.Null(Answer(cloud.ProveIdentityAsync(Name, Computer.Passphrase)));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void The_second_identity_is_linked_on_iOS_when_the_full_login_succeeds(bool isIos, bool logsIn, bool isLinked)
    {
        Restart();
        Global.IsIos = isIos;
        string token = Answer(cloud.CreateIdentityAsync("phone", Computer.Passphrase));
        Stage.Provide<IAppleSignIn>(new FirstTimeSignIn(logsIn ? token : null));
        Finish(Account.AppleLogin(link: true));

        Restart();
        // The Apple link must not count as a Google one, hence the false for the second value.
        Assert.Equal((isLinked, false), (Account.IsAccountLinked(AuthManager.eIdentity.Apple), IsLinked));
    }

    /// <summary>For the files that this thread opens.</summary>
    [DllImport("libc", EntryPoint = "setfsuid")]
    private static extern int ActAs(int user);

    private string[] Files(string pattern) => Directory.GetFiles(folder.Path, pattern, SearchOption.AllDirectories);

    private void Connect()
    {
        cloud = new FaultyCloud(folder.Path);
        Stage.Provide<IIdentityChooser>(new AlwaysMara(cloud));
    }

    private void ChangeDevice()
    {
        // The old device ends before the new one starts, since both would use the same static game
        // state. Only the cloud folder is carried over.
        device.Dispose();
        device = new TestPlayer(Connect);
    }

    /// <summary>In an empty cloud, links the identity on one device and changes to another. Tells the identity's owner.</summary>
    private string PrepareMerge()
    {
        // Each merge begins with no files, so a name linked in an earlier round cannot interfere.
        Array.ForEach(Files("*"), File.Delete);
        ChangeDevice();
        UserContainer.Basic.Stage = OtherStage;
        SignIn();
        // Nobody owns the identity yet, so no comparison comes up and the side has no effect.
        Link(OwnSide);
        // Must be read before the change of device, which brings another player.
        string owner = AuthManager.GetCloudUserID();

        ChangeDevice();
        UserContainer.Basic.Stage = OwnStage;
        SignIn();
        return owner;
    }

    private void Restart()
    {
        device.Kill();
        SignIn();
    }

    private void SignIn()
    {
        var scene = Host.Show("Title | Group");
        scene.Get<Group>()!.Run(Front.I.CoInit(Front.eScene.Title, scene));
        Finish(Account.SignInAsync());
        Host.Step(2);
    }

    /// <summary>Links, answers the comparison if it comes, and tells the message with which it ends.</summary>
    private string Link(string side, Func<bool>? isKilled = null)
    {
        // A message left from an earlier try would otherwise be taken for the end of this one.
        Front.I.PopupRoot!.ReleaseChildren();
        if (IsLinked)
            return "";

        // Not awaited, because the link itself waits for the taps that the loop below makes.
        Tasks.Forget(Account.LinkAccountAsync(AuthManager.eIdentity.Google));
        // Gives up after 20 steps of half a second, ten seconds of game time.
        for (int tries = 0; tries < 20 && isKilled?.Invoke() != true; tries++)
        {
            Host.Run(0.5f);
            // The order of the cases matters. A message over a visible comparison is only a
            // question on the way and gets OK; a message alone is the end. With no message, the
            // side is tapped first and then its confirmation.
            if (Host.IsShown("UIPopup/MessageText") && Host.IsShown(side))
                Host.Tap("UIPopup/OkButton");
            else if (Host.IsShown("UIPopup/MessageText"))
                return Host.Read("UIPopup/MessageText");
            else if (Host.IsShown(side))
                Host.Tap(Host.IsShown("UIAccountSelectData") ? "UIAccountSelectData/OkButton" : side);
        }

        // Reached after a kill or when the tries run out; a caller that expects a message then
        // fails on the empty text.
        return "";
    }

    private T Answer<T>(Task<T> call) => Finish(call).Result;

    private T Finish<T>(T task) where T : Task
    {
        // The host has to be stepped for the task to get on. A failed task is handed back without
        // throwing, so the caller can look at its exception.
        Host.RunUntil(() => task.IsCompleted);
        return task;
    }

    private sealed class EveryPair : TheoryData<string, Exception?>
    {
        public EveryPair(string[] sides, Exception?[] mishaps)
        {
            foreach (string side in sides)
                Array.ForEach(mishaps, mishap => Add(side, mishap));
        }
    }

    private sealed class AlwaysMara(IAuthService accounts) : IIdentityChooser
    {
        /// <summary>
        /// The first device finds no such name and creates it; the second proves the same one,
        /// which is what leads to a merge.
        /// </summary>
        public async Task<string> SignInAsync(GoogleSignInConfiguration configuration) =>
            await accounts.ProveIdentityAsync(Name, Computer.Passphrase) ?? await accounts.CreateIdentityAsync(Name, Computer.Passphrase);
    }

    /// <summary>The quick login fails; the full one gives the token, or fails without one.</summary>
    private sealed class FirstTimeSignIn(string? token) : IAppleSignIn
    {
        /// <summary>
        /// The logins only note their answer here, and Update delivers it, so no callback runs
        /// inside the login call.
        /// </summary>
        private Action? pending;

        public bool IsSupported => true;

        public void QuickLogin(Action<byte[]> onCredential, Action onError) => pending = onError;

        public void LoginWithAppleId(Action<byte[]> onCredential, Action onError) =>
            pending = token is null ? onError : () => onCredential(System.Text.Encoding.UTF8.GetBytes(token));

        public void Update() => pending?.Invoke();
    }
}

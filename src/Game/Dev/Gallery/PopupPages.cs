/*
 * Fills one gallery page with buttons that open the real messages, toasts, popups and reward
 * windows. The gallery gets Fill through Pages; Fill calls PrepareOverlay first, because the
 * samples reach for Popup.I, Toast.I, Front.I and UI, and then makes one button for each entry of
 * Samples. The reward samples write to the shared UserContainer before they open their window, so
 * they change the gallery's player.
 */
namespace Quorvan;

/// <summary>The gallery's page whose buttons open the real messages, toasts and popups.</summary>
public sealed class PopupPages : IGalleryChapter
{
    public static (string Name, Action Open)[] Samples =>
    [
        ("Question", () => Popup.I.ShowOkCancel("popup_quit", null)),
        ("No connection", () => Popup.I.ShowIcon("toast_0011")),
        ("Price", () => Popup.I.ShowUseCurrency(eCurrency.Dia, 120, Localizing.Get("popup_0033"), null)),
        ("Toast", () => Toast.I.ShowKey("toast_0013")),
        ("Power up", () => Front.I.Create<UIToastCombatPower>(isToast: true, banner => banner.Show("1.18B", "1.23B", isUp: true))),
        ("Power down", () => Front.I.Create<UIToastCombatPower>(isToast: true, banner => banner.Show("1.23B", "1.09B", isUp: false))),
        ("Rewards", () => ShowRewards(gears: 8, withEffect: true)),
        ("Few rewards", () => ShowRewards(gears: 0, withEffect: false)),
        ("Many rewards", () => ShowRewards(gears: 24, withEffect: false)),
        ("Item", () => UI.ShowPopup<UIPopupItemDesc>(popup => popup.Show(eCurrency.GachaSkill.GetItemData()!.TID, 5))),
        ("Idle reward", ShowIdleReward),
    ];

    public IEnumerable<GalleryPage> Pages() =>
        [new("Popups", "Messages, toasts and rewards", Fill) { Icon = Sprites.Find("message_seal") }];

    /// <summary>
    /// Gives the gallery the overlay and the layers that the game scene would bring, and a new player who is never saved.
    /// </summary>
    internal static void PrepareOverlay(Node room)
    {
        // A later visit to the page finds the UI of the first one and keeps it, along with its
        // preferences and player.
        if (UI.Existing is not null)
            return;

        var ui = Gallery.Create(nameof(UI), Scenes.Root).Get<UI>()!;
        ui.Node.Get<QuitChecker>()!.IsEnabled = false;
        // Goes in before CoLoad starts, so that the load already works with the memory store.
        Preferences.Use(new MemoryStore());
        ui.Run(UserContainer.I.CoLoad());
        ui.Run(Front.I.CoInit(Front.eScene.Title, room));
    }

    private static void ShowRewards(int gears, bool withEffect)
    {
        var user = UserContainer.I;
        // Rewards collect in the shared user, so a second click would show the earlier ones again
        // without this.
        user.ClearRewards();
        user.AddReward(BigValue.FromText("45.6C"));
        user.AddReward(eCurrency.Dia, 150);
        user.AddReward(eCurrency.FairyJewel, 1200);
        user.AddReward(eCurrency.GachaSkill, 5);
        // Takes rows 0, 3, 6 and so on: 8 gears end at row 21, and 0 leaves just the four currency
        // rewards.
        foreach (var gear in DataTable.I.GetGearDataList().Where((_, i) => i % 3 == 0).Take(gears))
            user.AddReward(eCategory.Gear, gear.TID, 2);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect, withSFX: withEffect));
    }

    private static void ShowIdleReward()
    {
        // Set before the popup opens, since Show takes no time as an argument.
        UserContainer.Basic.AccumulatedNonPlayedTime = TimeSpan.FromHours(4).Ticks;
        UI.ShowPopup<UIIdleReward>(popup => popup.Show());
    }

    private static void Fill(Node room)
    {
        PrepareOverlay(room);
        var grid = Gallery.Create("GalleryPopups", room);
        foreach (var (name, open) in Samples)
        {
            var button = Gallery.Create("PlumButton", grid);
            button.GetBelow<Text>()!.Content = button.Name = name;
            button.Get<Button>()!.Clicked += open;
        }
    }
}

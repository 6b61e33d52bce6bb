namespace Quorvan;

/// <summary>The gallery's page whose buttons open the real messages, toasts, popups and fly-ins.</summary>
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
    ];

    public IEnumerable<GalleryPage> Pages() =>
        [new("Popups", "Messages, toasts, rewards and fly-ins", Fill) { Icon = Sprites.Find("message_seal") }];

    /// <summary>Gives the gallery the overlay and the layers that the game scene would bring.</summary>
    internal static void PrepareOverlay(Node room)
    {
        if (UI.Existing is not null)
            return;

        var ui = Gallery.Create(nameof(UI), Scenes.Root).Get<UI>()!;
        ui.Run(Front.I.CoInit(Front.eScene.Title, room));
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

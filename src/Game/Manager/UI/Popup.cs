namespace Quorvan;

/// <summary>Messages that wait for an answer. They stand on the overlay, so they work in every scene and above every other popup.</summary>
public sealed class Popup : Singleton<Popup>
{
    public void ShowMessage(string message) => Open(null, view => view.Init(message, onlyOk: true));

    /// <param name="isLoss">Something is lost for good by OK, so it is red.</param>
    public void ShowMessageOkCancel(string message, Action? onOk, Action? onCancel = null, bool isLoss = false) => Open(onOk, view =>
    {
        view.Init(message, onlyOk: false);
        view.AddCancelCallback(onCancel);
        if (isLoss)
            view.SetRed();
    });

    public void Show(string messageKey, Action? onOk = null) => Open(onOk, view => view.InitKey(messageKey, onlyOk: true));

    public void ShowOkCancel(string messageKey, Action? onOk, Action? onCancel = null) =>
        ShowMessageOkCancel(Localizing.Get(messageKey), onOk, onCancel);

    /// <summary>Neither the background nor the back key closes it, so its callback is sure to run.</summary>
    public void ShowOKNonClosable(string messageKey, Action? onOk) => ShowMessageNonClosable(Localizing.Get(messageKey), onOk);

    public void ShowMessageNonClosable(string message, Action? onOk) =>
        Open(onOk, view => view.Init(message, onlyOk: false), ignoreEscape: true);

    /// <summary>With the sign for a missing connection.</summary>
    public void ShowIcon(string messageKey, Action? onOk = null) => Open(onOk, view =>
    {
        view.InitKey(messageKey, onlyOk: true);
        view.AddIcon();
    });

    /// <param name="onOpened">Gets the question, for a caller who may have to take it back.</param>
    public void ShowUseCurrency(
        eCurrency currency, int amount, string message, Action? onOk, Action? onCancel = null, Action<UIBase>? onOpened = null) =>
        Open<UIPopupUseCurrency>(onOk, view =>
        {
            view.Init(currency, amount, message, onlyOk: true);
            view.AddCancelCallback(onCancel);
            onOpened?.Invoke(view);
        });

    private static void Open(Action? onOk, Action<UIPopup> fill, bool ignoreEscape = false) => Open<UIPopup>(onOk, fill, ignoreEscape);

    private static void Open<T>(Action? onOk, Action<T> fill, bool ignoreEscape = false) where T : UIPopup =>
        Front.I.Create<T>(isToast: false, view =>
        {
            fill(view);
            view.AddOkCallback(onOk);
            view.Show(withTween: true);
            view.SetEscape(ignoreEscape);
        });
}

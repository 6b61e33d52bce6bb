namespace Quorvan;

/// <summary>
/// A message with OK and perhaps Cancel; <see cref="Popup"/> opens it. Its layout has no button that the base would close
/// it by.
/// </summary>
public class UIPopup : UIBase
{
    [Bind] private readonly Text MessageText = null!;
    [Bind] private readonly Button OkButton = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button BlackBackground = null!;
    [Bind("Root/Icon")] private readonly Node Icon = null!;

    private Action? OkFunc, CancelFunc;

    /// <param name="onlyOk">A tap on the background closes it too, without any callback.</param>
    public void Init(string message, bool onlyOk)
    {
        MessageText.Content = message;
        if (onlyOk)
            BlackBackground.Clicked += Hide;
    }

    public void InitKey(string key, bool onlyOk) => Init(Localizing.Get(key), onlyOk);

    public void AddOkCallback(Action? action) => OkFunc += action;

    public void AddCancelCallback(Action? action)
    {
        CancelButton.SetActive(true);
        CancelFunc += action;
    }

    public void SetRed() => OkButton.Node.Get<ButtonFace>()!.SetRed();

    public void AddIcon() => Icon.SetActive(true);

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.SetActive(false);
        OkButton.Clicked += () => Answer(OkFunc);
        CancelButton.Clicked += () => Answer(CancelFunc);
    }

    private void Answer(Action? callback)
    {
        if (IsClosing)
            return;

        Log.Guard(callback, Node);
        Hide();
    }
}

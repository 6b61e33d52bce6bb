namespace Quorvan;

/// <summary>A question after whose yes the local save is wiped and the program ends.</summary>
public abstract class UIFarewellPopup : UIBase
{
    /// <summary>Wipes the local save and leaves the player nothing but a last message, whose OK quits.</summary>
    protected void WipeAndQuit(bool isSignOut, string messageKey)
    {
        UserContainer.I.Delete(isSignOut);
        CloseCallback += () => Front.I.SetQuit(false);
        Hide();
        Front.I.SetQuit(false);
        Popup.I.ShowOKNonClosable(messageKey, Stage.Current.RequestQuit);
    }
}

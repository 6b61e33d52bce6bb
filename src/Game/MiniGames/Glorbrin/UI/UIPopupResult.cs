namespace Quorvan.Glorbrin;

/// <summary>The victory, which leads to the lobby.</summary>
public sealed class UIPopupResult : UIPopupBase
{
    [Bind] private readonly ButtonEx exit = null!;

    public override void Init() => exit.Clicked += OnClickConfirm;

    public void OnClickConfirm() => CloseAfter(Process.Lobby);
}

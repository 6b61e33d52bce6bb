namespace Quorvan;

/// <summary>Presents the mini-game; its OK leads to its card on the event board.</summary>
public sealed class UIOpenMinigame : UIOpenFeature
{
    protected override IEnumerator<Wait> CoHide()
    {
        yield return Wait.NextFrame;
        Hide();
        UI.ShowPopup<UIBulletinBoard>(board => board.Show(eBulletinType.Minigame));
    }
}

namespace Quorvan;

/// <summary>Presents meditation; its button flies to the side of the battle display.</summary>
public sealed class UIOpenMeditation : UIOpenFeature
{
    protected override IEnumerator<Wait> CoHide()
    {
        // A tab would lie over the place where it lands.
        UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        yield return Wait.For(CoFlyTo(UI.Game!.MeditationButtonPos));
        UI.Game.ShowMeditationButton(true);
        Hide();
    }
}

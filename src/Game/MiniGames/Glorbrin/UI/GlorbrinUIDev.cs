/*
 * Gives developers a switch that raises the attendance count and enters the lobby anew, whose
 * cells then show the stage as open.
 */
namespace Quorvan.Glorbrin;

/// <summary>The developers' panel of the mini-game: it lifts the wait for attendance days.</summary>
public sealed class GlorbrinUIDev : Component
{
    private const int EnoughDays = 9999;

    [Bind(From.Above)] private readonly Process process = null!;
    [Bind] private readonly Button DevButton = null!;
    [Bind("DevButton")] private readonly Image DevButtonImage = null!;
    [Bind] private readonly Node Trays = null!;
    [Bind] private readonly Button UnlockStage = null!;

    /// <summary>Opens or closes the trays.</summary>
    public new void SetActive(bool isOpen)
    {
        Trays.SetActive(isOpen);
        DevButtonImage.Color = UIDev.ColorOf(isOpen);
    }

    protected override void OnCreated()
    {
        Node.SetActive(Global.IsAllowDevMode);
        SetActive(false);
        DevButton.Clicked += () => SetActive(!Trays.IsActive);
        UnlockStage.Clicked += () =>
        {
            // A condition of 7 days leaves 7 - 9999 = -9992 missing. Stages must still be cleared
            // in order. Set before Lobby, because the cells read it there.
            TableManager.I.AttendanceCount = EnoughDays;
            process.Lobby();
        };
    }
}

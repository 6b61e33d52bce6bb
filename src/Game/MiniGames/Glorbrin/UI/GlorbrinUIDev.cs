namespace Quorvan.Glorbrin;

/// <summary>The developers' panel of the mini-game: it lifts the wait for attendance days.</summary>
public sealed class GlorbrinUIDev : Component
{
    private const int EnoughDays = 9999;

    private static readonly Color COLOR_OFF = new(0.4794f, 0.4961f, 0.5377f, 0.5f), COLOR_ON = new(0.3139f, 0.5196f, 0.7830f, 0.5f);

    [Bind(From.Above)] private readonly Process process = null!;
    [Bind] private readonly Button DevButton = null!;
    [Bind("DevButton")] private readonly Image DevButtonImage = null!;
    [Bind] private readonly Node Trays = null!;
    [Bind] private readonly Button UnlockStage = null!;

    /// <summary>Opens or closes the trays.</summary>
    public new void SetActive(bool isOpen)
    {
        Trays.SetActive(isOpen);
        DevButtonImage.Color = isOpen ? COLOR_ON : COLOR_OFF;
    }

    protected override void OnCreated()
    {
        Node.SetActive(Global.IsAllowDevMode);
        SetActive(false);
        DevButton.Clicked += () => SetActive(!Trays.IsActive);
        UnlockStage.Clicked += () =>
        {
            TableManager.I.AttendanceCount = EnoughDays;
            process.Lobby();
        };
    }
}

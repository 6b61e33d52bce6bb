namespace Quorvan.Engine;

// The screen and the machine that a test pretends to have.
public sealed partial class HeadlessHost
{
    public StandInDevice Device => (StandInDevice)Engine.Device.Current;

    /// <summary>Runs one frame and tells what a window would have drawn in it.</summary>
    public RecordingSurface Draw()
    {
        var surface = new RecordingSurface();
        Stage.Step(Stage.FrameSeconds, () => Renderer.Draw(surface));
        return surface;
    }
}

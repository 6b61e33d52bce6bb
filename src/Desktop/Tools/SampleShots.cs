namespace Quorvan.Desktop;

/// <summary>Takes the pictures of screen samples: each on a stage of its own, played unseen and at full speed until it has settled.</summary>
internal static class SampleShots
{
    /// <param name="saveShot">Draws the current stage into a file.</param>
    public static void Take(Session session, ScreenSample[] samples, Action<string> saveShot)
    {
        var size = Screen.Size;
        foreach (var sample in samples)
        {
            using var host = new HeadlessHost();
            host.Now += session.Options.ClockShift;
            Screen.Size = size;
            session.PrepareStage();
            try
            {
                var shown = (sample with { Seconds = (float?)session.Options.After ?? sample.Seconds }).Start();
                host.RunUntil(() => !shown.IsRunning, limitSeconds: 600);
                saveShot(FileOf(sample, session.Options));
            }
            catch (TimeoutException failure)
            {
                Log.Error($"The sample {sample.Name} never opened. {failure.Message}");
            }

            // The session has printed and counted them.
            host.TakeErrors();
        }
    }

    private static string FileOf(ScreenSample sample, Options options) =>
        options.Gallery == sample.Name ? options.Shot! : Path.Combine(options.Shot!, sample.Name + ".png");
}

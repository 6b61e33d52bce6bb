namespace Quorvan;

/// <summary>The way to the boss: a dot for each normal wave, lit up to the one on which the hero's face rides.</summary>
public sealed class WaveTrack : Component
{
    private const float RideSeconds = 0.4f;

    [Bind] private readonly Node WaveLine = null!;
    [Bind] private readonly Node WaveMarks = null!;
    [Bind] private readonly Node WaveCursor = null!;
    [Bind] private readonly Node NormalWaveMark = null!;
    [Bind] private readonly Image WaveLineProgressImage = null!;
    private int TotalWave;

    /// <param name="waves">With the boss's.</param>
    public void Init(int waves)
    {
        TotalWave = waves;
        while (WaveMarks.Children.Count < waves - 1)
            NormalWaveMark.Clone(WaveMarks);

        foreach (var (wave, mark) in WaveMarks.Children.Index())
        {
            mark.SetActive(HasMark(wave));
            if (HasMark(wave))
                mark.AnchoredPosition = PlaceOf(wave);
        }
    }

    /// <summary>The boss wave and the infinity wave have none.</summary>
    public bool HasMark(int wave) => wave >= 0 && wave < TotalWave - 1;

    /// <summary>A track that is not on screen yet appears with its cursor in place.</summary>
    public void MoveTo(int wave)
    {
        foreach (var (index, mark) in WaveMarks.Children.Index())
            mark.Children[0].SetActive(index <= wave);

        Tweens.Stop(Node);
        if (IsActive)
            Tweens.To(Node, () => WaveLineProgressImage.Fill, ShowProgress, ShareOf(wave), RideSeconds);
        else
            ShowProgress(ShareOf(wave));
    }

    private float ShareOf(int wave) => wave / (TotalWave - 1f);

    private Vector2 PlaceOf(int wave) => new(WaveLine.Size.X * ShareOf(wave), 0);

    private void ShowProgress(float share)
    {
        WaveLineProgressImage.Fill = share;
        WaveCursor.AnchoredPosition = new Vector2(WaveLine.Size.X * share, 0);
    }
}

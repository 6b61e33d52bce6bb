namespace Quorvan;

/// <summary>A cell of the gallery in which a figure plays some animations round and round, and names their events as they fire.</summary>
public sealed class GalleryFigure : Component
{
    private const float LoopSeconds = 2.4f, PauseSeconds = 0.5f;

    [Bind] private readonly SkeletonView Figure = null!;
    [Bind] private readonly Text Title = null!;
    [Bind] private readonly Text Caption = null!;

    public void Show(SkeletonData data, string skin, string[] animations)
    {
        Title.Content = data.Key[..^SkeletonData.KeyEnding.Length] + (data.Skins.Count > 2 ? $" {skin}" : "");
        Figure.Data = data;
        Figure.Skin = skin;
        Figure.Fired += news => Caption.Content = $"{news.Animation}: {news.Name}!";

        // It stands in the middle, so its farther side decides.
        var bounds = Figure.Bounds;
        float width = bounds.Width + 2 * Math.Abs(bounds.Center.X - Figure.Node.Position.X);
        var fit = Figure.Node.WorldRect.Size / bounds.Size with { X = width };
        Figure.Node.Scale = new Vector2(Math.Min(1, Math.Min(fit.X, fit.Y)));
        Run(Perform(animations));
    }

    private IEnumerator<Wait> Perform(string[] animations)
    {
        for (int turn = 0; ; turn++)
        {
            string name = Caption.Content = animations[turn % animations.Length];
            var animation = Figure.Data!.FindAnimation(name)!;
            Figure.Play(0, name, animation.IsLoop);
            yield return Wait.Seconds(animation.IsLoop
                ? MathF.Ceiling(LoopSeconds / animation.Duration) * animation.Duration
                : animation.Duration + PauseSeconds);
        }
    }
}

/*
 * Lists the layouts labelled "Effect" in ordinal key order and gives each a GalleryEffect cell in
 * one grid. A cell creates its effect under its holder and runs a coroutine that restarts it after
 * a pause.
 */
namespace Quorvan;

/// <summary>The gallery's page of the layouts labelled "Effect".</summary>
public sealed class EffectPages : IGalleryChapter
{
    public IEnumerable<GalleryPage> Pages() =>
        [new("Effects", "Each plays again and again; tap one for its full size", Fill) { Icon = Sprites.Find("fx_flame") }];

    private static void Fill(Node page)
    {
        var grid = Gallery.Create("GalleryEffects", page);
        foreach (var entry in AssetLibrary.Current.Labelled("Effect").OrderBy(entry => entry.Key, StringComparer.Ordinal))
            Gallery.Create(nameof(GalleryEffect), grid).Get<GalleryEffect>()!.Show(entry.Key);
    }
}

/// <summary>A cell that plays one effect anew whenever it has ended.</summary>
public sealed class GalleryEffect : Component
{
    private const float PauseSeconds = 0.5f;

    [Bind] private readonly Node Holder = null!;
    [Bind] private readonly Text Caption = null!;
    [Bind(From.Self)] private readonly Button Button = null!;

    public void Show(string key)
    {
        // The layout's own scale is the small size, so it must be read before a tap can change it.
        var reduced = Holder.Scale;
        Caption.Content = key;
        // A tap during the tween finds a scale that is not exactly the reduced one, and so shrinks
        // the effect again.
        Button.Clicked += () => Holder.TweenScale(Holder.Scale == reduced ? Vector2.One : reduced, 0.2f);
        Run(CoRepeat(Gallery.Create(key, Holder).Get<Particles>()!));
    }

    private static IEnumerator<Wait> CoRepeat(Particles effect)
    {
        while (true)
        {
            while (effect.IsPlaying)
                yield return Wait.NextFrame;

            yield return Wait.RealSeconds(PauseSeconds);
            effect.Play();
        }
    }
}

/*
 * Lists the known sounds as cells on one page and plays them through a single audio source that
 * the cells share. Fill builds the cells; each tap goes through Play and then repaints them all,
 * so the source's Clip is the one record of which piece is on.
 */
namespace Quorvan;

/// <summary>The gallery's page of sounds. Effects play over the music, as in the game; a second tap ends a piece.</summary>
public sealed class SoundPages : IGalleryChapter
{
    private static readonly Color Playing = Color.Parse("#60FFC0");

    public IEnumerable<GalleryPage> Pages() =>
        [new GalleryPage("Sounds", "The music and every effect; tap to listen", Fill) { Icon = Sprites.Find("icon_music") }];

    private static void Fill(Node page)
    {
        var grid = Gallery.Create("GallerySounds", page);
        var source = grid.Get<AudioSource>()!;
        Action? showMusic = null;
        foreach (var sound in Sound.Names.Order(StringComparer.Ordinal).Select(Sound.Parse))
        {
            var cell = Gallery.Create(sound.IsMusic ? "GalleryMusic" : "GallerySound", grid);
            cell.Name = sound.Name;
            cell.Find("Name")!.Get<Text>()!.Content = sound.Name;
            cell.Find("Facts")!.Get<Text>()!.Content = $"{sound.Length:0.00} s" + (sound.TakeCount > 1 ? $", {sound.TakeCount} takes" : "");

            var back = cell.Get<Image>()!;
            var resting = back.Color;
            // Adds one painter per cell to a shared delegate. A tap reads the variable only when
            // it happens, so even the first cell repaints those built after it.
            showMusic += () => back.Color = source.Clip == sound ? Playing : resting;
            cell.Get<Button>()!.Clicked += () =>
            {
                Play(source, sound);
                showMusic();
            };
        }
    }

    private static void Play(AudioSource source, Sound sound)
    {
        // An effect leaves Clip alone, so a marked piece keeps its colour.
        if (!sound.IsMusic)
        {
            source.PlayOneShot(sound);
            return;
        }

        source.Clip = source.Clip == sound ? null : sound;
        source.Play();
    }
}

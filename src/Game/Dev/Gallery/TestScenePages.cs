/*
 * Builds a page of buttons, each of which closes the gallery and starts the test scene that bears
 * the button's name.
 */
namespace Quorvan;

/// <summary>The gallery's way into the test scenes, which take its place.</summary>
public sealed class TestScenePages : IGalleryChapter
{
    public IEnumerable<GalleryPage> Pages() => [new GalleryPage("Test scenes", "Cast any skill, scroll any battlefield", Fill)];

    private static void Fill(Node page)
    {
        foreach (var button in Gallery.Create("GalleryTestScenes", page).GetAllBelow<Button>())
        {
            button.Clicked += () =>
            {
                page.GetAbove<Gallery>()!.Node.Release();
                // Single throws unless exactly one sample has this name, so renaming a button in
                // the layout breaks it.
                ScreenSample.Named(button.Name).Single().Start();
            };
        }
    }
}

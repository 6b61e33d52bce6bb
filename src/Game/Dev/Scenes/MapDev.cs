/*
 * Loads the game's definitions, stops the scrolling, and makes a button for each different map in
 * the stage presets. Update then moves the scroll handler on each frame.
 */
namespace Quorvan;

/// <summary>The map test scene: any battlefield, standing still until the slider gives it a speed.</summary>
public sealed class MapDev : Component
{
    [Bind] private readonly ScrollHandler ScrollHandler = null!;
    [Bind] private readonly Node MapButtons = null!;
    [Bind] private readonly Slider Speed = null!;

    protected override void Start()
    {
        GameDef.Init();
        ScrollHandler.StopScrollForDev();
        Speed.Changed += ScrollHandler.StartScrollForDev;
        string[] maps = [.. DataTable.I.GetStagePresetDataList().Select(preset => preset.MapPrefabName).Distinct()];
        foreach (string map in maps)
        {
            var button = Gallery.Create("DevKey", MapButtons);
            // Shows the part after the last underscore: a_b_c gives c.
            button.Get<Text>()!.Content = map.Split('_')[^1];
            button.Get<Button>()!.Clicked += () => Show(map);
        }

        // Needs at least one preset.
        Show(maps[0]);
    }

    protected override void Update() => ScrollHandler.UpdateScrollForDev();

    private static void Show(string map)
    {
        // The old map goes first, or both would stay under the root.
        GameDef.MapRoot!.ReleaseChildren();
        Gallery.Create(map, GameDef.MapRoot);
    }
}

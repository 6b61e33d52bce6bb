/*
 * Draws one stage of the area that UIExpeditionInfo shows and reports a click back to it. Init
 * runs at each refresh of the panel and sets the frame, number, selection and shade. LoadBoss runs
 * once for each showing of an area and fits the figure into the portrait when it has loaded.
 */
namespace Quorvan;

/// <summary>One stage of an area: a stamp with its boss, postmarked when he is beaten.</summary>
public sealed class UIGridCellExpedition : Component
{
    private const float LaterShade = 0.4f;

    [Bind] private readonly Button Button = null!;
    [Bind] private readonly Image Bg = null!;
    [Bind] private readonly Node Portrait = null!;
    [Bind] private readonly SkeletonView Character = null!;
    [Bind] private readonly Node Number = null!;
    [Bind("Number/Label")] private readonly Text StageText = null!;
    [Bind] private readonly Node Crown = null!;
    [Bind] private readonly Node Select = null!;
    [Bind] private readonly Group Shadow = null!;
    [Bind] private readonly Node Complete = null!;

    public void Init(int stage, UIExpeditionInfo parent)
    {
        // Stages count from 0, so with 6 of them the last is 5. It gets the boss frame and a crown
        // in place of its number.
        bool isLast = stage == ExpeditionRoute.StagesPerArea - 1;
        var state = ExpeditionRoute.StateOf(parent.Area, stage);
        Button.SetListener(() => parent.SelectStage(stage));
        Bg.Sprite = GameDef.GetSprite(isLast ? "faraway_slot_boss" : "faraway_slot");
        StageText.Content = $"{stage + 1}";
        Number.SetActive(!isLast);
        Crown.SetActive(isLast);
        Select.SetActive(stage == parent.SelectedStage);
        Complete.SetActive(state == eRouteState.Passed);
        Shadow.Alpha = state switch
        {
            eRouteState.Passed => 1,
            eRouteState.Current => 0,
            _ => LaterShade,
        };
    }

    /// <summary>
    /// The fitting is handed over as a callback because it needs the bounds of the loaded figure.
    /// </summary>
    public void LoadBoss(DungeonWaveData wave) => Character.LoadBoss(wave.BossMonsterTID, FitCharacter);

    /// <summary>Stands the figure on the lower edge of the portrait, as large as fits.</summary>
    private void FitCharacter()
    {
        var feet = Character.Node;
        // Measured in the node's own space, so a scale left from an earlier boss does not count.
        var figure = new Rect(feet.WorldToLocal(Character.Bounds.Min), feet.WorldToLocal(Character.Bounds.Max));
        // The tighter side decides: a figure of 200 by 400 in a portrait of 100 by 100 gives the
        // smaller of 0.5 and 0.25, so 0.25.
        float scale = Math.Min(Portrait.Size.X / figure.Width, Portrait.Size.Y / figure.Height);
        feet.Scale = new Vector2(scale);
        // Centres the figure sideways and cancels the offset of its lowest point. With the
        // portrait's edge at -50, a lowest point of -20 and a scale of 0.25, the node goes to -45,
        // and -45 - 5 is the edge again.
        feet.LocalPosition = new Vector2(-figure.Center.X * scale, Portrait.Rect.Min.Y - figure.Min.Y * scale);
    }
}

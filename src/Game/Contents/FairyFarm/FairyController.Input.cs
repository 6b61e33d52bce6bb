namespace Quorvan;

// Picking a fairy up, carrying and dropping her.
public sealed partial class FairyController
{
    /// <summary>A fairy in the shade is multiplied by the first, and her dark parts turn to the second: plum instead of black.</summary>
    private static readonly Color Dimmed = new(0.4f, 0.32f, 0.54f), Dusk = new(0.13f, 0.05f, 0.22f);

    /// <summary>Where the selected fairy stood.</summary>
    private Vector2 FirstPos;

    private InputBlock? touches;

    /// <summary>The fairy in the player's hand.</summary>
    public FairyObject? SelectedFairy { get; private set; }

    private static bool IsLessonLine(Control hit) => hit.Node.GetAbove<UITutorialLine>() is not null;

    private static bool IsLessonCover(Control hit) => hit.Node is { Name: "ScreenTouch", Children: [{ IsActive: true }, ..] };

    private static void Dim(FairyObject fairy, bool isDimmed)
    {
        fairy.Anim.Color = isDimmed ? Dimmed : Color.White;
        fairy.Anim.Glow = isDimmed ? Dusk : default;
    }

    private void ReadInput()
    {
        if (Input.IsPressed)
            Press();
        else if (SelectedFairy.IsAlive() && Input.IsHeld)
            SelectedFairy.Drag(Input.Position);
        else if (SelectedFairy.IsAlive())
            Release(SelectedFairy);
    }

    private void Press()
    {
        foreach (var hit in Pointer.HitAll(Input.Position))
        {
            if (IsLessonCover(hit) || IsLessonLine(hit))
                return;

            if (hit.Node.Get<BucketObject>() is { } bucket)
            {
                // Under a lesson's finger its popup could not be closed.
                if (!bucket.IsOpen && !UI.Exists<UIFairyBucket>(incluedReserved: true) && !ContentObserver.I.IsTutorialRunning)
                    UI.ShowPopup<UIFairyBucket>(popup => popup.Show(bucket));
                return;
            }

            if (hit.Node.Get<FairyObject>() is { } fairy)
            {
                if (fairy.IsReachable)
                    Pick(fairy);
                return;
            }

            // A button or a balloon in front of a fairy keeps the press for itself.
            if (hit is not (Blocker or FairyObjectArea))
                return;
        }
    }

    private void Pick(FairyObject fairy)
    {
        SelectedFairy = fairy;
        FirstPos = fairy.Node.LocalPosition;
        fairy.SetState(eFairyState.Pick);
        ShowDragGuide(fairy);

        if (!ContentObserver.I.IsTutorialRunning)
            touches = Front.I.BlockTouches(this);
    }

    private void Release(FairyObject fairy)
    {
        // A quick hand may move and let go within one frame.
        fairy.Drag(Input.Position);
        var hits = Pointer.HitAll(Input.Position);
        if (hits.Exists(IsLessonLine))
        {
            LetGo();
            return;
        }

        var candidates = hits.OfType<FairyObjectArea>().Select(area => area.Fairy).Where(other => other.IsReachable).ToList();
        fairy.SetState(eFairyState.Idle);
        Drop(fairy, candidates.Find(other => other.Level == fairy.Level) ?? candidates.FirstOrDefault());
        EndPress();
    }

    private void Drop(FairyObject fairy, FairyObject? target)
    {
        if (target is null)
        {
            if (Field.WorldRect.Contains(Input.Position))
                Place(fairy, isFindNewPos: false, withBounce: false);
            else
                fairy.Bounce(FirstPos, withAnim: true);
            return;
        }

        FenwixLog.Log($"[merge] SelectedFairy:{fairy.Name} target:{target.Name}");
        FenwixLog.Log($"[merge] SelectedFairy.Data:{fairy.Level}");
        FenwixLog.Log($"[merge] target.Data:{target.Level}");
        if (fairy.Level == target.Level)
            Tasks.Forget(MergeAsync(fairy, target, eFairyHeadUp.Merge));
        else
            Place(fairy, isFindNewPos: true, withBounce: true);
    }

    /// <summary>Ends a press without a drop. The fairy stays where she is, as far as that is on the field.</summary>
    private void LetGo()
    {
        if (SelectedFairy.IfAlive() is { } fairy)
        {
            fairy.SetState(eFairyState.Idle);
            fairy.Node.LocalPosition = PulledInside(fairy.Node.LocalPosition, fairy.Node.Size);
        }

        EndPress();
    }

    private void EndPress()
    {
        if (SelectedFairy.IsAlive())
            HideDragGuide(SelectedFairy);
        touches?.Dispose();
        SelectedFairy = null;
    }

    private void ShowDragGuide(FairyObject selected)
    {
        fairies.ForEach(Tint);
        selected.Shadow.IfAlive()?.SetActive(false);
    }

    private void HideDragGuide(FairyObject selected)
    {
        fairies.ForEach(fairy => Dim(fairy, false));
        selected.Shadow.IfAlive()?.SetActive(true);
    }

    /// <summary>Darkens a fairy who cannot be merged with the one in the player's hand.</summary>
    private void Tint(FairyObject fairy)
    {
        if (SelectedFairy.IsAlive() && SelectedFairy.Level != fairy.Level)
            Dim(fairy, true);
    }
}

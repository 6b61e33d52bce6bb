namespace Quorvan;

// How fairies come and go. These flows are tasks: they go on while the farm is hidden, and stop when it is gone.
public sealed partial class FairyController
{
    private readonly List<Newcomer> newcomers = [];

    /// <summary>The levels of the saved fairies who are still on their way to the field.</summary>
    public IEnumerable<int> Expected => newcomers.Select(newcomer => newcomer.Data.TID);

    /// <summary>Sends a fairy from the summon button to a free spot.</summary>
    public void Summon(FairyData data, eFairyHeadUp headUp) => Tasks.Forget(SummonAsync(
        data, headUp == eFairyHeadUp.Evolution ? headUp : eFairyHeadUp.None, GetFieldPos(SizeOf(data.PrefabName)), isNewFamily: false));

    /// <summary>Lets a fairy appear at the spot of a merge and bounce away from it.</summary>
    public async Task SummonNewFamilyAsync(FairyData data, Vector2 spot)
    {
        await Tasks.Delay(Look.NewFamilyDelay);
        if (this.IsAlive())
            await SummonAsync(data, eFairyHeadUp.NewFamily, spot, isNewFamily: true);
    }

    /// <summary>Makes one fairy of the next level out of two, where the second stands.</summary>
    public async Task MergeAsync(FairyObject fairy1, FairyObject fairy2, eFairyHeadUp headUp)
    {
        var merged = DataTable.I.GetFairyDataList().Find(row => row.TID == fairy1.Level + 1);
        if (merged is null || fairy1.Level == Farm.FairyMaxLevel)
        {
            if (merged is null)
            {
                Toast.I.ShowKey("toast_fairy_0004");
            }
            else
            {
                Front.I.Create<UIToastFairyPedigree>(isToast: true, static toast => toast.Show());
                UIHelpFairyPedigree.Show();
            }

            fairy1.Bounce(FirstPos, withAnim: true);
            return;
        }

        SoundManager.I.PlaySFX("sfx_ui_fairy_merge");
        var spot = fairy2.Node.LocalPosition;
        var worldSpot = fairy2.Node.Position;
        Farm.ClearFairy(fairy1);
        Farm.ClearFairy(fairy2);
        RemoveFairy(fairy1);
        RemoveFairy(fairy2);
        Farm.AddToField(merged.TID);

        // Paid and counted before she appears: her discovery saves, and no save may hold half a merge.
        Farm.PostMerge(spot);
        Farm.ApplyMergeReward(worldSpot, merged);
        await CreateNewFairyAsync(Expect(merged), headUp, spot);
    }

    /// <summary>Replaces the fairies below a level, also those on their way. The saved levels are the caller's to raise.</summary>
    public void ForceEvolution(int minLevel)
    {
        var evolved = DataTable.I.GetFairyData(minLevel)!;
        foreach (var newcomer in newcomers.FindAll(newcomer => newcomer.Data.TID < minLevel))
            newcomer.Data = evolved;

        foreach (var fairy in fairies.FindAll(fairy => fairy.Level < minLevel))
        {
            Tasks.Forget(CreateNewFairyAsync(Expect(evolved), eFairyHeadUp.None, fairy.Node.LocalPosition));
            RemoveFairy(fairy);
        }
    }

    /// <summary>Leaves the saved levels alone.</summary>
    public void RemoveAllFairies()
    {
        newcomers.Clear();
        fairies.ToList().ForEach(RemoveFairy);
    }

    private void RemoveFairy(FairyObject fairy)
    {
        if (fairy == SelectedFairy)
            EndPress();
        fairies.Remove(fairy);
        Remove(fairy);
        GameDef.Release(fairy);
    }

    private Newcomer Expect(FairyData data)
    {
        newcomers.Add(new Newcomer(data));
        return newcomers[^1];
    }

    private async Task SummonAsync(FairyData data, eFairyHeadUp headUp, Vector2 spot, bool isNewFamily)
    {
        Farm.AddToField(data.TID);
        var newcomer = Expect(data);
        var reserved = new Rect(spot, spot + SizeOf(data.PrefabName));
        Rects.Add(reserved);

        Node? effect = null;
        if (!isNewFamily)
        {
            var button = Farm.UIFairy!.GetSummonButtonTransform();
            effect = await FlyAsync(Look.FairySummonEffect, button.Position, spot, Look.FairySummonEffectSpeed, spot.X < 0 ? -1 : 1);
            await Tasks.Delay(Look.FairySummonEffectDelay);
        }

        await CreateNewFairyAsync(newcomer, headUp, spot, withBounce: isNewFamily);
        GameDef.Release(effect);
        Rects.Remove(reserved);
    }

    /// <summary>Flies an effect in a curve to a spot of the field. Releasing it is left to the caller.</summary>
    /// <param name="side">1 bends the curve to the right, -1 to the left.</param>
    private async Task<Node?> FlyAsync(AssetRef asset, Vector2 worldStart, Vector2 goal, float speed, int side)
    {
        if (asset.IsEmpty)
            return null;

        Node? effect = null;
        var request = Assets.Instantiate(asset.Key, Field, made => effect = made, at: worldStart);
        await Tasks.Until(() => request.IsDone);

        var start = Field.WorldToLocal(worldStart);
        float distance = Vector2.Distance(start, goal);
        float flown = 0;
        while (effect.IsAlive() && distance - flown > GlobalGraphics.I.RectTransformMinDistance)
        {
            flown = Math.Min(flown + speed * Clock.RealDelta, distance);
            var bend = new Vector2(Look.FairySummonEffectCurve.Evaluate(flown / distance) * side, 0);
            effect.LocalPosition = Vector2.Lerp(start, goal, flown / distance) + bend;
            await Tasks.NextFrame();
        }

        return effect;
    }

    /// <summary>Ends when the fairy has her shadow too, since automatic merging passes over one without.</summary>
    private async Task CreateNewFairyAsync(Newcomer newcomer, eFairyHeadUp headUp, Vector2 spot, bool withBounce = false)
    {
        while (newcomers.Contains(newcomer))
        {
            var ordered = newcomer.Data;
            AssetRequest? shadow = null;
            var request = Assets.Instantiate<FairyObject>(ordered.PrefabName, Field, fairy =>
            {
                // She may have evolved or been removed while her layout was loading.
                if (newcomer.Data == ordered && newcomers.Remove(newcomer))
                    shadow = Welcome(fairy, ordered, headUp, spot, withBounce);
                else
                    GameDef.Release(fairy);
            });

            await Tasks.Until(() => request.IsDone && shadow is null or { IsDone: true });
            if (request.Outcome != AssetOutcome.Arrived)
                newcomers.Remove(newcomer);
        }
    }

    /// <returns>The request for her shadow.</returns>
    private AssetRequest Welcome(FairyObject fairy, FairyData data, eFairyHeadUp headUp, Vector2 spot, bool withBounce)
    {
        fairy.Init(data);
        fairies.Add(fairy);
        var shadow = Add(fairy, spot);

        bool isNew = data.TID > Record.DiscoveredFairyLevel;
        if (isNew)
            Farm.AlarmNewFairy(data);
        Farm.TutorialStep = isNew ? FairyFarm.eTutorialStep.Popup : FairyFarm.eTutorialStep.Summon;
        if (!IsLoadComplete)
            return shadow;

        if (withBounce && !IsInField(fairy.Rect))
            fairy.Bounce(GetFieldPos(fairy.Node.Size), withAnim: false);
        else
            Place(fairy, isFindNewPos: withBounce, withBounce);

        Farm.UIFairy?.ShowFairyInfo(fairy, headUp);
        if (headUp != eFairyHeadUp.None)
            Tasks.Forget(GameDef.PlayUIEffectAsync(Look.FairyMergeEffect, Field, spot));
        Tint(fairy);
        return shadow;
    }

    /// <summary>A fairy whose level is saved, but who does not stand on the field yet.</summary>
    private sealed class Newcomer(FairyData data)
    {
        public FairyData Data { get; set; } = data;
    }
}

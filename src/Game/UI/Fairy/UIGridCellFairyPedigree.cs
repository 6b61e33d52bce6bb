/*
 * Keeps a fairy's row from Init until CoShow builds her prefab, so that the cells can be laid out
 * first and revealed one by one.
 */
namespace Quorvan;

/// <summary>One fairy of the pedigree's notice.</summary>
public sealed class UIGridCellFairyPedigree : Component
{
    [Bind] private readonly Node FairyRoot = null!;
    [Bind] private readonly Node effect_fairycombine = null!;
    [Bind] private readonly Text LevelText = null!;
    private FairyData Data = null!;

    public void Init(FairyData data)
    {
        Data = data;
        LevelText.Content = $"Lv {data.TID}";
    }

    public IEnumerator<Wait> CoShow()
    {
        yield return Wait.For(Assets.Instantiate<FairyObject>(Data.PrefabName, FairyRoot, fairy => fairy.InitUIMode()));
        // Waits for the prefab, so the effect does not start over an empty place.
        effect_fairycombine.SetActive(true);
        yield return Wait.RealSeconds(FairyGraphics.I.PedigreeDelay);
    }
}

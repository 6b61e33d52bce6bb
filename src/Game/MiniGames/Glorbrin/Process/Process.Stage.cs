/*
 * Builds a stage from its JSON file, creates objects from named templates and keeps the row of
 * shop items. ReadStage finds the file and hands it to FromJson, which sets the money, adds the
 * items, lets each placed object read its own entry and finally makes the starting ropes. Created
 * objects go under m_objectRoot, where ToJson later collects those that can be saved.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

// Stage files, the objects that they make, and the stage's shop.
public sealed partial class Process
{
    [Bind("Items/Content")] private readonly Node itemRow = null!;
    [Bind("Items/UICellItem")] private readonly Node itemTemplate = null!;

    private readonly List<UICellItem> m_cellItems = [];
    /// <summary>
    /// 0 means not searched yet. The search yields a stage number from 1 up or -1, so even a failed
    /// search is remembered.
    /// </summary>
    private int stageWithFirstItem;

    /// <summary>The first stage that has a shop, or -1.</summary>
    public int StageWithFirstItem => stageWithFirstItem != 0 ? stageWithFirstItem : stageWithFirstItem = FindStageWithFirstItem();

    public Template? GetBuiltInTemplate(string name) => ResourceManager.Find(BuiltInTemplates, name);

    public Node? CreateObject(string name) => Utility.CreateClone(ResourceManager.I.GetObject(name), m_objectRoot);

    /// <summary>
    /// Null if nothing was created or the object has no such component; in the latter case the new
    /// object stays in the stage.
    /// </summary>
    public T? CreateObject<T>(string name) where T : class => CreateObject(name)?.Get<T>();

    public void CreateEffect(string name, Vector2 position) => CreateObject(name)?.Position = position;

    public SlimeCannon? GetSlimeCannon(SlimeType type) => SlimeCannons.Find(cannon => cannon.SlimeType == type);

    /// <summary>Whether some houses of a colour stay empty even if every slime of it that is left comes home.</summary>
    public bool LacksSlimes(SlimeType type) =>
        SlimeHouses.Where(house => house.SlimeType == type).Sum(static house => house.Wanted)
        > SlimeCannons.Where(cannon => cannon.SlimeType == type).Sum(static cannon => cannon.RemainCount)
        + Slimes.Count(slime => slime.SlimeType == type && !slime.IsGone);

    /// <summary>
    /// Adds to what is there and clears nothing, apart from overwriting the money.
    /// </summary>
    public void FromJson(JsonObject json)
    {
        Money = (int)json["Money"]!;
        foreach (var item in json["Items"]!.AsArray())
            AddItem(Utility.ToEnum<ItemType>(item));
        // The "ID" names the template to clone. An entry whose clone offers no ISave is passed
        // over.
        foreach (var thing in json["Objects"]!.AsArray())
            CreateObject<ISave>((string)thing!["ID"]!)?.FromJson(thing.AsObject());
        // Ropes are no ISave and have no entry among the objects, only this number; zero or less
        // makes none.
        for (int ropes = (int)json["StartWithRope"]!; ropes > 0; ropes--)
            CreateObject(nameof(Rope));
    }

    /// <summary>The stage as it stands, for an author, who adds "StartWithRope".</summary>
    public JsonObject ToJson() => new()
    {
        ["Money"] = Money,
        ["Items"] = new JsonArray([.. m_cellItems.Select(cell => JsonValue.Create(cell.ItemType.ToString()))]),
        ["Objects"] = new JsonArray([.. m_objectRoot.GetAllBelow<ISave>().Select(thing => thing.ToJson())]),
    };

    public UICellItem? GetItem(ItemType type) => m_cellItems.Find(cell => cell.ItemType == type);

    public void AddItem(ItemType type)
    {
        // Keeps at most one cell per type, on which GetItem and SubtractItem rely, so a repeated
        // item in a file has no effect.
        if (type == ItemType.None || GetItem(type) is not null)
            return;

        var cell = itemTemplate.Clone(itemRow).Get<UICellItem>()!;
        cell.SetActive(true);
        cell.Init(type);
        m_cellItems.Add(cell);
    }

    public void SubtractItem(ItemType type)
    {
        if (GetItem(type) is not { } cell)
            return;

        // Leaves the list at once, so GetItem stops finding the cell and the same type can be
        // added again.
        m_cellItems.Remove(cell);
        cell.Node.Destroy();
    }

    /// <summary>
    /// Parses the stages in order until one lists an item. Stages count from 1, so a match at index
    /// 2 is stage 3.
    /// </summary>
    private static int FindStageWithFirstItem() =>
        Array.FindIndex(ResourceManager.I.Stages, stage => JsonNode.Parse(stage.Text)!["Items"]!.AsArray().Count > 0) is >= 0 and var index
            ? index + 1
            : -1;

    private void ReadStage(int stage)
    {
        // A missing file is only logged, and the stage stays as it was.
        if (ResourceManager.I.GetStage(stage) is { } file)
            FromJson(JsonNode.Parse(file.Text)!.AsObject());
        else
            FenwixLog.LogError($"[Glorbrin] Not found {ResourceManager.StageName(stage)}");
    }
}

/*
 * Counts down the slimes that a house still wants and shows whether it has enough. A slime of the
 * right colour that touches it is destroyed and counted, after which Process checks for the end of
 * the game. Read and Init set the house up from the stage file, and Process.LacksSlimes sums up
 * Wanted.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A cottage that wants a number of slimes of its colour. A full one still takes them in; the others bounce off.</summary>
public sealed class SlimeHouse : StageObject, IContactListener
{
    [Bind] private readonly Text m_text = null!;
    [Bind] private readonly SpriteView sprite = null!;
    [Bind("Sprite")] private readonly Tweener goal = null!;
    [Bind] private readonly SpriteView NeededIcon = null!;
    [Bind] private readonly SpriteView FullIcon = null!;
    [Bind] private readonly Node Lamp = null!;

    /// <summary>
    /// Falls with each arrival and may go below zero: a house that wanted 2 and took 3 stands at
    /// -1, which IsFull and Wanted treat like 0.
    /// </summary>
    private int m_fullSlimeCount;

    public SlimeType SlimeType { get; private set; }
    public bool IsFull => m_fullSlimeCount <= 0;

    /// <summary>How many more it wants.</summary>
    public int Wanted => Math.Max(0, m_fullSlimeCount);

    public void Init()
    {
        sprite.Sprite = SlimeType.GetSprite("obj_home");
        NeededIcon.Sprite = SlimeType.GetSprite("icon_pop_slime");
        FullIcon.Sprite = SlimeType.GetSprite("icon_pop_check");
        Refresh();
    }

    public void Refresh()
    {
        m_text.Content = $"{m_fullSlimeCount}";
        NeededIcon.SetActive(!IsFull);
        FullIcon.SetActive(IsFull);
        Lamp.SetActive(IsFull);
    }

    public void OnCollisionEnter(Collision collision)
    {
        // A slime of the other colour is left untouched here, and so is one that is already gone,
        // which keeps one slime from being counted twice.
        if (Slime.Of(collision.Other) is not { } slime || slime.SlimeType != SlimeType)
            return;

        Process.CreateEffect("vfx_goal", collision.Point);
        // The slime is marked as gone and the count lowered before CheckGameEnd below, so that the
        // check meets the new state.
        slime.Destroy();
        m_fullSlimeCount--;
        Refresh();
        SoundManager.I.Play("sfx_slimeArrivesHome");
        goal.Restart();
        VibrateManager.I.ViberateIOS();
        Process.CheckGameEnd();
    }

    protected override void OnCreated() => Process.SlimeHouses.Add(this);

    protected override void OnDestroyed() => Process.SlimeHouses.Remove(this);

    protected override void Write(JsonObject json)
    {
        json["SlimeType"] = SlimeType.ToString();
        // Writes what is still wanted at this moment, not the number that the stage began with.
        json["FullSlimeCount"] = m_fullSlimeCount;
    }

    protected override void Read(JsonObject json)
    {
        SlimeType = Utility.ToEnum<SlimeType>(json["SlimeType"]);
        m_fullSlimeCount = (int)json["FullSlimeCount"]!;
        // Comes last because it displays both the colour and the count read above.
        Init();
    }
}

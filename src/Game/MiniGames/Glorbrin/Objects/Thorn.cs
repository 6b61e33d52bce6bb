/*
 * Sizes a strip of spikes and the bar beneath it from one length, counted in spikes. Read takes
 * the length from the stage file and calls Init, which fits pictures and colliders together; a
 * slime that enters the spikes' trigger then bursts.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A strip of spikes that bursts slimes, on a bar off which they bounce. Its outer half spikes do no harm.</summary>
public sealed class Thorn : StageObject, IContactListener
{
    [Bind("Spikes")] private readonly Image thorn = null!;
    [Bind(From.Self)] private readonly BoxCollider thornColl = null!;
    [Bind("Bar/Plank")] private readonly Image bar = null!;
    [Bind("Bar")] private readonly BoxCollider barColl = null!;

    private int length = 2;

    protected override bool IsTurnable => true;

    public void Init()
    {
        var spike = thorn.Sprite!.Size;
        float width = spike.X * length;
        thorn.Node.Size = new Vector2(width, spike.Y);
        // One spike narrower than the picture, half at each end: a length of 3 shows three widths
        // but harms over two. Dividing turns picture units into world units.
        thornColl.Size = new Vector2(width - spike.X, spike.Y * 0.5f) / Sprite.UnitsPerWorldUnit;
        bar.Node.Size = new Vector2(width, bar.Sprite!.Size.Y);
        barColl.Size = bar.Node.Size / Sprite.UnitsPerWorldUnit;
    }

    public void OnTriggerEnter(Collider other) => Slime.Of(other)?.Burst();

    protected override void Write(JsonObject json) => json["Length"] = length;

    protected override void Read(JsonObject json)
    {
        length = (int)json["Length"]!;
        Init();
    }
}

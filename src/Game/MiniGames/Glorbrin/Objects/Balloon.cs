/*
 * Bounces a slime once, then vanishes and returns. Read restores the skin and Init turns it into a
 * sprite; a slime's contact starts CoPop, which switches the collider off until the balloon has
 * its full size again.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A bumper that pops at the first slime and lets all pass until it has grown back.</summary>
public sealed class Balloon : StageObject, IContactListener
{
    private const float AwaySeconds = 0.5f, GrowSpeed = 3;

    [Bind] private readonly SpriteView sprite = null!;
    [Bind(From.Self)] private readonly CircleCollider coll = null!;

    private Skin skin;
    private float originScale;

    public enum Skin { Pink, Purple, Mint, Orange, Random }

    public void Init()
    {
        // Random must stay last in the enum, as its number bounds the draw. Sprite names count
        // from 1: Mint is 2 and gives obj_Balloon03.
        int index = skin == Skin.Random ? Chance.Range(0, (int)Skin.Random) : (int)skin;
        sprite.Sprite = ResourceManager.I.GetSprite($"obj_Balloon{index + 1:00}");
    }

    public void OnCollisionEnter(Collision collision)
    {
        // A contact reported while the collider is off must not start a second CoPop.
        if (Slime.Of(collision.Other) is null || !coll.IsEnabled)
            return;

        Process.CreateEffect("vfx_balloon_pang", Node.Position);
        Run(CoPop());
    }

    /// <summary>
    /// Taken before any pop sets the scale to zero, as it is the size to grow back to.
    /// </summary>
    protected override void OnCreated() => originScale = Node.Scale.X;

    protected override void Write(JsonObject json) => json["Skin"] = skin.ToString();

    protected override void Read(JsonObject json)
    {
        skin = Utility.ToEnum<Skin>(json["Skin"]);
        Init();
    }

    private IEnumerator<Wait> CoPop()
    {
        coll.IsEnabled = false;
        Node.Scale = Vector2.Zero;
        yield return Wait.Seconds(AwaySeconds);

        // Called while the scale is zero, so a Random balloon changes its sprite unseen.
        Init();
        // Growth is about 1.73 per second, so a scale of 1 takes about 0.58 seconds after the
        // wait.
        while (Node.Scale.X != originScale)
        {
            // The speed is that of the scale as a vector of three equal axes.
            Node.Scale = new Vector2(Utility.MoveTowards(Node.Scale.X, originScale, GrowSpeed / MathF.Sqrt(3) * Clock.Delta));
            yield return Wait.NextFrame;
        }

        coll.IsEnabled = true;
    }
}

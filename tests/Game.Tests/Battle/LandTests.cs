/*
 * Scrolls a piece of land without a battle and checks that road, ornaments and lamps move as one.
 * The constructor shows a field carrying the ScrollHandler, and the tests set its ScrollOffset to
 * make the land move while the host steps.
 */
namespace Quorvan.Tests;

public sealed class LandTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node field;

    public LandTests()
    {
        Launch.Prepare();
        field = host.Show("Field | ScrollHandler");
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void On_a_long_walk_the_lane_keeps_pace_with_its_ornaments_and_those_left_behind_are_released()
    {
        Assets.Instantiate("Map_LamppostMeadow", field);
        host.Step(3);
        var ornaments = field.GetBelow<MapObjectGenerator>()!.Node;
        var road = field.FindBelow("Road")!.Get<MapScroller>()!;
        var first = ornaments.Children[0];
        float start = first.Position.X;

        ScrollHandler.I.ScrollOffset = 0.5f;
        host.Step(20);
        // OffsetX is a fraction of the road sprite's width, so multiplied by that width it must
        // equal the way the ornament has gone. This is compared early on, before the fraction
        // wraps round at 1.
        Assert.Equal(start - first.Position.X, road.OffsetX * road.Sprite.Size.X / Sprite.UnitsPerWorldUnit, 0.001);

        host.Step(2000);
        Assert.False(first.IsAlive());
        Assert.InRange(ornaments.Children.Count, 20, 45);
        Assert.Contains(ornaments.Children, ornament => Math.Abs(ornament.Position.X) < Global.HalfWidth);
        Assert.InRange(road.OffsetX, 0, 1);
    }

    [Fact]
    public void Lamps_light_up_as_the_hero_passes_them()
    {
        var lamps = host.Show("""
            Lamps at=7,2 | MapObjectGenerator IsSingleObject NextSpace=9 MapSprites=[{Sprite=LamppostMeadow/lamp Lit=LamppostMeadow/lamp_lit}]
            """);
        host.Step(3);
        Assert.Equal(["lamp_lit", "lamp"], lamps.GetAllBelow<SpriteView>().Select(view => view.Sprite!.Name));

        // Thirty steps at this pace bring the second lamp past the hero, while the first must stay
        // lit.
        ScrollHandler.I.ScrollOffset = 0.5f;
        host.Step(30);
        Assert.Equal(["lamp_lit", "lamp_lit"], lamps.GetAllBelow<SpriteView>().Select(view => view.Sprite!.Name));
    }
}

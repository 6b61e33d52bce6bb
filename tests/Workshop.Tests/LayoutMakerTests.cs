/*
 * Checks what LayoutMaker refuses among popup classes, and what a template's own check says about
 * a feature name that does not exist, both after the game has been prepared in a headless host.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

public sealed class LayoutMakerTests
{
    [Fact]
    public void A_popup_needs_a_layout_of_its_name_that_carries_it()
    {
        using var host = new HeadlessHost();
        Launch.Prepare();

        var refused = LayoutMaker.PopupsWithoutLayout([typeof(UIMailBox), typeof(UINewContent), typeof(UIForgotten), typeof(UINotice)]);
        // UIForgotten has no layout, while UINotice shows that a layout of the right name is not
        // enough: it must carry this very type.
        Assert.Equal([typeof(UIForgotten), typeof(UINotice)], refused);
    }

    [Fact]
    public void A_misspelt_feature_is_refused_instead_of_switching_the_real_one_off()
    {
        using var host = new HeadlessHost();
        Launch.Prepare();
        Assets.AddLayouts("Switches | GameFeatureConfig Features=[{Name=BuddyTrait IsEnabled=true} {Name=Tresure IsEnabled=true}]");

        // A single problem also means that BuddyTrait was accepted.
        Assert.Contains("there is no feature 'Tresure'", Assert.Single(Assets.FindTemplate("Switches")!.Check()).Message);
    }

    private sealed class UIForgotten : UIBase;

    /// <summary>The layout of this name carries the game's class.</summary>
    private sealed class UINotice : UIBase;
}

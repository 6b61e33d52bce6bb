using static Quorvan.Tests.FarmScene;

namespace Quorvan.Tests;

public sealed class FarmFieldTests
{
    [Fact]
    public void A_fairy_dropped_on_her_twin_makes_the_next_level_where_the_twin_stood_and_pays_dew()
    {
        using var farm = new FarmScene([4, 4, 2], discovered: 8);
        var spot = Fairy(4, 1).Node.LocalPosition;
        int dew = Dew;

        farm.Host.Press(Fairy(4).Node.Position);
        farm.Host.Move(Fairy(4, 1).Node.Position);
        Assert.Equal("Grand Dewdrop", farm.Host.Read("UIFairyInfo/NameText"));
        Assert.Equal([false, false, true], Field.Fairies.Select(fairy => fairy.Anim.Color != Color.White));
        Assert.False(Fairy(4).Shadow!.IsActive);

        farm.Host.Release();
        farm.Host.Run(1);
        Assert.Equal([2, 5], Standing);
        Assert.Equal(spot, Fairy(5).Node.LocalPosition);
        Assert.Equal(Color.White, Fairy(2).Anim.Color);
        Assert.Equal((dew + 12, 1, 0), (Dew, Save.MergeCount, Front.I.TouchLockCount));
        Assert.Equal("2 / 16", farm.Host.Read("FieldFairyCountText"));
    }

    [Fact]
    public void The_fairies_of_a_save_come_back_to_spots_of_their_own_all_over_the_field()
    {
        using var farm = new FarmScene([1, 1, 1, 1, 2, 2, 2, 2, 5, 5, 6, 6]);
        var boxes = Field.Fairies.Select(fairy => fairy.Rect).ToList();
        Assert.DoesNotContain(boxes, box => boxes.Exists(other => other != box && box.Intersection(other) is { Width: > 0, Height: > 0 }));
        Assert.Equal((6, 6), (boxes.Count(box => box.Center.X < 0), boxes.Count(box => box.Center.Y < 0)));
    }

    [Fact]
    public void A_button_in_front_of_a_fairy_keeps_the_press_for_itself()
    {
        using var farm = new FarmScene([1]);
        Fairy(1).Node.Position = Farm.UIFairy!.GetMoonlightButtonTransform().Position;
        farm.Host.Press(Fairy(1).Node.Position);
        Assert.Null(Field.SelectedFairy);
    }

    [Fact]
    public void A_drop_in_the_frame_of_an_automatic_merge_is_one_transaction()
    {
        using var farm = new FarmScene([2, 2, 2], discovered: 5);
        farm.Host.Press(Fairy(2).Node.Position);
        farm.Host.Move(Fairy(2, 1).Node.Position);
        Save.IsAutoMerge = true;
        farm.Host.Release();

        Assert.Equal([2, 3], Saved);
        Assert.Equal([2], Standing);
        UserContainer.I.Save(false);
        farm.Kill();
        Assert.Equal([2, 3], Standing);
    }

    [Fact]
    public void A_drop_stays_on_free_ground_bounces_off_a_stranger_and_returns_from_outside_the_field()
    {
        using var farm = new FarmScene([1, 2]);
        var fairy = Fairy(1);
        Fairy(2).Node.LocalPosition = Vector2.Zero;
        fairy.Node.LocalPosition = new Vector2(300, 0);

        DropAt(-300, 200);
        Assert.True(Vector2.Distance(new Vector2(-300, 200), fairy.Node.LocalPosition) < 2);

        var before = fairy.Node.LocalPosition;
        DropAt(0, -700);
        Assert.Equal(before, fairy.Node.LocalPosition);

        DropAt(Field.Field.Rect.Max.X - 5, 0);
        Assert.Equal(Field.Field.Rect.Max.X, fairy.Rect.Max.X, 0.1f);

        DropAt(0, 0);
        Assert.Equal(FairyGraphics.I.BounceDistance, fairy.Node.LocalPosition.Length(), 2f);
        Assert.Equal([1, 2], Saved);

        void DropAt(float x, float y)
        {
            farm.Drop(fairy, Field.Field.LocalToWorld(new Vector2(x, y)));
            farm.Host.Run(1);
        }
    }

    [Fact]
    public void Of_two_fairies_under_the_drop_the_twin_is_taken_even_if_she_stands_behind()
    {
        using var farm = new FarmScene([1, 1, 2], discovered: 5);
        Fairy(1).Node.LocalPosition = new Vector2(300, 300);
        Fairy(1, 1).Node.LocalPosition = new Vector2(0, 10);
        Fairy(2).Node.LocalPosition = Vector2.Zero;
        farm.Drop(Fairy(1), Fairy(2));
        Assert.Equal([2, 2], Saved);
    }

    [Theory]
    [InlineData(10, "UIToastFairyPedigree", "toast_fairy_0005", 1)]
    [InlineData(50, "UIToast", "toast_fairy_0004", 0)]
    public void Twins_at_the_end_of_the_pedigree_or_of_all_levels_are_refused(int level, string toast, string words, int hints)
    {
        using var farm = new FarmScene([level, level]);
        var home = Fairy(level).Node.LocalPosition;
        for (int attempt = 0; attempt < 2; attempt++)
        {
            farm.Drop(Fairy(level), Fairy(level, 1));
            farm.Host.Run(0.6f);
        }

        Assert.Equal([level, level], Saved);
        Assert.Equal(home, Fairy(level).Node.LocalPosition);
        Assert.Equal(Localizing.Get(words), farm.Host.Read(toast));
        Assert.Equal(hints, Scenes.Root.GetAllBelow<UIHelpFairyPedigree>().Count);

        farm.Host.Run(4);
        Assert.False(farm.Host.IsShown("UIHelpFairyPedigree") || UI.I.IsReservedUIHelpFairyPedigree);
    }

    [Theory]
    [InlineData("drop")]
    [InlineData("popup")]
    [InlineData("tab")]
    [InlineData("scene")]
    public void A_press_gives_back_exactly_the_touch_lock_that_it_took(string ending)
    {
        using var farm = new FarmScene([1]);
        var fairy = Fairy(1);
        fairy.Node.LocalPosition = Vector2.Zero;
        Front.I.SetTouchLock(true);
        farm.Host.Tap(Field.Field.LocalToWorld(new Vector2(300, 300)));
        Assert.Equal(1, Front.I.TouchLockCount);

        farm.Host.Press(fairy.Node.Position);
        farm.Host.Move(Field.Field.LocalToWorld(new Vector2(0, -700)));
        Assert.Equal(2, Front.I.TouchLockCount);
        switch (ending)
        {
            case "drop": farm.Host.Release(); break;
            case "popup": UI.ShowPopup<UINewFairySlot>(popup => popup.Show(0)); break;
            case "tab": CloseTab(); break;
            case "scene": Farm.Clear(); break;
        }

        farm.Host.Run(1);
        Assert.Equal(1, Front.I.TouchLockCount);
        farm.Host.Release();
        Assert.Equal(1, Front.I.TouchLockCount);
        Assert.True(ending == "scene" || (fairy.IsReachable && Field.Field.Rect.Contains(fairy.Node.LocalPosition)));
    }

    [Theory]
    [InlineData(new[] { 3, 3, 5, 5, 8, 8 }, 95, new[] { 4, 6, 8, 8 }, 26)]
    [InlineData(new[] { 1, 1, 1, 1, 1, 1, 1, 1 }, 95, new[] { 4 }, 24)]
    [InlineData(new[] { 1, 1, 1, 1, 1, 1, 1, 1 }, 25, new[] { 1, 1, 1, 1, 2, 2 }, 4)]
    public void Showing_the_farm_makes_up_for_missed_merges_but_never_finds_a_new_level(int[] levels, int away, int[] after, int paid)
    {
        using var farm = new FarmScene(levels, discovered: 8);
        CloseTab();
        int dew = Dew;
        Save.IsAutoMerge = true;
        Farm.LastMagnetMergeTime = Clock.Now.AddSeconds(-away);

        // The hidden farm's own timer stands still, so all merges are those that are made up for.
        Farm.Show();
        Farm.Hide();
        farm.Host.Run(2);
        Assert.Equal(after, Saved);
        Assert.Equal(after, Standing);
        Assert.Equal((levels.Length - after.Length, dew + paid), (Save.MergeCount, Dew));
        Assert.False(farm.Host.IsShown("UINewFairy"));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void The_switch_merges_a_pair_at_once_and_then_at_the_free_or_the_blessed_pace(bool isBlessed, int merges)
    {
        using var farm = new FarmScene([.. Enumerable.Repeat(1, 12)], discovered: 8, prepare: isBlessed ? () => Bless(20) : null);
        farm.Host.Tap(isBlessed ? "BlessingAutoMergeButton" : "AutoMergeButton");
        farm.Host.Run(13);
        Assert.Equal(merges, Save.MergeCount);
        Assert.True(farm.Host.IsShown(isBlessed ? "BlessingAutoMergeOn" : "FreeAutoMergeOn"));
    }

    [Fact]
    public void Sorting_lines_up_the_bucket_and_then_the_fairies_from_the_highest()
    {
        using var farm = new FarmScene([3, 7, 1, 5, 2, 6, 4]);
        Field.SummonBucket(eFairyBucket.Summon);
        farm.Host.Step(2);
        farm.Tap("SortButton");
        farm.Host.Run(0.3f);

        Assert.Equal(new Vector2(-390, 260), Field.Buckets[0].Node.LocalPosition);
        Assert.Equal(new Vector2(-234, 310), Fairy(7).Node.LocalPosition);
        Assert.Equal(new Vector2(-234, 110), Fairy(1).Node.LocalPosition);
        Assert.InRange(Fairy(1).Node.SiblingIndex, Fairy(7).Node.SiblingIndex, Field.Buckets[0].Node.SiblingIndex);
    }

    [Fact]
    public void Fairies_stroll_without_leaving_the_field_or_their_shadows()
    {
        using var farm = new FarmScene([.. Enumerable.Range(1, 16)]);
        var starts = Field.Fairies.Select(fairy => fairy.Node.LocalPosition).ToList();
        farm.Host.Run(11);
        Assert.Equal(starts, Field.Fairies.Select(fairy => fairy.Node.LocalPosition));

        Farm.MovableFairy = true;
        farm.Host.Run(40);
        Assert.Empty(starts.Intersect(Field.Fairies.Select(fairy => fairy.Node.LocalPosition)));
        Assert.All(Field.Fairies, fairy => Assert.True(Field.Field.Rect.Contains(fairy.Node.LocalPosition)));
        Assert.All(Field.Fairies, fairy => Assert.True(Vector2.Distance(fairy.Anim.Node.Position, fairy.Shadow!.Position) < 0.3f));
    }

    [Fact]
    public void A_new_family_arrives_after_the_merge_and_moves_aside()
    {
        using var farm = new FarmScene([3, 3], discovered: 8, prepare: () => Farm.SetAlwaysNewFamily());
        farm.Drop(Fairy(3), Fairy(3, 1));
        farm.Host.Run(1.2f);
        Assert.Equal([1, 4], Standing);
        Assert.Equal("New family!", farm.Host.Read("UIFairyInfo/GuideText"));
        Assert.NotEqual(Fairy(4).Node.LocalPosition, Fairy(1).Node.LocalPosition);
    }

    [Fact]
    public void Flights_that_outlive_their_farm_end_quietly_and_the_next_farm_has_their_fairies()
    {
        using var farm = new FarmScene([3, 3], discovered: 8);
        Field.SummonBucket(eFairyBucket.Moonlight);
        Farm.Summon(isShowFailToast: false);
        farm.Host.Step(3);
        Save.Buckets[eFairyBucket.Moonlight].Give();
        Field.DisappearBucket(Save.Buckets[eFairyBucket.Moonlight]);
        farm.Drop(Fairy(3), Fairy(3, 1));

        Farm.Clear();
        Farm.Load();
        farm.Host.Run(3);
        Assert.Equal([1, 4], Saved);
        Assert.Equal([1, 4], Standing);
        Assert.Empty(Field.Buckets);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_fairy_is_lost_or_doubled_whatever_interrupts_the_player(int seed)
    {
        var dice = new Random(seed);
        using var farm = new FarmScene([1, 1, 2, 2, 3, 3], discovered: 9, prepare: () => SetLevel(eFairyUpgrade.NewFamily, 20));
        for (int step = 0; step < 120; step++)
        {
            Farm.MovableFairy = true;
            Save.SetSummonCount(5);
            Save.SetMoonlightCount(5);
            long weight = Weight();
            Act(dice.Next(12));
            farm.Host.Step(dice.Next(20));

            // A merge keeps the weight; summons, new families and evolutions only add to it.
            Assert.True(Weight() >= weight, $"Step {step} lost a fairy.");
            Assert.Equal(Saved, Standing.Concat(Field.Expected).Order());
        }

        farm.Host.Release();
        Save.IsAutoMerge = false;
        farm.Host.Run(3);
        Assert.Equal(Saved, Standing);
        Assert.Equal(Saved.Length, Field.Field.GetAllBelow<FairyObject>().Count);
        Assert.Equal(0, Front.I.TouchLockCount);

        static long Weight() => Save.FieldTIDs.Sum(level => 1L << level);

        void Act(int action)
        {
            var any = Field.Fairies[dice.Next(Field.Fairies.Count)];
            switch (action)
            {
                case 0 or 1 or 2: Farm.Summon(isShowFailToast: false); break;
                case 3 or 4 when Field.GetSameLevelFairies(forAutoMerge: false) is [var first, var second]: farm.Drop(first, second); break;
                case 5: farm.Host.Press(any.Node.Position); break;
                case 6: farm.Drop(any, Field.Field.LocalToWorld(new Vector2(dice.Next(-500, 500), dice.Next(-500, 500)))); break;
                case 7:
                    UI.I.CloseUIs();
                    CloseTab();
                    farm.Host.Now += TimeSpan.FromHours(dice.Next(2) * 9);
                    break;
                case 8:
                    Save.IsAutoMerge = dice.Next(2) == 0;
                    farm.OpenTab();
                    break;
                case 9 when dice.Next(3) == 0:
                    SetLevel(eFairyUpgrade.Evolution, Math.Min(Farm.FairyMinLevel * 2, 6));
                    Farm.ForceEvolution();
                    break;
                case 10 when dice.Next(3) == 0:
                    UserContainer.I.Save(false);
                    farm.Kill();
                    break;
                default: farm.OpenTab(); break;
            }
        }
    }
}

/*
 * Keeps the chosen number in KeyCount, which the buttons and the slider change through Choose.
 * Refresh cuts it to the keys the player has and draws number, slider and balloon from it.
 * OnClickSweep has DungeonSweep spend and pay, opens UIDungeonReward with the result, redraws the
 * entrance and the tab, and closes. Show must run before these, since it sets the dungeon that
 * KeyMax reads.
 */
namespace Quorvan;

/// <summary>Asks how many keys to sweep a dungeon with. The handle of its slider is the broom.</summary>
public sealed class UIDungeonSweep : UIBase
{
    private const float BalloonMargin = 9;

    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DifficultyText = null!;
    [Bind] private readonly Image LandImage = null!;
    [Bind] private readonly Node Squatter = null!;
    [Bind] private readonly Slider ProgressImage = null!;
    [Bind] private readonly Tweener Broom = null!;
    [Bind] private readonly Button MinusButton = null!;
    [Bind] private readonly Button PlusButton = null!;
    [Bind] private readonly Button MinButton = null!;
    [Bind] private readonly Button MaxButton = null!;
    [Bind] private readonly Button SweepButton = null!;
    [Bind] private readonly UIRewardPart UIRewardPart = null!;
    [Bind] private readonly Node Balloon = null!;
    [Bind] private readonly Image CostImage = null!;
    [Bind] private readonly Text KeyCountText = null!;

    private UIDungeonEnter Parent = null!;
    private UserDungeonPart Dungeon = null!;
    private SkeletonView helper = null!;
    private int KeyCount = 1;

    private int KeyMax => Dungeon.UsableKeyCount;

    public void Show(UIDungeonEnter parent, UserDungeonPart dungeon)
    {
        Parent = parent;
        Dungeon = dungeon;
        var type = dungeon.DisplayData.Type;
        CostImage.Sprite = dungeon.DisplayData.CostType.GetIcon();
        LandImage.Sprite = GameDef.GetSprite($"image_dungeon_sweep_{type.ToString().ToLowerInvariant()}");
        helper = Assets.CreateNow<SkeletonView>(Squatter, $"DungeonHelper{type}");
        NameText.Key = Localizing.GetKey(type);
        // A highest difficulty of 0 counts as 1, the same rule by which DungeonSweep pays, so the
        // reward shown belongs to the difficulty that is swept.
        int difficulty = Math.Max(dungeon.HighestDifficulty, 1);
        DifficultyText.Set("level", difficulty);
        UIRewardPart.SetMode(type);
        UIRewardPart.SetReward(DungeonInfo.Of(dungeon.DisplayData, difficulty).Data, difficulty, dungeon, withLuck: false);
        Refresh();
        Show(withTween: true);
    }

    public void Refresh()
    {
        // Only the upper end is cut here: 6 of 5 becomes 5, and with no keys left the count
        // becomes 0.
        KeyCount = Math.Min(KeyCount, KeyMax);
        KeyCountText.Content = $"{KeyCount}/{KeyMax}";
        // The cast keeps the fraction, so 2 of 5 gives 0.4 and not 0; without keys the division is
        // avoided.
        ProgressImage.SetSilently(KeyMax > 0 ? (float)KeyCount / KeyMax : 0);
        SweepButton.SetGrayscale(KeyCount == 0);

        float travel = ProgressImage.Node.Size.X - 2 * BalloonMargin;
        // The slider's middle is X = 0. A width of 218 leaves a travel of 200, so a value of 0.25
        // puts the balloon at -50.
        Balloon.AnchoredPosition = Balloon.AnchoredPosition with { X = travel * (ProgressImage.Value - 0.5f) };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        MinusButton.Clicked += () => Choose(KeyCount > 1 ? KeyCount - 1 : KeyCount);
        PlusButton.Clicked += () => Choose(KeyCount + 1);
        MinButton.Clicked += () => Choose(1);
        MaxButton.Clicked += () => Choose(KeyMax);
        // The slider can also choose 0: with 5 keys a share of 0.1 is 0.5, which rounds to 0 and
        // greys the sweep button.
        ProgressImage.Changed += share => Choose(DungeonSweep.KeysAt(share, KeyMax));
        SweepButton.Clicked += OnClickSweep;
    }

    private void Choose(int keys)
    {
        int before = KeyCount;
        KeyCount = keys;
        Refresh();
        // Compared after Refresh has cut the number: Plus at 5 of 5 asks for 6, ends at 5, and the
        // broom stays still.
        if (KeyCount == before)
            return;

        Broom.Restart();
        helper.Play(1, "damage");
    }

    private void OnClickSweep()
    {
        // Fits the count to the keys owned at this moment, because DungeonSweep.Run leaves that
        // test to its caller.
        Refresh();
        if (IsClosing || KeyCount == 0)
            return;

        var sweep = DungeonSweep.Run(Dungeon, KeyCount);
        UI.ShowPopup<UIDungeonReward>(result => result.ShowSweep(sweep.Reward, Dungeon.DisplayData.Type, sweep.LuckyDrops));
        Parent.IfAlive()?.Refresh();
        UI.Dungeon?.Refresh();
        Refresh();
        Hide();
    }
}

namespace Quorvan.Glorbrin;

public enum ItemType { None, Rope = 101, SlimeBlue = 201, SlimePink }

/// <summary>A card of the stage's shop, which sells ropes and slimes for stage money.</summary>
public sealed class UICellItem : Component
{
    private const float PriceRise = 1.5f;

    [Bind(From.Above)] private readonly Process process = null!;
    [Bind(From.Self)] private readonly Button button = null!;
    [Bind] private readonly Text Text = null!;
    [Bind] private readonly Image Image = null!;
    [Bind] private readonly Node NeededBadge = null!;

    public ItemType ItemType { get; private set; }
    public int Price => SlimeOf(ItemType) is null ? 100 : 50;

    /// <summary>The colour of the slime that an item is, if it is one.</summary>
    public static SlimeType? SlimeOf(ItemType type) => type switch
    {
        ItemType.SlimeBlue => SlimeType.Blue,
        ItemType.SlimePink => SlimeType.Pink,
        _ => null,
    };

    public void Init(ItemType type)
    {
        ItemType = type;
        button.Clicked += OnClick;
        Text.Content = $"{Price}";
        Image.Sprite = type == ItemType.Rope ? ResourceManager.I.GetSprite("icon_rope") : SlimeOf(type)?.GetSprite("icon_slime");
        Image.SetNativeSize();
    }

    public void OnClick()
    {
        if (process.Money < Price)
            return;

        process.Money -= Price;
        SoundManager.I.Play("sfx_buy_item");
        process.CreateUI<UIFloatingText>()?.ExecUI(Node.Position + new Vector2(0, PriceRise), -Price);
        if (ItemType == ItemType.Rope)
            process.CreateObject(nameof(Rope));
        else if (SlimeOf(ItemType) is { } colour && process.GetSlimeCannon(colour) is { } cannon)
            cannon.RemainCount++;

        if (process.CurrentStage == process.StageWithFirstItem)
            process.UIFinger.SetActive(false);
    }

    /// <summary>Calls for a slime while it can be paid for: without it the stage can no longer be won.</summary>
    protected override void Update() =>
        NeededBadge.SetActive(SlimeOf(ItemType) is { } colour && process.Money >= Price && process.LacksSlimes(colour));
}

/*
 * Shows one group of normal passes as a header with a sub-button for each pass. Init runs once
 * with the group's passes and wires the clicks, which only report a choice to the screen. The look
 * changes in RefreshCellView, which the list view calls on all its cells with the selected pass.
 */
namespace Quorvan;

/// <summary>A category of normal passes, which unfolds to a button for each that is on offer.</summary>
public sealed class UIPassListCell : Component
{
    [Bind(From.Above)] private readonly UINormalPass Screen = null!;
    [Bind] private readonly Button btn = null!;
    [Bind] private readonly Node On = null!;
    [Bind] private readonly Image Icon = null!;
    [Bind] private readonly Text passNameText = null!;
    [Bind] private readonly UIRedDot uiRedDot = null!;
    [Bind] private readonly Node subTabRoot = null!;

    private readonly List<UIPassListCellSubButton> listCreateSubButton = [];

    /// <summary>By the number of the category, from 1.</summary>
    public required Sprite[] Icons { get; init; }

    public IReadOnlyList<ShopData> Passes { get; private set; } = [];

    /// <summary>Its passes that are on offer and wear a badge.</summary>
    public IEnumerable<ShopData> Waiting =>
        Passes.Where(pass => PassManager.I.CheckPassCondition(pass) && UINormalPass.HasReddot(pass.TID));

    public void Init(IReadOnlyList<ShopData> passes)
    {
        Passes = passes;
        // Needs at least one pass, as the first one speaks for the whole group: group 3 gives
        // "pass_normal_category_0003".
        passNameText.Key = $"pass_normal_category_{passes[0].Group:0000}";
        // Group 1 takes Icons[0]. A group without an entry keeps the sprite that the image already
        // has.
        Icon.Sprite = Icons.ElementAtOrDefault(passes[0].Group - 1) ?? Icon.Sprite;
        btn.Clicked += SelectDefaultSubtab;
        foreach (var pass in passes)
        {
            var button = Assets.CreateNow<UIPassListCellSubButton>(subTabRoot);
            button.Initialize(pass, () => Screen.SelectPassListCell(pass));
            listCreateSubButton.Add(button);
        }
    }

    public void RefreshCellView(ShopData selected)
    {
        On.SetActive(Passes.Contains(selected));
        subTabRoot.SetActive(On.IsActive);
        uiRedDot.SetActive(Waiting.Any());
        listCreateSubButton.ForEach(button => button.Refresh(selected));
    }

    private void SelectDefaultSubtab()
    {
        // On doubles as the mark of the selected category, so a tap on the unfolded one keeps the
        // pass that was chosen in it.
        if (!On.IsActive)
            Screen.SelectPassListCell(Waiting.FirstOrDefault() ?? Passes[0]);
    }
}

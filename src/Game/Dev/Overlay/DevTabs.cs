/*
 * Links a row of buttons to views by index, but a click only reports its index through OnClick:
 * the owner has to answer by calling Show.
 */
namespace Quorvan;

/// <summary>The tab buttons of a panel, each showing the view at its index.</summary>
public sealed class DevTabs : Component
{
    [Bind(From.Below)] private readonly Button[] TabButtons = null!;

    public required Node[] TabViews { get; init; }

    public Action<int>? OnClick { get; set; }

    public void Show(int tab)
    {
        foreach (var (index, button) in TabButtons.Index())
        {
            // The tab being shown cannot be pressed again. Each button needs a view at its index,
            // or the lookup below throws.
            button.IsInteractable = index != tab;
            button.Node.Get<Image>()!.Color = UIDev.ColorOf(index == tab);
            TabViews[index].SetActive(index == tab);
        }
    }

    protected override void OnCreated()
    {
        foreach (var (index, button) in TabButtons.Index())
            button.Clicked += () => OnClick?.Invoke(index);
    }
}

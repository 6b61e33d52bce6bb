namespace Quorvan;

// The shop and the two passes. Each is null until it has arrived, and outside the game scene.
public sealed partial class UI
{
    private readonly HashSet<string> loadingPasses = [];

    public static UIShop? UIShop => Existing?.Screen<UIShop>();
    public static UINormalPass? UINormalPass => Existing?.Screen<UINormalPass>();
    public static UIVantorPass? UIVantorPass => Existing?.Screen<UIVantorPass>();

    /// <summary>A pass is made when it is first asked for, and from then on only shown again.</summary>
    public void ShowPass(string key)
    {
        if (Screen(key) is { } pass)
            pass.SetActive(true);
        else if (loadingPasses.Add(key))
            Assets.Instantiate(key, PassRoot, made => screens[key] = made).OnEnded(_ => loadingPasses.Remove(key));
    }
}

namespace Quorvan;

/// <summary>Short texts on the overlay that go by themselves. A duration of 0 means the usual time.</summary>
public sealed class Toast : Singleton<Toast>
{
    public enum eCombat { Normal, Minus }

    public void Show(string message, float duration = 0) => Front.I.Create<UIToast>(isToast: true, view => view.Show(message, duration));

    public void ShowKey(string key, float duration = 0) => Show(Localizing.Get(key), duration);

    public void ShowDev(string message) => Front.I.Create<UIDevToast>(isToast: true, view => view.Show(message));

    /// <summary>
    /// An unchanged power counts as a rise. While a boss is introduced the banner waits, and then sums up all changes.
    /// </summary>
    public void ShowCombatPower(BigValue before, eCombat type = eCombat.Normal)
    {
        if (!Front.I.IsMainScene)
            return;

        if (UI.Game is { IsBossAppearing: true } display)
        {
            display.WaitingPower = display.WaitingPower is { } first ? (first.Before, eCombat.Normal) : (before, type);
            return;
        }

        bool isUp = type == eCombat.Normal && UserContainer.I.CombatPower >= before;
        Front.I.Create<UIToastCombatPower>(isToast: true, view =>
        {
            view.Show(before.ToText(), UserContainer.Basic.CombatPower ?? "", isUp);
            view.CutShort += () => ShowCombatPower(before, type);
        });
    }
}

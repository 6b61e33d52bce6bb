namespace Quorvan;

/// <summary>The badge on a button. With a type it follows its keys by itself; without one its owner drives it.</summary>
public sealed class UIRedDot : Component, IChecked
{
    [Bind] private readonly Node Tween = null!;
    [Bind(From.Below)] private readonly Image Image = null!;

    public RedDot.eType Type { get; private set; }
    public string[] Keys { get; private set; } = [];

    /// <summary>One picture for each type.</summary>
    public required Sprite[] ReddotSpr { get; init; }

    public bool IsShown => Tween.IsActive;

    /// <summary>Shows only while its own type is the highest state of its keys, so two badges on one button never show together.</summary>
    public void RefreshActive()
    {
        var highest = RedDot.eType.None;
        foreach (string key in Keys)
            highest = RedDot.I.Get(key) > highest ? RedDot.I.Get(key) : highest;
        SetActive(highest == Type && highest != RedDot.eType.None);
    }

    /// <summary>Asks the rules anew and takes the state of the last key.</summary>
    public void RefreshType()
    {
        foreach (string key in Keys)
            RedDot.I.Check(key);
        if (Keys is not [.., var last])
            return;

        ChangeType(RedDot.I.Get(last));
        SetActive(Type != RedDot.eType.None);
    }

    public void ChangeType(RedDot.eType dotType)
    {
        Type = dotType;
        Image.Sprite = ReddotSpr[(int)dotType];
    }

    /// <summary>Shows or hides the badge; its node stays.</summary>
    public new void SetActive(bool active) => Tween.SetActive(active);

    public void RegisterKeyWithRedDot(string key)
    {
        Keys = [key];
        RedDot.I.Regist(this, Keys);
    }

    public IEnumerable<string> Faults() => Keys.Except(RedDot.KEYS).Select(key => $"there is no badge key '{key}'");

    protected override void OnCreated()
    {
        ChangeType(Type);
        if (Type == RedDot.eType.None)
            return;

        RedDot.I.Regist(this, Keys);
        RefreshActive();
    }

    protected override void OnDestroyed() => RedDot.I.Remove(this);
}

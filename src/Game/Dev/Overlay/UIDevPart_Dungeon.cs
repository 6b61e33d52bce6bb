/*
 * Displays one dungeon's name, difficulty and free count, and passes presses on to its owner. The
 * row keeps no values, so after handling a callback the owner has to call the matching text method
 * for the change to show.
 */
namespace Quorvan;

/// <summary>The row of one dungeon: its difficulty, its free keys and its lucky drop.</summary>
public sealed class UIDevPart_Dungeon : Component
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DifficultyText = null!;
    [Bind] private readonly Text FreeText = null!;
    [Bind] private readonly UILongPressButton Set1DifficultyButton = null!;
    [Bind] private readonly UILongPressButton Add1DifficultyButton = null!;
    [Bind] private readonly UILongPressButton Add10DifficultyButton = null!;
    [Bind] private readonly UILongPressButton Add100DifficultyButton = null!;
    [Bind] private readonly UILongPressButton SetLuckyDropOnButton = null!;
    [Bind] private readonly UILongPressButton SetLuckyDropOffButton = null!;

    /// <summary>
    /// Takes the new difficulty itself, while OnAddDifficulty takes a difference. Neither is
    /// checked against a range here, so limits are up to the owner.
    /// </summary>
    public Action<int>? OnSetDifficulty { get; set; }
    public Action<int>? OnAddDifficulty { get; set; }
    /// <summary>
    /// The row has no text for this state, so a press changes nothing on it.
    /// </summary>
    public Action<bool>? OnSetLuckyDrop { get; set; }

    public void SetName(string name) => NameText.Content = name;

    public void SetDifficultyText(int difficulty) => DifficultyText.Content = $"{difficulty}";

    public void SetFreeText(int count) => FreeText.Content = $"{count}";

    protected override void OnCreated()
    {
        // The callbacks are looked up at the press, so the owner may assign them after the row is
        // created.
        Set1DifficultyButton.OnUpdate = () => OnSetDifficulty?.Invoke(1);
        Add1DifficultyButton.OnUpdate = () => OnAddDifficulty?.Invoke(1);
        Add10DifficultyButton.OnUpdate = () => OnAddDifficulty?.Invoke(10);
        Add100DifficultyButton.OnUpdate = () => OnAddDifficulty?.Invoke(10);
        SetLuckyDropOnButton.OnUpdate = () => OnSetLuckyDrop?.Invoke(true);
        SetLuckyDropOffButton.OnUpdate = () => OnSetLuckyDrop?.Invoke(false);
    }
}

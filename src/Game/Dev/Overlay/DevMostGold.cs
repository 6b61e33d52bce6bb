/*
 * Measures how much the gold has grown between two updates and keeps the largest growth, apart for
 * main stage and dungeons. OnEnabled sets the starting point, Update compares and moves it on, and
 * Refresh writes both records.
 */
namespace Quorvan;

/// <summary>Shows the most gold that one frame has brought, on the main stage and in dungeons, while it is on.</summary>
public sealed class DevMostGold : Component
{
    [Bind] private readonly Text MostGoldText = null!;
    [Bind] private readonly Text MostGoldDungeonText = null!;
    [Bind] private readonly Button ResetMostGoldButton = null!;

    private BigValue lastGold, mostOnStage, mostInDungeon;

    protected override void OnCreated() => ResetMostGoldButton.Clicked += () =>
    {
        mostOnStage = 0;
        mostInDungeon = 0;
    };

    protected override void OnEnabled()
    {
        // Starts from the present gold, so that what came in while this was off does not count as
        // one frame's gain.
        lastGold = UserContainer.Basic.Gold;
        Refresh();
    }

    protected override void Update()
    {
        ref var most = ref GameProcess.I.IsMainStage ? ref mostOnStage : ref mostInDungeon;
        // Spending gives a negative difference, which never lowers the record.
        most = BigValue.Max(most, UserContainer.Basic.Gold - lastGold);
        lastGold = UserContainer.Basic.Gold;
        Refresh();
    }

    private void Refresh()
    {
        MostGoldText.Set("gold", mostOnStage.ToText());
        MostGoldDungeonText.Set("gold", mostInDungeon.ToText());
    }
}

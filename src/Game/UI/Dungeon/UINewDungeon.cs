namespace Quorvan;

/// <summary>Presents a newly opened dungeon; its OK leads to the dungeon's banner.</summary>
public sealed class UINewDungeon : UINewContent
{
    [Bind("Standing")] private readonly Node DungeonRoot = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;

    private eBattleContent BattleContent;

    public void Show(eBattleContent battleContent)
    {
        BattleContent = battleContent;
        NameText.Key = Localizing.GetKey(battleContent);
        DescText.Key = Localizing.GetKey(battleContent, isName: false);
        Assets.Instantiate($"UIDungeonDeco{battleContent}", DungeonRoot);
        Announce();
    }

    protected override void OnClickOk()
    {
        // A quest may open a dungeon in the middle of another, where there are no tabs.
        if (GameProcess.I.IsMainStage)
        {
            UI.GameTab?.SelectTab(UIGameTab.eTab.Dungeon);
            UI.Dungeon?.Focus(BattleContent);
        }

        Hide();
    }
}

namespace Quorvan;

public enum eBattleUI { Health_Hero, Health_Monster, Health_Boss, DamageText, Gold, Dev }

// The widgets that float over the fighters.
public sealed partial class GameProcess
{
    private const float BuddyHeadUpDrop = 0.5f;

    [Bind] private readonly Node BattleCanvasRect = null!;
    [Bind] private readonly Node HeadUpRoot = null!;
    [Bind] private readonly Node DamageRoot = null!;

    private readonly List<UIGameBase> HeadUpUIs = [];

    /// <summary>Makes the usual widget of a kind over a fighter. Damage numbers have no usual one.</summary>
    public void Instantiate<T>(eBattleUI type, Character character, Action<T> onArrived) where T : UIGameBase =>
        Instantiate(LayoutOf(type), type, character, onArrived);

    public void Instantiate<T>(AssetRef layout, eBattleUI type, Character character, Action<T> onArrived) where T : UIGameBase
    {
        var place = GetBattleCanvasPositionFromCharacter(type, character);
        var parent = type switch { eBattleUI.DamageText => DamageRoot, eBattleUI.Gold => UI.Game?.BattleGoldRoot, _ => HeadUpRoot };

        GameDef.Instantiate<T>(layout, parent, widget =>
        {
            if (character.IsAlive())
            {
                place = GetBattleCanvasPositionFromCharacter(type, character);
            }
            else if (parent == HeadUpRoot)
            {
                // Its fighter has gone meanwhile, and nobody else would ever take it away.
                widget.Node.Release();
                return;
            }

            widget.SetPosition(place.X, place.Y);
            if (type is eBattleUI.Health_Hero or eBattleUI.Health_Monster or eBattleUI.Dev)
                HeadUpUIs.Add(widget);

            onArrived(widget);
        });
    }

    public void Remove(UIGameBase widget) => HeadUpUIs.Remove(widget);

    /// <summary>Measured from the middle of the battle canvas.</summary>
    public Vector2 GetBattleCanvasPositionFromCharacter(eBattleUI type, Character character)
    {
        var anchor = type switch
        {
            eBattleUI.DamageText => character.SelfPosition with
            {
                Y = character.DamageTextHeight + (character.MonsterData?.DamageTextOffset ?? Info.HeroDamageTextOffset),
            },
            eBattleUI.Gold => character.Center,
            _ => character.HeadUp.Position - new Vector2(0, character.IsBuddy ? BuddyHeadUpDrop : 0),
        };
        return (Camera.WorldToViewport(anchor) - new Vector2(0.5f)) * BattleCanvasRect.Size;
    }

    /// <summary>Lower widgets draw in front of higher ones. They seldom change places, so one pass of swaps a frame will do.</summary>
    private void UpdateHeadUp()
    {
        for (int i = 1; i < HeadUpUIs.Count; i++)
        {
            var back = HeadUpUIs[i - 1];
            var front = HeadUpUIs[i];
            if (back.Node.AnchoredPosition.Y >= front.Node.AnchoredPosition.Y)
                continue;

            HeadUpUIs[i - 1] = front;
            HeadUpUIs[i] = back;
            front.Node.SiblingIndex = back.Node.SiblingIndex;
        }
    }

    private static AssetRef LayoutOf(eBattleUI type) => type switch
    {
        eBattleUI.Health_Hero => BattleGraphics.I.UIBattleCharacterHealth_Hero,
        eBattleUI.Health_Monster => BattleGraphics.I.UIBattleCharacterHealth_Monster,
        eBattleUI.Health_Boss => BattleGraphics.I.UIBattleCharacterHealth_Boss,
        eBattleUI.Gold => BattleGraphics.I.UIAttractBattleGold,
        eBattleUI.Dev => BattleGraphics.I.UIDevGameCharacterInfo,
        _ => default,
    };
}

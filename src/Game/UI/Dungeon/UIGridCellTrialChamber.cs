/*
 * Draws one trial chamber as a row of the hall's scroll list and starts its battle.
 * ScrollCellIndex takes an index into the parent's Chambers, Init stores that row and fills the
 * texts and seals, and Refresh then sets what depends on progress. State is worked out anew at
 * each reading from Data and the player's cleared TID, so Data must be set before Refresh or a
 * tap. A tap on the start button hides the hall and hands the sealed elements and the dungeon to
 * GameProcess.
 */
namespace Quorvan;

/// <summary>The paper of one exam: its bonus, its seals, the power that it asks for and the button that starts it.</summary>
public sealed class UIGridCellTrialChamber : Component, IScrollCell
{
    /// <summary>Between the middles of two seals, by their number; three overlap.</summary>
    private static readonly float[] SealPitches = [0, 0, 92, 60];

    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image EmblemImage = null!;
    [Bind] private readonly Text AttackValueText = null!;
    [Bind] private readonly Text HealthValueText = null!;
    [Bind] private readonly Button ChallengeButton = null!;
    [Bind("ChallengeButton/Face")] private readonly Image ChallengeButtonImage = null!;
    [Bind("ChallengeButton/Line/Label")] private readonly Text ChallengeText = null!;
    [Bind("ChallengeButton/Line/Icon")] private readonly Node AgainSign = null!;
    [Bind] private readonly Text CombatPowerText = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Node ChalkRing = null!;
    [Bind] private readonly Node[] Seal = null!;
    [Bind] private readonly Image[] SkillElementIconImage = null!;
    [Bind] private readonly Button BalloonButton = null!;

    private TrialChamberData Data = null!;

    public Node Balloon => BalloonButton.Node;

    /// <summary>
    /// Looked up through the node tree at each reading, so the cell must hang below a
    /// UITrialChamber.
    /// </summary>
    private UITrialChamber Parent => Node.GetAbove<UITrialChamber>()!;
    private eTrialChamberState State => TrialChambers.StateOf(Data.TID, UserContainer.Dungeon.ClearedTrialChamberTID);

    public void ScrollCellIndex(int index) => Init(Parent.Chambers[index]);

    public void Init(TrialChamberData data)
    {
        Data = data;
        Node.Name = $"{nameof(UIGridCellTrialChamber)}_{data.TID}";
        NameText.Key = data.NameKey;
        EmblemImage.Sprite = GameDef.GetSprite(data.IconName);
        AttackValueText.Content = Localizing.GetValue(eStatus.AttackRate, data.AttackEffect);
        HealthValueText.Content = Localizing.GetValue(eStatus.HealthRate, data.HealthEffect);
        CombatPowerText.Content = data.CombatPower;
        // None entries are dropped first, because the count of what is left decides both how many
        // seals show and how far apart they stand.
        ShowSeals([.. data.SealedSkillElementList.Where(element => element != eSkillElement.None)]);
        Refresh();
    }

    public void Refresh()
    {
        // Only the look of the button changes here. A cleared chamber can be started again, as
        // OnClickChallenge turns away only a locked one or a closing hall.
        bool isCleared = State == eTrialChamberState.Cleared;
        ChallengeText.Key = isCleared ? "common_complete" : "trial_challenge";
        ChallengeButtonImage.Sprite = GameDef.GetSprite("Common", isCleared ? "button_slice_purple" : "button_slice_red");
        AgainSign.SetActive(isCleared);
        ChalkRing.SetActive(State == eTrialChamberState.Open);
        Lock.SetActive(State == eTrialChamberState.Locked);
        // The table keeps the needed power as text, so it is parsed before it is weighed against
        // the player's.
        CombatPowerText.Color = TrialChambers.ColorOf(BigValue.FromText(Data.CombatPower), UserContainer.I.CombatPower);
    }

    protected override void OnCreated()
    {
        ChallengeButton.Clicked += OnClickChallenge;
        BalloonButton.Clicked += () => Parent.ShowBalloon(this, Data);
    }

    private void ShowSeals(eSkillElement[] elements)
    {
        for (int i = 0; i < Seal.Length; i++)
        {
            Seal[i].SetActive(i < elements.Length);
            if (i >= elements.Length)
                continue;

            // Centres the row on x = 0. Two seals have a pitch of 92 and stand at -46 and 46;
            // three have 60 and stand at -60, 0 and 60; a single one stands at 0. Dividing by 2f
            // keeps the half step of an even count.
            Seal[i].AnchoredPosition = new Vector2((i - (elements.Length - 1) / 2f) * SealPitches[elements.Length], 0);
            SkillElementIconImage[i].Sprite = GameDef.SkillElementIcons[elements[i]];
        }
    }

    /// <summary>A win in a locked chamber would skip the one before it and grant both bonuses.</summary>
    private void OnClickChallenge()
    {
        // The check for closing stops a second tap, while the hall is on its way out, from
        // starting the battle twice.
        if (State == eTrialChamberState.Locked || Parent.IsClosing)
            return;

        UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        Parent.Hide();

        var battle = GameProcess.I;
        // Noted before the battle, so that UITrialChamber.Show can tell by comparison whether a
        // further chamber has been cleared since.
        battle.LastClearedTrialChamberTID = UserContainer.Dungeon.ClearedTrialChamberTID;
        battle.SetSealedSkillSlots(Data.SealedSkillElementList);
        battle.StartDungeon(new DungeonInfo(DataTable.I.GetDungeonData(Data.DungeonTID)!, Data));
    }
}

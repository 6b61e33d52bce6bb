/*
 * Wires buttons to the running GameProcess and to the user's stage record. The stage buttons go
 * through Jump, which changes the record and then restarts the main stage from it; the others act
 * on the battle at hand. GameProcess.I must exist when Start runs, since some buttons take its
 * methods there and then. DevStage holds the number being edited, and the buttons read it when
 * pressed, not when wired.
 */
namespace Quorvan;

/// <summary>Jumps to a stage and forces what can happen in a battle.</summary>
public sealed class UIDevStage : UIDevPopupBase
{
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly UIDevPart_Input UIDevPart_Input_Stage = null!;
    [Bind] private readonly Button ChangeStageButton = null!;
    [Bind] private readonly Button ChangeHighestStageButton = null!;
    [Bind] private readonly Button ChangeReviewStageButton = null!;
    [Bind] private readonly Button WinButton = null!;
    [Bind] private readonly Button LoseButton = null!;
    [Bind] private readonly Button TimeoutButton = null!;
    [Bind] private readonly Button TryBossButton = null!;
    [Bind] private readonly Button UseCostumeSkillButton = null!;
    [Bind] private readonly Button SpawnBattleItemBoxButton = null!;
    [Bind] private readonly Button StartFeverButton = null!;
    [Bind] private readonly Button ResetReturnToStageButton = null!;

    private int DevStage;

    public static UIDevStage? I => DevInstance<UIDevStage>.Value;

    private static GameProcess Battle => GameProcess.I;

    /// <summary>
    /// Keeps the number and the field in step; the user's record changes only when a stage button
    /// is pressed.
    /// </summary>
    public void SetDevStage(int stage)
    {
        DevStage = stage;
        UIDevPart_Input_Stage.SetText(stage);
    }

    protected override void Start()
    {
        // Lets other code reach this panel through I.
        DevInstance<UIDevStage>.Value = this;
        UIDevPart_Input_Stage.Most = DevInput.LastStage;
        UIDevPart_Input_Stage.Edit(() => DevStage, SetDevStage);
        // The editor opens on the stage that the user is at.
        SetDevStage(UserContainer.Basic.Stage);

        int reviewStage = DataTable.Info.AppReviewStage;
        ChangeStageButton.Clicked += () => Jump($"{DevStage} 스테이지 시작", () => User.SetStage(DevStage));
        ChangeHighestStageButton.Clicked += () => Jump($"{DevStage} 스테이지를 최고 스테이지로 변경", () => User.SetHighestStage(DevStage));
        ChangeReviewStageButton.Clicked += () => Jump($"{reviewStage}스테이지 시작", () => User.SetStage(reviewStage), withMigration: false);
        SpawnBattleItemBoxButton.Clicked += SpawnBox;
        // Walks a copy of the list, so a death that takes a monster out of Monsters can't break
        // the loop.
        Wire(WinButton, () => Notify("모든 몬스터 사망"), () => Battle.Monsters.ToList().ForEach(monster => monster.SetZeroHealth()));
        // With no main hero nothing is killed.
        Wire(LoseButton, () => Notify("주인공 캐릭터 사망"), () => Battle.MainHero?.SetZeroHealth());
        TimeoutButton.Clicked += RunOutOfTime;
        UseCostumeSkillButton.Clicked += () => Battle.MainHero?.CostumeSkill?.UseSkill();
        TryBossButton.Clicked += Battle.StartBossWave;
        StartFeverButton.Clicked += Battle.StartFeverMode;
        Wire(ResetReturnToStageButton, () => UserContainer.Basic.IsReturnedToStage = false, () => Notify("스테이지 회귀 상태 초기화"));
    }

    protected override void Update() => Lock.SetActive(Battle.IsFeverMode);

    /// <summary>
    /// Does nothing but tell so outside the main stage. The move has to come before StartMainStage,
    /// so that the battle starts with the record already changed. Migration follows last, and the
    /// jump to the review stage leaves it out.
    /// </summary>
    private static void Jump(string message, Action move, bool withMigration = true)
    {
        if (!Battle.IsMainStage)
        {
            Notify("던전 내에서는 스테이지 변경 불가");
            return;
        }

        Notify(message);
        move();
        Battle.StartMainStage();
        if (withMigration)
            Migration();
    }

    private static void SpawnBox()
    {
        if (Battle.IsMainStage)
            Battle.SpawnBonusBox(100);
        else
            Notify("던전 내에서는 상자 안 생깁니다");
    }

    private static void RunOutOfTime()
    {
        // A maximum of 0 means that this battle has no clock to run out.
        bool hasLimit = Battle.BattleLimitTimeMax > 0;
        Notify(hasLimit ? "시간 초과" : "시간 제한 없음");
        if (hasLimit)
            Battle.SetBossTimeOver();
    }
}

namespace Quorvan;

// Bonus boxes, and the fever of the flame shoes, in which a giant hero runs through whole waves.
public sealed partial class GameProcess
{
    private Node? FeverBackEffect, FeverCharacterEffect;
    private int InfiniteWaveBattleItemStack;

    /// <summary>From the moment they are put on until their last wave; every normal wave in between is run in fever.</summary>
    private bool hasFlameShoes;

    public bool IsFeverMode { get; private set; }

    /// <summary>The waves of this fever so far. It outlives an interruption, and the next normal wave takes the fever up again.</summary>
    public int FeverCount { get; private set; }

    /// <summary>
    /// A fever would sweep away a boss or a whole dungeon, and a fallen hero cannot run. It waits for the next normal wave then.
    /// </summary>
    public void StartFeverMode()
    {
        hasFlameShoes = true;
        if (Hero.IsDead || IsSettled || !IsMainStage || IsBossWave)
            return;

        float size = BattleGraphics.I.FeverHeroSizeMultiplier;
        SetFever(true, size);
        FeverCharacterEffect.IfAlive()?.Position = Hero.SelfPosition;
        FeverCharacterEffect.IfAlive()?.Scale = Hero.SkeletonScale * size;

        ScrollHandler.ResetScroll();
        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Normal);
        Hero.SetFeverFace();
        Display.InitFeverMode();
    }

    public void StopFeverMode(bool isCountClear)
    {
        if (isCountClear)
        {
            FeverCount = 0;
            hasFlameShoes = false;
        }

        SetFever(false, size: 1);
        Hero.SetDefaultFace();
    }

    /// <summary>Rolls whether a box appears. A new player's first one is certain.</summary>
    public void SpawnBonusBox(int targetPercent)
    {
        if (!BonusBoxManager.IsEnabled || !BonusBoxManager.HasItemLeft)
            return;

        var content = BonusBoxManager.Content;
        string? obstacle = !content.CheckMinStage() ? $"최소 스테이지 부족. 요구치: {content.MinStage}"
            : Display.UIGameMainStage.IsBonusBoxSpawn ? "상자 이미 스폰되서 추가 스폰 안 함."
            : !IsMainStage ? "일반 스테이지가 아니라서 스폰 안 함." : null;
        if (obstacle is not null)
        {
            content.Log(obstacle);
            return;
        }

        int roll = Well512.Range(0, 101);
        if (BonusBoxManager.IsFirstBox && Progress.HighestStage == content.MinStage)
        {
            content.Log("컨텐츠 첫 경험 - 상자 확정 스폰.");
            roll = 0;
        }

        content.Log($"상자 스폰 체크- 랜덤값: {roll} 이 {targetPercent} 미만? ({(roll < targetPercent ? "O" : "X")})");
        if (roll < targetPercent)
            Display.UIGameMainStage.ShowBonusBox();
    }

    private void LoadFever()
    {
        GameDef.InstantiateHidden(BattleGraphics.I.FeverBackEffect, Node, effect => FeverBackEffect = effect);
        GameDef.InstantiateHidden(BattleGraphics.I.FeverCharacterEffect, Node, effect => FeverCharacterEffect = effect);
    }

    private void SetFever(bool isOn, float size)
    {
        IsFeverMode = isOn;
        FeverBackEffect.IfAlive()?.SetActive(isOn);
        FeverCharacterEffect.IfAlive()?.SetActive(isOn);
        Hero.SetScaleForFeverMode(size);
    }

    /// <summary>A fever that has run its course skips what is left of the stage up to the boss.</summary>
    private void CountFeverWave()
    {
        if (++FeverCount < Info.BattleItemFlameShoesWave)
            return;

        StopFeverMode(isCountClear: true);
        if (!IsInfinityWave)
            Progress.Wave = Info.MaxWave;
    }

    /// <summary>Once a stage, so that swapping costumes earns no boxes. Only the first one, which is certain, may come again.</summary>
    private void RollForStagesBonusBox()
    {
        if (Progress.IsBonusBoxRolled && !BonusBoxManager.IsFirstBox)
            return;

        Progress.IsBonusBoxRolled = true;
        SpawnBonusBox(BonusBoxManager.Content.SpawnPercentInit);
    }

    /// <summary>The infinity wave never starts a stage anew, so it rolls for a box every few beaten groups instead.</summary>
    private void CountTowardBonusBox()
    {
        if (!BonusBoxManager.IsEnabled)
            return;

        var content = BonusBoxManager.Content;
        if (Display.UIGameMainStage.IsBonusBoxSpawn)
        {
            content.Log("스폰 체크 무시 - 상자가 이미 스폰되어 있음");
        }
        else if (++InfiniteWaveBattleItemStack > content.SpawnWave)
        {
            InfiniteWaveBattleItemStack = 0;
            SpawnBonusBox(content.SpawnPercentInfinite);
        }
    }
}

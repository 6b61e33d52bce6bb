/*
 * Extends the item popup with an offer of the pass and with the details of a costume. A slot on
 * the track comes in through Show, which dresses the popup for its kind of pass and sets up the
 * purchase; the repeat reward comes through ShowRepeatReward, which leaves that part out.
 * RefreshItemInfo adds the costume's skills, level and owned effects.
 */
namespace Quorvan;

/// <summary>Tells what a reward of a pass is and, if it lies on a paid track that is not bought, offers the pass.</summary>
public sealed class UIPopupPassItemDesc : UIPopupItemDesc
{
    [Bind] private readonly Node passUI = null!;
    [Bind] private readonly Image Background = null!;
    [Bind] private readonly Image PassIcon = null!;
    [Bind] private readonly Image TitleImage = null!;
    [Bind] private readonly Text passNameText = null!;
    [Bind] private readonly PriceButton BuyButton = null!;
    [Bind] private readonly Node CostumeDetail = null!;
    [Bind("ActiveSkill")] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Active = null!;
    [Bind("PassiveSkill")] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Passive = null!;
    [Bind] private readonly Text OwnedEffectAttackText = null!;
    [Bind] private readonly Text OwnedEffectHealthText = null!;
    [Bind] private readonly Text CostumeLevel = null!;

    /// <param name="count">The slot's own amount, or the sum of its kind.</param>
    public void Show(PassItemData slot, int count)
    {
        Show(slot.ItemTID, count);
        // Added for slots of both kinds of pass and taken off in OnDestroyed, or else the manager
        // would go on calling Hide on a popup that is gone.
        PassManager.I.VantorPassEndEvent += Hide;

        var pass = DataTable.I.GetShopData(slot.Group)!;
        Background.Sprite = GameDef.GetShopSprite(
            slot.IsPremium ? "frame_back_shop_eventpackage_yellow" : "frame_back_shop_eventpackage_green");
        PassIcon.Sprite = GameDef.GetSprite(slot.IsPremium ? "image_button_battle_vantorpass" : "image_button_battle_normalpass");
        TitleImage.Sprite = GameDef.GetSprite(slot.IsPremium ? "panel_itemprobability_grade_4" : "panel_itemprobability_grade_1");
        // The season's number counts from the offset: a TID of SeasonOffset + 3 gives 3.
        passNameText.Set("0", pass.TID - UserVantorPassPart.SeasonOffset).Key = pass.NameKey;
        passUI.SetActive(!slot.IsFree && !PassManager.I.CheckPassPaid(pass.TID));
        BuyButton.SetPrice(pass);
        // Each call adds a handler, so Show is meant for once per popup. The purchase may end
        // after the popup has closed, hence the check that passUI is still alive.
        BuyButton.Clicked += () => PassManager.I.Purchase(pass, () => passUI.IfAlive()?.SetActive(false));
    }

    public void ShowRepeatReward(int tid, int amount) => Show(tid, amount);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // After ShowRepeatReward there is no handler to remove, and then this does nothing.
        PassManager.I.VantorPassEndEvent -= Hide;
    }

    protected override void RefreshItemInfo()
    {
        base.RefreshItemInfo();
        if (itemDataBundle.Item.RewardType != eReward.Costume)
            return;

        // The entry is read for a costume that the player lacks too, which is why the lines below
        // ask for IsOwned.
        var costume = UserContainer.Costume.Costumes[itemDataBundle.Item.ID];
        SetCostume(costume.Data);
        CostumeDetail.SetActive(true);
        UIGridCellCostumeSkill_Active.Init(costume, isActiveSkill: true, isForLimitBreak: false, isVantorPassPreview: true);
        UIGridCellCostumeSkill_Passive.Init(costume, isActiveSkill: false, isForLimitBreak: false, isVantorPassPreview: true);
        // Level 0 is shown as Lv.1.
        CostumeLevel.Content = $"Lv.{Math.Max(1, costume.Level)}";
        // An owned costume shows the rates from the player's own entry, any other the values of
        // its data row.
        OwnedEffectAttackText.Set(eStatus.AttackRate, costume.IsOwned ? costume.OwnedEffectAttackRate : costume.Data.OwnedEffectAttack);
        OwnedEffectHealthText.Set(eStatus.HealthRate, costume.IsOwned ? costume.OwnedEffectHealthRate : costume.Data.OwnedEffectHealth);
    }
}

using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public sealed class VideoOverResetTests
{
    private const int BoxOfDiamonds = 5;

    public enum eOffer { Sunthread, Bucket, Key, BonusBox, Expedition }

    private static UserFairyBucketPart Bucket => UserContainer.Fairy.Buckets[eFairyBucket.Moonlight];
    private static UserDungeonPart Cave => Record(eBattleContent.GoldCave);

    public static TheoryData<eOffer> Offers => [.. Enum.GetValues<eOffer>()];

    [Theory]
    [MemberData(nameof(Offers))]
    public void A_video_uses_up_a_chance_of_the_day_on_which_it_was_begun(eOffer offer)
    {
        Assert.Equal(1, ChancesUsed(offer, runsOverReset: false));
        Assert.Equal(0, ChancesUsed(offer, runsOverReset: true));
    }

    private static int ChancesUsed(eOffer offer, bool runsOverReset)
    {
        using var game = Idling(() =>
        {
            UserContainer.UserExpedition.EventReset();
            Progress.Currencies[eCurrency.FarawayExpeditionsTicket] = 0;
            Cave.UseKey(Cave.UsableKeyCount);
        });
        var videos = new TestVideos(game.Host);
        game.Tap(Open(game, offer));
        if (runsOverReset)
        {
            game.Host.Now = Progress.NextResetTime;
            game.Host.Run(1);
        }

        videos.Finish();
        return offer switch
        {
            eOffer.Sunthread => UserContainer.Shop.CurrencyPackageADState.Values.Count(isUsed => isUsed),
            eOffer.Bucket => Bucket.Data.DailyChance - Bucket.RemainedChance,
            eOffer.Key => Cave.DisplayData.DailyAdChance - Cave.AdsRemainedChance,
            eOffer.BonusBox => UserContainer.UserBonusBox.GetCurrentCount(BoxOfDiamonds),
            _ => UserContainer.UserExpedition.OpenEntry == UserExpeditionData.eEntry.None ? 0 : 1,
        };
    }

    /// <summary>Returns its button.</summary>
    private static string Open(GameScene game, eOffer offer)
    {
        switch (offer)
        {
            case eOffer.Sunthread:
                UI.ShowPopup<UIPopupCurrencyPackage>(popup =>
                    popup.Show(DataTable.Info.SuperFenwixPackageTID, eCurrency.SuperFenwix, PopupOptions.ShowAd));
                game.Await("ADButton");
                return "ADButton";
            case eOffer.Bucket:
                game.OpenTab(UIGameTab.eTab.Fairy);
                FarmScene.Field.SummonBucket(eFairyBucket.Moonlight);
                game.Host.RunUntil(() => FarmScene.Field.Buckets.Count > 0);
                UI.ShowPopup<UIFairyBucket>(popup => popup.Show(FarmScene.Field.Buckets[0]));
                game.Await("UIFairyBucket/AdsButton");
                return "UIFairyBucket/AdsButton";
            case eOffer.Key:
                game.OpenTab(UIGameTab.eTab.Dungeon);
                return "UIGridCellDungeon_GoldCave/EnterButton";
            case eOffer.BonusBox:
                UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.BonusBox, 1);
                UI.ShowPopup<UIBonusBoxInfo>();
                game.Await("ReceiveButton");
                UI.Get<UIBonusBoxInfo>()!.CHEAT_Set(BoxOfDiamonds);
                return "ReceiveButton";
            default:
                BulletinBoardManager.I.OpenExpedition();
                game.Await("UIExpedition");
                UserContainer.UserExpedition.FreeKeyCount = 0;
                game.Tap("Area1/BoxButton");
                return "UIExpeditionInfo/EnterButton";
        }
    }
}

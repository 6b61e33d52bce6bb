/*
 * Shows what one field bucket holds and settles what becomes of that bucket when the popup closes.
 * Show marks the bucket open and installs Close as the hide handler. After the video
 * RewardedCallback gives the reward and sets IsShownAds, which Close reads to choose between
 * freeing the bucket and removing it. Data and Bucket are both reached through BucketObject, so
 * Show has to set that field first.
 */
namespace Quorvan;

/// <summary>Offers what a bucket holds for a video. Without one the bucket stays on the field.</summary>
public sealed class UIFairyBucket : UIBase
{
    [Bind("TitleText")] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Node BucketRoot = null!;
    [Bind] private readonly Button AdsButton = null!;
    [Bind] private readonly Text AdsText = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Image RewardImage = null!;
    [Bind] private readonly Text RewardCount = null!;
    private BucketObject BucketObject = null!;
    private bool IsShownAds;

    private FairyBucketData Data => BucketObject.Data;
    private UserFairyBucketPart Bucket => UserContainer.Fairy.Buckets[Data.Kind];

    public void Show(BucketObject bucket)
    {
        BucketObject = bucket;
        bucket.IsOpen = true;
        OnHide = Close;
        SoundManager.I.PlaySFX("sfx_ui_pop_new_package");

        bool isMoonlight = Data.Kind == eFairyBucket.Moonlight;
        NameText.Key = Data.NameKey;
        DescText.Key = Data.DescKey;
        RewardImage.Sprite = isMoonlight
            ? DataTable.I.GetItemData(eReward.Moonlight, 0)?.GetIcon()
            : GameDef.GetShopSprite("icon_shop_fairy_add");
        // Moonlight shows Value as it stands, while the other kinds multiply it by SummonMax: a
        // Value of 2 with a maximum of 10 reads x20.
        RewardCount.Content = $"x{(isMoonlight ? Data.Value : FairyFarm.I.SummonMax * Data.Value)}";
        AdsText.Set("current", Bucket.RemainedChance).Set("max", Data.DailyChance);

        Assets.Instantiate<BucketObject>(Data.PrefabName, BucketRoot, shown => shown.Init(Data, isStartIdle: true));
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AdsButton.Clicked += () => AdsPlayer.Offer("Fairy", RewardedCallback, Waiting.SetActive, $"{Data.Kind}");
    }

    private void RewardedCallback()
    {
        Bucket.Give();
        // Has to be set before Hide, or Close would take the bucket for unrewarded and merely
        // clear IsOpen.
        IsShownAds = true;

        // A lesson or the new day may have closed the popup during the video.
        if (this.IsAlive())
            Hide();
        else
            Close();
    }

    private void Close()
    {
        if (!IsShownAds)
        {
            BucketObject.IsOpen = false;
        }
        else if (BucketObject.IsAlive())
        {
            FairyFarm.I.Controller?.DisappearBucket(Bucket);
        }
        else
        {
            // The bucket has already left the field, so there is nothing to remove and the farm's
            // displays are refreshed directly.
            FairyFarm.I.UIFairy?.RefreshMoonlight(isAnim: false);
            FairyFarm.I.UIFairy?.RefreshSummon();
        }
    }
}

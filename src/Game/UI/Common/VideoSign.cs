namespace Quorvan;

/// <summary>The film on whatever a video pays for. A player who has bought videos off sees a gift instead.</summary>
public sealed class VideoSign : Component
{
    [Bind(From.Self)] private readonly Image Picture = null!;

    protected override void OnEnabled() =>
        Picture.Sprite = GameDef.GetSprite(UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds) ? "icon_gift" : "icon_video");
}

namespace Quorvan;

/// <summary>Colours, effects and waits that many screens share. Times are real seconds.</summary>
public sealed class GlobalGraphics : SharedSettings<GlobalGraphics>
{
    public required Color RedColor { get; init; }  // a price that cannot be paid, too little combat power
    public required Color YellowColor { get; init; }  // combat power within the recommended range
    public required Color GreenColor { get; init; }  // and above it
    public required Color DeepGreenColor { get; init; }  // bonuses in the hero's status
    public required Sprite GreyButton { get; init; }  // the face of a button that cannot do its work now
    public required Color GreyButtonText { get; init; }  // and the words on it
    public required Sprite RedButton { get; init; }  // the face of a yes by which something is lost for good
    public required Color RedButtonText { get; init; }
    public required Color[] GachaGradeLights { get; init; }  // by grade: the sky of a reveal, and the light behind a card

    public AssetRef GachaOpenEffect { get; init; }  // an item is revealed
    public AssetRef GachaChangeEffect { get; init; }  // one above Epic, or an evolved one
    public AssetRef CostumeLevelUpEffect { get; init; }
    public AssetRef DroneChargeEffect { get; init; }
    public AssetRef UICurrencyAttract { get; init; }  // one flying currency icon

    public required float ItemLevelUpInterval { get; init; }  // between the steps of a reveal or a level-up
    public required float OkButtonDelay { get; init; }  // before something new can be confirmed
    public required float OpenButtonMovingLerp { get; init; }  // how fast a newly opened button flies to its place
    public required float OpenButtonPopupFade { get; init; }  // and its popup fades
    public required float RectTransformMinDistance { get; init; }  // nearer than this counts as arrived

    public required float ToastDuration { get; init; }
    public required float ToastHoldTime { get; init; }  // before the same reminder may come again
    public required float ToastNotEnoughDungeonKeyDuration { get; init; }
}

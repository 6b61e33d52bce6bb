namespace Quorvan;

/// <summary>The button on the next level of a season that is about to end, which buys a day's levels for diamonds.</summary>
public sealed class UIVantorPassLevelUpByCash : Component
{
    [Bind(From.Self)] private readonly Button levelUpButton = null!;
    [Bind("Caption")] private readonly Text CountText = null!;
    [Bind("CostText")] private readonly PriceLabel Cost = null!;

    private PassLevelOffer offer;

    public void Init()
    {
        offer = PassLevelOffer.For(PassManager.I.Season!);
        CountText.Set("count", offer.Count);
        levelUpButton.SetGrayscale(!Cost.Show(eCurrency.Dia, offer.Cost));
    }

    protected override void OnCreated() => levelUpButton.Clicked += () => Ask(offer);

    /// <summary>A crown that is earned meanwhile changes the offer, so it takes the question away.</summary>
    private static void Ask(PassLevelOffer offer)
    {
        if (!UserContainer.I.Check(eCurrency.Dia, offer.Cost))
        {
            Toast.I.ShowKey("toast_0007");
            return;
        }

        Action? closeHook = null;
        string message = Localizing.Get("pass_vantor_desc0005").Replace("{0}", $"{offer.TargetLevel}");
        Popup.I.ShowUseCurrency(eCurrency.Dia, offer.Cost, message, OnOk, onOpened: question =>
        {
            closeHook = question.Hide;
            PassManager.I.VantorPassLevelUpEvent += closeHook;
            question.OnHide += RemoveHook;
        });

        void RemoveHook() => PassManager.I.VantorPassLevelUpEvent -= closeHook;

        void OnOk()
        {
            RemoveHook();
            PassManager.I.BuyLevels(offer);
        }
    }
}

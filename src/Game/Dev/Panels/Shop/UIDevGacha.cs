/*
 * Changes the level and free draws of one draw category, or runs many draws, and refreshes its
 * place in the shop. The level is not set directly: UIDevShop.SetLevel writes experience, and
 * Redraw has the record set its numbers before the cell shows them. The input fields just store
 * counts through Follow, and the buttons act on them. Large draws go through StartLargeGacha,
 * which runs Draw inside User.SaveAfter.
 */
using System.Text;

namespace Quorvan;

/// <summary>For the draw in whose cell it sits: its level, its free draws, and many large draws at no cost.</summary>
public sealed class UIDevGacha : UIDevPopupBase
{
    /// <summary>All draws of a press happen in one frame.</summary>
    private const int MostDraws = 1000;

    [Bind(From.Above)] private readonly UIGridCellShopGacha GachaUI = null!;
    [Bind] private readonly Button Subtract1Button = null!;
    [Bind] private readonly Button Set1Button = null!;
    [Bind] private readonly Button Add1Button = null!;
    [Bind] private readonly Button SetMaxButton = null!;
    [Bind] private readonly Button AdsCountButton = null!;
    [Bind] private readonly Button ResetFreeGachaTimeButton = null!;
    [Bind] private readonly Button ResetFreeGachaButton = null!;
    [Bind] private readonly Button GachaCountButton = null!;
    [Bind] private readonly Button Gacha1Button = null!;
    [Bind] private readonly Button Gacha10Button = null!;
    [Bind] private readonly Button Gacha50Button = null!;
    [Bind] private readonly Button GachaDiaButton = null!;
    [Bind] private readonly InputField AdsCountInputField = null!;
    [Bind] private readonly InputField GachaCountInputField = null!;
    [Bind] private readonly InputField GachaDiaInputField = null!;

    private int AdsCount, GachaCount, DiaCount;

    /// <summary>Logs level and experience after each draw.</summary>
    public bool IsShowLog { get; init; }

    public UserShopGachaPart Gacha => GachaUI.Gacha;

    private static int LargeCost => DataTable.Info.GachaLargeCost;

    public void SetLevel(int level)
    {
        UIDevShop.SetLevel(Gacha.Category, level);
        Redraw();
    }

    /// <summary>
    /// At level 1, subtracting gives 0 and is held at 1; at the last level, adding leaves it there.
    /// </summary>
    public void AddLevel(int delta) => SetLevel(Math.Clamp(Gacha.Level + delta, 1, Gacha.LastData.Level));

    /// <param name="count">How many items the free draw is to give.</param>
    public void SetAdsCumulativeChance(int count)
    {
        // The stored value is what comes on top of the basic number: with a basic number of 10, a
        // count of 15 stores 5.
        Gacha.AdsCumulativeChance = count - DataTable.I.GetGachaNumberData(eGachaQuantity.Free).BasicNumber;
        Redraw();
    }

    public void StartLargeGacha(int count)
    {
        Notify($"{count}회 대량 소환 완료");
        // The whole loop is one call to SaveAfter, not one per draw.
        var log = User.SaveAfter(() => Draw(count));
        UI.UIShop?.RefreshGacha();
        if (IsShowLog)
            FenwixLog.Log(log);
    }

    /// <summary>
    /// The field's ceiling is MostDraws times the cost, so the quotient stays within MostDraws: at
    /// a cost of 500, 500000 / 500 = 1000.
    /// </summary>
    public void StartLargeGachaDia() => StartLargeGacha(DiaCount.Div(LargeCost));

    protected override void Start()
    {
        Subtract1Button.Clicked += () => AddLevel(-1);
        Set1Button.Clicked += () => SetLevel(1);
        Add1Button.Clicked += () => AddLevel(1);
        SetMaxButton.Clicked += () => SetLevel(Gacha.LastData.Level);
        Follow(AdsCountInputField, MostDraws, count => AdsCount = count);
        Follow(GachaCountInputField, MostDraws, count => GachaCount = count);
        Follow(GachaDiaInputField, MostDraws * LargeCost, count => DiaCount = count);
        AdsCountButton.Clicked += () => SetAdsCumulativeChance(AdsCount);
        Wire(ResetFreeGachaButton, () => Gacha.ResetAdsRemainedChance(), GachaUI.RefreshButtons);
        Wire(ResetFreeGachaTimeButton, () => Gacha.AdsWaitingEndTime = Clock.Now, GachaUI.RefreshButtons);
        GachaCountButton.Clicked += () => StartLargeGacha(GachaCount);
        Gacha1Button.Clicked += () => StartLargeGacha(1);
        Gacha10Button.Clicked += () => StartLargeGacha(10);
        Gacha50Button.Clicked += () => StartLargeGacha(50);
        GachaDiaButton.Clicked += StartLargeGachaDia;
    }

    /// <summary>An empty field counts as 0.</summary>
    private static void Follow(InputField field, int most, Action<int> store) => field.Changed += text =>
    {
        // Text that doesn't give a number of at least 0 is ignored, and the last good count stays.
        if ((text == "" ? 0 : DevInput.Read(text, most)) is int count and >= 0)
            store(count);
    };

    private StringBuilder Draw(int count)
    {
        var log = new StringBuilder();
        // Runs count + 1 times: round 0 draws nothing and logs the state before, so a count of 10
        // makes 10 draws and 11 lines.
        for (int i = 0; i <= count; i++)
        {
            if (i > 0)
                User.Gacha(Gacha.Category, eGachaQuantity.Large, isFree: true);
            log.AppendLine($"[{i}] Level:{Gacha.Level} Exp:{Gacha.Exp}");
        }

        return log;
    }

    private void Redraw()
    {
        // The numbers have to be set before the cell is drawn from them.
        Gacha.SetNumbers();
        GachaUI.Refresh(isShowLevelUpPopup: false);
    }
}

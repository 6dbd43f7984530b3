/*
 * Keeps the start of the next sale and the end of the open one, and shows a label as the start
 * draws near. UpdateExchangeBargainSaleNotice is the step to repeat; it calls
 * RefreshExchangeBargainSale once either time has passed.
 */
namespace Orvane;

// The notices that count down to a bargain sale of the exchange.
public sealed partial class Scene_Game
{
    /// <summary>
    /// Null when the exchange names no next start; the comparison with now is then false.
    /// </summary>
    DateTime? nextExchangeBargainSaleStartTime;

    /// <summary>As hhmmss; -1 while no sale is open.</summary>
    long currentExchangeExchangeSaleEndTime = -1;

    /// <summary>
    /// int.MaxValue stands for no notice given yet in this countdown.
    /// </summary>
    int lastExchangeBargainSaleNoticeTime = int.MaxValue;

    public void RefreshExchangeBargainSale()
    {
        if (GameData.EXCHANGE is not { } exchange)
            return;
        int now = GameTime.Get().NowGZT.ToHms(), start = exchange.GetNextBargainSaleOptionStartTime(now);
        // A start that is not later than now belongs to tomorrow: at 230000, a start of 010000
        // gets one day added, while at 003000 it stays today.
        nextExchangeBargainSaleStartTime = start < 0 ? null : GameTimeUtility.ToDateTimeByGZT(start).AddDays(start > now ? 0 : 1);
        currentExchangeExchangeSaleEndTime = exchange.GetBargainSaleOptionEndTime(now);
        lastExchangeBargainSaleNoticeTime = int.MaxValue;
    }

    void UpdateExchangeBargainSaleNotice()
    {
        var now = GameTime.Get().NowGZT;
        if (GameData.EXCHANGE is not { } exchange || !exchange.HasExchangeBargainSaleNoticeSecond())
            return;
        if (now >= nextExchangeBargainSaleStartTime || (currentExchangeExchangeSaleEndTime > 0
            && currentExchangeExchangeSaleEndTime < now.ToHms()))
            RefreshExchangeBargainSale();
        if (currentExchangeExchangeSaleEndTime > 0 || nextExchangeBargainSaleStartTime is not { } start)
            return;

        int secondsLeft = (int)(start - now).TotalSeconds;
        int due = exchange.GetExchangeBargainSaleNoticeSecond(secondsLeft, lastExchangeBargainSaleNoticeTime);
        if (due < 0)
            return;
        // Handed back on the next call, so that the exchange can tell which notice was shown last.
        lastExchangeBargainSaleNoticeTime = due;
        Shell.ShowCenterLabel($"CenterLabel_Exchange_Bargain_Sale_Notice_{due}".L());
    }
}

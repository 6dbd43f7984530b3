/*
 * Keeps the next opening and the current end of the bargain sale, and shows a centred notice as
 * the opening draws near. The update method compares both times with the clock, has them worked
 * out again once one has passed, and stays silent while a sale is open.
 */
namespace Orvane;

// The notices that count down to a bargain sale of the exchange.
public sealed partial class Scene_Game
{
    DateTime? nextExchangeBargainSaleStartTime;

    /// <summary>Null while no sale is open. It has a date, since a sale may end at midnight.</summary>
    DateTime? currentExchangeExchangeSaleEndTime;

    /// <summary>
    /// The mark of the last notice, passed back when the next one is looked up. The highest int
    /// means that none was shown yet.
    /// </summary>
    int lastExchangeBargainSaleNoticeTime = int.MaxValue;

    public void RefreshExchangeBargainSale()
    {
        if (GameData.EXCHANGE is not { } exchange)
            return;
        int now = GameTime.Get().NowGZT.ToHms();
        int start = exchange.GetNextBargainSaleOptionStartTime(now);
        // A start that is not later than now belongs to tomorrow: at 20:00, a start of 12:00 gets
        // a day added. A negative one means no sale is coming.
        nextExchangeBargainSaleStartTime = start < 0 ? null : GameTimeUtility.ToDateTimeByGZT(start).AddDays(start > now ? 0 : 1);
        int end = exchange.GetBargainSaleOptionEndTime(now);
        currentExchangeExchangeSaleEndTime = end > 0 ? GameTimeUtility.ToDateTimeByGZT(end) : null;
        lastExchangeBargainSaleNoticeTime = int.MaxValue;
    }

    void UpdateExchangeBargainSaleNotice()
    {
        var now = GameTime.Get().NowGZT;
        if (GameData.EXCHANGE is not { } exchange || !exchange.HasExchangeBargainSaleNoticeSecond())
            return;
        // A comparison with null is false, so a missing time does not set off a refresh.
        if (now >= nextExchangeBargainSaleStartTime || now >= currentExchangeExchangeSaleEndTime)
            RefreshExchangeBargainSale();
        if (currentExchangeExchangeSaleEndTime != null || nextExchangeBargainSaleStartTime is not { } start)
            return;

        int secondsLeft = (int)(start - now).TotalSeconds;
        int due = exchange.GetExchangeBargainSaleNoticeSecond(secondsLeft, lastExchangeBargainSaleNoticeTime);
        if (due < 0)
            return;
        lastExchangeBargainSaleNoticeTime = due;
        Shell.ShowCenterLabel($"CenterLabel_Exchange_Bargain_Sale_Notice_{due}".L());
    }
}

using System.Collections;

namespace Orvane;

/// <summary>The countdown of the screens that stay open only while the bargain sale lasts.</summary>
static class BargainPeriod
{
    /// <summary>Outside any period it ends at once.</summary>
    /// <param name="showLeft">Is told the remaining time now, and then every second.</param>
    public static IEnumerator CountDown(Action onEnd, Action<TimeSpan>? showLeft = null)
    {
        var clock = GameTime.Get();
        var end = clock.FromHmsAsGZT(ExchangeRule.Settings.GetBargainSaleOptionEndTime(clock.NowGZT.ToHms()));
        var second = Wait.Seconds(1);
        while (end > clock.NowGZT)
        {
            showLeft?.Invoke(end - clock.NowGZT);
            yield return second;
        }
        onEnd();
    }
}

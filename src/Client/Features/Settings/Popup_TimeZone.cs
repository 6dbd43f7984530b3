using System.Collections;
using System.Globalization;

namespace Orvane;

/// <summary>Two running clocks: standard time and the player's own.</summary>
[Unused]
public sealed class Popup_TimeZone : UIPopup
{
    readonly Label standardTimeZone = null!, localTimeZone = null!;

    /// <param name="countryCode">Makes no difference: the device knows its zone.</param>
    public void Initialize(string countryCode)
    {
        StopAllRoutines();
        StartRoutine(Tick());
    }

    public void UpdateTime()
    {
        standardTimeZone.Text = GameTime.Get().NowUTC.ToString(CultureInfo.CurrentCulture);
        localTimeZone.Text = GameTime.Get().NowLocal.ToString(CultureInfo.CurrentCulture);
    }

    IEnumerator Tick()
    {
        while (true)
        {
            UpdateTime();
            yield return Wait.Seconds(1);
        }
    }
}

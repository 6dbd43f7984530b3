/*
 * Sends three identifiers and a series of events to VKAds at set times after the component first
 * becomes active. OnFirstActivate holds the timetable and schedules its rows with After; the
 * public methods make one call each, so a row can name them directly. The identifiers go out at 5,
 * 7 and 8 seconds, ahead of the first event at 10.
 */
namespace Orvane;

/// <summary>Calls the install tracking with test values, by a timetable.</summary>
public sealed class Demo : Component
{
    public void setUserId() => VKAds.instance.setUserId("test-user");

    public void setVarkelDeviceId() => VKAds.instance.setVarkelDeviceId("test-device");

    public void setDeviceToken() => VKAds.instance.setDeviceToken("test-token");

    public void sendEvent1() => VKAds.instance.trackingEvent("DOWNLOADEND");

    public void sendEvent2() => VKAds.instance.trackingEvent("DOWNLOADSTART");

    public void sendEvent3() => VKAds.instance.trackingEvent("KIVOLOGIN");

    public void sendEvent4() => VKAds.instance.trackingEvent("CHALLENGESTART");

    public void sendEvent5() => VKAds.instance.trackingEvent("CHALLENGESTART");

    public void sendUnique1() => VKAds.instance.trackingEvent("TUTORIAL");

    public void sendUnique2() => VKAds.instance.trackingEvent("FIRSTBATTLE");

    protected override void OnFirstActivate()
    {
        (float Seconds, Action Call)[] timetable =
        [
            (5, setUserId), (7, setVarkelDeviceId), (8, setDeviceToken), (10, sendEvent1), (15, sendEvent2), (20, sendUnique1),
            (25, sendUnique1), (35, sendEvent3), (40, sendEvent4), (45, sendEvent5),
        ];
        // The rows are all scheduled now, so their seconds count from this activation and not from
        // the row before.
        foreach (var (seconds, call) in timetable)
            After(seconds, call);
    }
}

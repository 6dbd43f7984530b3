namespace Orvane;

sealed class Popup_EventsSample() : EventPageSample(1);

sealed class Popup_EventCanGetRewardSample : Sample<Popup_EventCanGetReward>
{
    protected override void Fill(Popup_EventCanGetReward screen) =>
        screen.Initialize([SampleEvents.Running(1), SampleEvents.Running(2)], []);
}

sealed class Popup_EventConnectedEventSample : Sample<Popup_EventConnectedEvent>
{
    protected override void Fill(Popup_EventConnectedEvent screen) =>
        screen.Initialize([SampleEvents.Running(2), SampleEvents.Running(10)]);
}

sealed class EventBannerSample : Sample<EventBanner>
{
    protected override void Fill(EventBanner banner)
    {
        var e = SampleEvents.Running(1);
        banner.Show(e.name, e.desc, EventTexts.Period(e), ResourceEvent.Get(1)!.backGroundSprite);
    }
}

namespace Orvane;

/// <summary>The starter world's events, as a server would send them to the sample player.</summary>
public static class SampleEvents
{
    const long Day = 24 * 3600;

    public static TEvent Running(long id, Action<TEvent>? edit = null)
    {
        var data = ResourceEvent.Get(id)!;
        long now = (long)GameTime.Get().NowSeconds;
        var e = new TEvent
        {
            id = id,
            type = (int)data.type,
            param_1 = id,
            name = data.name,
            desc = data.desc,
            is_enabled = true,
            start_at = now - 9 * Day,
            until_at = now + 18 * Day,
            display_end_at = now + 18 * Day,
            badge_key = -1,
        };
        edit?.Invoke(e);
        return e;
    }

    /// <summary>Every event that has a page, and nothing reached in any but the one given.</summary>
    public static List<TEvent> All(TEvent? special = null) =>
    [
        .. ResourceManager.Get().allEvents.Select(data => data.id == special?.id ? special : Running(data.id))
            .Where(e => EventPages.KindOf(e) != Popup_Events.EventType.UNKNOWN || e.type == (int)PlayEventType.LINK_WEB),
    ];
}

/// <summary>The events window, open on one event: the way to look at a page.</summary>
abstract class EventPageSample(long eventID) : Sample<Popup_Events>
{
    public override void Prepare()
    {
        SampleAchievements.LogIn();
        var reply = new GetEvents.Result();
        reply.events.AddRange(SampleEvents.All(SampleEvents.Running(eventID, Edit)));
        Answer((GetEvents _) => reply);
    }

    protected virtual void Edit(TEvent e) { }

    protected override void Fill(Popup_Events screen) => screen.SetOutsideOpenedEventID(eventID);
}

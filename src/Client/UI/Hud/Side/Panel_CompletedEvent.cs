namespace Orvane;

/// <summary>Tells that an event has something for the player. A click opens that event.</summary>
public sealed class Panel_CompletedEvent : NewsBanner
{
    TEvent? _currentEvent;

    /// <param name="updatedEvent">Null for all of the player's events.</param>
    public void RefreshShow(List<TEvent>? updatedEvent)
    {
        _currentEvent = FirstWithBadge(updatedEvent);
        if (_currentEvent == null)
            Hide();
        else
            Announce(restartsTime: false);
    }

    /// <summary>Hides the banner when no event has a badge any more.</summary>
    public void Refresh()
    {
        if (FirstWithBadge(null) == null)
            Hide();
    }

    public override void Hide()
    {
        base.Hide();
        _currentEvent = null;
    }

    public void OnEvent()
    {
        if (_currentEvent != null)
            Popup_Events.Show(UIPopup.ORDER.UI_NORMAL, _currentEvent.id);
    }

    static TEvent? FirstWithBadge(List<TEvent>? events) =>
        (events ?? MyPlayer.Get()?.gs_loginResult.events)?.Find(static e => EventRule.CheckShowBadgeEvent(e));
}

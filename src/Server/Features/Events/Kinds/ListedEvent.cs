namespace Orvane.Practice;

/// <summary>An event with nothing to count or claim: a link, an offer, or a festival, which takes effect by being listed.</summary>
[RunsEvents(PlayEventType.LINK_WEB, PlayEventType.POINT_SHOP, PlayEventType.ADVERTISE_ITEM, PlayEventType.ITEM_UPGRADE_FESTIVAL)]
sealed class ListedEvent : LiveEvent;

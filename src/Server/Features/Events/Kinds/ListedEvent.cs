namespace Orvane.Practice;

/// <summary>An event with nothing to count or claim: a link, or a festival, which takes effect by being listed.</summary>
[RunsEvents(PlayEventType.LINK_WEB, PlayEventType.ITEM_UPGRADE_FESTIVAL)]
sealed class ListedEvent : LiveEvent;

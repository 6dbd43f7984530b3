namespace Orvane;

/// <summary>Whether an event has something for the player to take.</summary>
public static class EventBadges
{
    // Not built yet: the badges that follow from achievements and the season pass, so only the server's word counts.
    public static bool CheckShowBadgeEvent(TEvent e) => e.show_badge;
}

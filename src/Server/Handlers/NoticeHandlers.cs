namespace Orvane.Practice;

/// <summary>What a client reports without waiting for an answer, and on which nothing in this world depends.</summary>
static class NoticeHandlers
{
    [Handles]
    static void FirstEntry(Player player, FirstLogin _) { }

    [Handles]
    static void Pause(Session session, NotifyApplicationPause _) { }

    [Handles]
    static void LinkedAccount(Session session, UserAccountSync _) { }

    [Handles]
    static void LeftObject(Player player, MapObjectDetouched _) { }
}

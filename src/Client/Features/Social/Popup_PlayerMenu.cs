namespace Orvane;

/// <summary>What one can do with another player, in a menu at the pointer.</summary>
public sealed partial class Popup_PlayerMenu : UIPopup
{
    // Not built yet: the menu. For the sender of a chat line it offers the report, and neither a duel nor following.
    public static void ShowForChat(long playerID, string name, long clanID) => NotYet.Say();
}

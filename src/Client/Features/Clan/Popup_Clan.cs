namespace Orvane;

/// <summary>The player's clan.</summary>
public sealed partial class Popup_Clan : UIPopup
{
    // Not built yet: the mark for requests to join.
    public static void SetJoinRequestsBadge(bool hasRequests) { }
}

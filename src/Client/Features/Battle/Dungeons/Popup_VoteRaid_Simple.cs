namespace Orvane;

/// <summary>The party's vote on entering a raid, or trying it again.</summary>
public sealed partial class Popup_VoteRaid_Simple : UIPopup
{
    // Not built yet: the screen.
    public static void Show(int alertType, int mode, long mapID) { }
}

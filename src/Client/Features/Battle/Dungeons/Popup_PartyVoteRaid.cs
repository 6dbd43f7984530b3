namespace Orvane;

/// <summary>The party's vote on entering a raid.</summary>
public sealed partial class Popup_PartyVoteRaid : UIPopup
{
    public override PopupKind Kind => PopupKind.LeavesControl;

    // Not built yet: the screen.
    public static void Show(int mode, long mapID, int seconds) { }
}

namespace Orvane;

// The search for others to enter an arena or a raid with.
public sealed partial class MyPlayer
{
    // Not built yet: matching, so there is never a search to give up.
    public bool CheckMatching(string message, long mapID, Action? onOK) => false;

    public bool CheckMatchingByJoinRoom(long mapID, Action? onOK) => false;

    public void CheckCancelMatching(long mapID) { }

    public void CancelArenaMatching(int status) { }
}

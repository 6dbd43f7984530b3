namespace Orvane;

// The search for others to enter an arena or a raid with.
public sealed partial class MyPlayer
{
    public bool IsWaitMatching() =>
        gs_tparty is { } party ? party.party_state == PartyState.MATCHING : gs_tplayer?.@private?.wait_matching == true;

    public int GetMatchingMode() => gs_tparty?.party_mode ?? gs_tplayer?.@private?.matching_mode ?? 0;

    public long GetMatchingMapID() => gs_tparty?.matching_map_id ?? gs_tplayer?.@private?.matching_map_id ?? 0;

    // Not built yet: matching, so there is never a search to give up.
    public bool CheckMatching(string message, long mapID, Action? onOK) => false;

    public bool CheckMatchingByJoinRoom(long mapID, Action? onOK) => false;

    public void CheckCancelMatching(long mapID) { }

    public void CancelArenaMatching(int status) { }
}

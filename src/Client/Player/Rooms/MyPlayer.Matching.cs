/*
 * Tells which search for opponents or companions the player is in, and gives it up when another
 * journey starts. The party's data comes before the player's own. CheckMatching asks the player
 * first and goes on in the callback, while CheckCancelMatching cancels without asking. Both end in
 * the OnCancel of a side menu panel or in zodiacBattle, and fall back to the party search for a
 * map with quests.
 */
namespace Orvane;

// The search for others to enter an arena or a raid with.
public sealed partial class MyPlayer
{
    static Panel_PartyMatching? PartyMatchingPanel => Panel_SideMenu.GetStagePanel<Panel_PartyMatching>();

    /// <summary>
    /// Inside a party only the party's state counts, even if the player's own wait_matching is set;
    /// with neither party nor player data the answer is false.
    /// </summary>
    public bool IsWaitMatching() =>
        gs_tparty is { } party ? party.party_state == PartyState.MATCHING : gs_tplayer?.@private?.wait_matching == true;

    public int GetMatchingMode() => gs_tparty?.party_mode ?? gs_tplayer?.@private?.matching_mode ?? 0;

    public long GetMatchingMapID() => gs_tparty?.matching_map_id ?? gs_tplayer?.@private?.matching_map_id ?? 0;

    public bool IsWaitZodiacBattle() => zodiacBattle.gs_IsWaitRoom;

    /// <inheritdoc cref="CheckMatching"/>
    public bool CheckMatchingByJoinRoom(long mapID, Action? onOK) => !Constants.IsSafetyArea(mapID)
        && CheckMatching("Alert_AbandonMatch_Dungeon_F".L(ResourceMap.Get(mapID)?.name ?? ""), mapID, onOK);

    /// <summary>Asks whether to give up a search that is under way.</summary>
    /// <returns>True when the player is asked; the caller then stops, and goes on in <paramref name="onOK"/>.</returns>
    public bool CheckMatching(string message, long mapID, Action? onOK)
    {
        // Arena and raid queues are left before onOK runs, the zodiac queue after it. A null onOK
        // still leaves a delegate that gives up the search, so the question is asked all the same.
        var giveUpAndGoOn = IsWaitMatching() && Room.Mode.IsArena(GetMatchingMode()) ? LeaveArenaQueue + onOK
            : IsWaitMatching() && Room.Mode.IsRaid(GetMatchingMode()) ? LeaveRaidQueue + onOK
            : IsWaitZodiacBattle() ? onOK + LeaveZodiacQueue
            : null;
        if (giveUpAndGoOn != null)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, message, giveUpAndGoOn).SetDeed("UI_Continue");
        else
            CancelPartyMatchingForQuestDungeon(mapID);
        return giveUpAndGoOn != null;
    }

    /// <summary>Gives up the search that cannot go on from that map; 0 stands for any.</summary>
    public void CheckCancelMatching(long mapID)
    {
        // A safety area lets the search go on; 0 skips this test.
        if (mapID != 0 && Constants.IsSafetyArea(mapID))
            return;
        // The mode alone picks the branch here; IsWaitMatching is not asked.
        if (Room.Mode.IsArena(GetMatchingMode()))
            CancelArenaMatching(StatusCode.SUCCESS);
        else if (Room.Mode.IsRaid(GetMatchingMode()))
            PartyMatchingPanel?.OnCancel(null);
        else if (IsWaitZodiacBattle())
            zodiacBattle.CancelRoomWait();
        else
            CancelPartyMatchingForQuestDungeon(mapID);
    }

    /// <param name="status">The reason.</param>
    public void CancelArenaMatching(int status)
    {
        if (Room.Mode.IsArenaFriendly(GetMatchingMode()) || Panel_SideMenu.IsActive<Panel_InviteInfiniteArena>())
        {
            // The mode alone can lead here without an active invite panel, hence the null check;
            // the request panel is only fetched once it is known to be active.
            Panel_SideMenu.GetStagePanel<Panel_InviteInfiniteArena>()?.OnCancel(status, null);
            if (Panel_SideMenu.IsActive<Panel_RequestInfiniteArena>())
                Panel_SideMenu.GetStagePanel<Panel_RequestInfiniteArena>()!.OnCancel(status, null);
        }
        else if (Room.Mode.IsArenaRank(GetMatchingMode()) && Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>())
        {
            Panel_SideMenu.GetStagePanel<Panel_WaitInfiniteArenaRank>()!.OnCancel(status);
        }
    }

    public void HideArenaMatchingUI()
    {
        Panel_SideMenu.SetActive<Panel_WaitInfiniteArenaRank>(false);
        Panel_SideMenu.SetActive<Panel_InviteInfiniteArena>(false);
        Panel_SideMenu.SetActive<Panel_RequestInfiniteArena>(false);
    }

    static void LeaveRaidQueue()
    {
        PartyMatchingPanel?.OnCancel(null);
        PartyMatchingPanel?.SetActive(false);
    }

    void LeaveArenaQueue()
    {
        // Cancel before hiding: CancelArenaMatching looks at which panels are active, and a rank
        // search whose panel is already hidden would not be cancelled.
        CancelArenaMatching(StatusCode.SUCCESS);
        HideArenaMatchingUI();
    }

    void LeaveZodiacQueue()
    {
        zodiacBattle.CancelRoomWait();
        zodiacBattle.InitWait();
    }

    void CancelPartyMatchingForQuestDungeon(long mapID)
    {
        // An unknown map, or one without quests, leaves the party search alone. Only a player
        // without a party passes a message key to the panel.
        if (ResourceMap.Get(mapID) is { questIDs.Length: > 0 })
            PartyMatchingPanel?.OnCancel(HasParty() ? null : "Cancel_Party_Matching");
    }
}

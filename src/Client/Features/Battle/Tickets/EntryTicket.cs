namespace Orvane;

/// <summary>What the entry to one kind of room is paid with: a ticket that is bought, and a free one that goes first.</summary>
public sealed record EntryTicket(int Mode, Currency Currency, int FreeID)
{
    public static readonly EntryTicket
        DailyDungeon = new(Room.Mode.DAILY_DUNGEON, Currency.DAILY_DUNGEON, ItemIDs.FREE_DAILYDUNGEON_TICKET),
        AbyssTower = new(Room.Mode.ABYSS_TOWER, Currency.ABYSS, ItemIDs.FREE_ABYSSTOWER_TICKET),
        PartyRaid = new(Room.Mode.PARTY_RAID, Currency.RAID, ItemIDs.FREE_RAID_TICKET),
        ClanRaid = new(Room.Mode.CLAN_RAID, Currency.CLANRAID, ItemIDs.FREE_CLANRAID_TICKET);

    public int PaidID => MyPlayer.GetDataID(Currency);

    /// <summary>The shop's product for the raid's ticket.</summary>
    public long ProductID => Mode == Room.Mode.CLAN_RAID ? GameData.ITEM.SHOPITEM_TICKET_CLAN_RAID : GameData.ITEM.SHOPITEM_TICKET_RAID;

    public int PaidCount => MyPlayer.Get().CountHeld(PaidID, ItemIDs.CABINET_BAG);

    public int FreeCount => MyPlayer.Get().CountHeld(FreeID, ItemIDs.CABINET_BAG);

    /// <summary>Whether the player may start a run for one; says why not.</summary>
    public static bool CheckMayEnterAlone()
    {
        string? refusal = Panel_Tutorials.IsRunning ? "CanNotEntry_DoingTutorial".L()
            : MyPlayer.Get()?.gs_tparty?.players.Count > 1 ? StatusCode.L(StatusCode.CAN_PLAY_ONLY_ONE_DUNGEON)
            : null;
        if (refusal != null)
            Shell.ShowAlert(Popup_Alert.Type.OK, refusal);
        return refusal == null;
    }

    /// <summary>Shows the price in paid tickets, or what is left of the free ones while there are only those.</summary>
    /// <param name="freeKey">The caption while the free tickets are shown, if it differs.</param>
    public void ShowCost(CostButton button, int ticketCount, string captionKey, string? freeKey = null)
    {
        if (PaidCount < 1 && FreeCount > 0)
            button.SetName((freeKey ?? captionKey).L()).SetIcon(Currency).SetShowCost(true)
                .SetCost($"{FreeCount}/{ResourceItem.Get(FreeID)?.resetCount ?? 0}");
        else
            button.SetName(captionKey.L()).SetIcon(Currency).SetShowCost(true).SetCost(ticketCount.ToMoneyNum())
                .SetAffordable(PaidCount > 0);
    }

    /// <summary>Asks for the room, after the checks of level and tickets.</summary>
    public void Join(
        int mapID, int ticketCount, Action onEntered, bool isRestart = false, bool entryWithoutTicket = false) =>
        MyPlayer.Get()?.JoinRoomByMapIDWithTicket(
            Mode, mapID, PaidID, FreeID, ticketCount, OnSuccess(onEntered),
            entryWithoutTicket: entryWithoutTicket, isRestart: isRestart);

    /// <summary>The same, with the tickets that the map itself names.</summary>
    public void Join(ResourceMap map, Action onEntered, bool isRestart = false) =>
        MyPlayer.Get()?.JoinRoomByMapIDWithTicket(
            Mode, map.id, map.ticketID, map.freeTicketID, map.ticketCount, OnSuccess(onEntered), isRestart: isRestart);

    static Action<int> OnSuccess(Action action) => status =>
    {
        if (StatusCode.IsSuccess(status))
            action();
    };
}

namespace Orvane;

/// <summary>Starts, cancels and follows the player's quests.</summary>
public sealed partial class PlayerQuestManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <summary>The data ids of the monsters that count for a running quest.</summary>
    public readonly HashSet<long> questEnemies = [];

    /// <summary>Those of them that count for the quest that is being followed.</summary>
    public readonly HashSet<long> selectQuestEnemies = [];

    public bool IsDoingQuest(long id) => Owner.GetTQuestByDataID(id)?.state == QuestState.DOING;

    /// <summary>Teleports to where the navigation leads; without a ticket, opens the shop on them.</summary>
    public void JoinRoomByTargetQuest(Action? onSuccess) => TeleportTo(NavigationManager.Get().GetTargetMapAndNPC(), onSuccess);

    /// <summary>The same, to where a quest goes on.</summary>
    public void JoinRoomByTargetQuest(TQuest quest, Action? onSuccess) =>
        TeleportTo(NavigationManager.Get().GetTargetMapAndNPC(quest), onSuccess);

    public bool CanGetQuestDropItem(long itemDataID) => Owner.GetQuestDropItemID().Contains(itemDataID);

    // Not built yet: the rest, so no quest can be started.
    public bool CanQuestStart(long questID, GameEvent? e = null) => false;

    public bool IsVisibleQuestNPCByID(long id) => false;

    public void SetTempNavigationTargetQuest(long questID) { }

    public bool IsSameTempNavigationTargetQuest(TQuest? tQuest) => false;

    public void RefreshQuestEnemies() { }

    public void RefreshCheckQuestEnemies(bool verbose) { }

    void TeleportTo((long MapID, long NpcID) goal, Action? onSuccess)
    {
        if (Owner.TeleportTicketCount < 1)
            Popup_CashShop.Show(ItemIDs.TELEPORT_TICKET);
        else
            Owner.JoinRoomByMapID(goal.MapID, onSuccess, useTeleportTicket: true, npcID: goal.NpcID);
    }
}

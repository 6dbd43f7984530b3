namespace Orvane;

/// <summary>Starts, cancels and follows the player's quests.</summary>
public sealed partial class PlayerQuestManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <summary>The data ids of the monsters that count for a running quest.</summary>
    public readonly HashSet<long> questEnemies = [];

    /// <summary>Those of them that count for the quest that is being followed.</summary>
    public readonly HashSet<long> selectQuestEnemies = [];

    public bool IsDoingQuest(long id) => Owner.GetTQuestByDataID(id)?.state == QuestState.DOING;

    // Not built yet: the rest, so no quest can be started.
    public bool CanQuestStart(long questID, GameEvent? e = null) => false;

    public bool IsVisibleQuestNPCByID(long id) => false;

    public void SetTempNavigationTargetQuest(long questID) { }

    public bool IsSameTempNavigationTargetQuest(TQuest? tQuest) => false;

    public void RefreshQuestEnemies() { }

    public void RefreshCheckQuestEnemies(bool verbose) { }
}

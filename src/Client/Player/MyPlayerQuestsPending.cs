namespace Orvane;

/// <summary>Gives way to the player's own method of this name.</summary>
static class MyPlayerQuestsPending
{
    // Not built yet: the player's quests.
    public static Dictionary<long, TQuest> GetQuestDic(this MyPlayer player) => [];
}

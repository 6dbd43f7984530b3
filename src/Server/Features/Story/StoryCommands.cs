namespace Orvane.Practice;

/// <summary>A tester's way into the middle of the story, and to the side quests that it opens.</summary>
static class StoryCommands
{
    [TesterCommand("story", "Counts the story as played up to the quest of that id, without its rewards; 14 is past its end.")]
    static string SkipTo(Player player, int id)
    {
        foreach (var quest in ResourceManager.Get().allQuests.Where(quest => quest.type == QuestType.MAIN && quest.id < id))
            player.SendQuest(player.ReplaceQuest(quest, QuestState.GOT_REWARD));
        return "The tracker shows what comes next.";
    }
}

using static Orvane.QuestState;

namespace Orvane.Practice;

/// <summary>The quests behind tutorials. The client plays them, and says when one has ended.</summary>
static class TutorialQuests
{
    /// <summary>No step of a script claims the reward, so it comes unasked.</summary>
    [Handles]
    static void Complete(Player player, CompleteTutorialQuest request)
    {
        if (player.QuestOf(request.questID) is { state: DOING or COMPLETED } held && held.IsTutorialQuest()
            && player.RewardQuest(held, QuestRule.GetData(held)!) == StatusCode.SUCCESS)
            player.Send(new GetQuestRewards.Result { quest = held });
    }

    [Handles]
    static SkipTutorialQuest.Result Skip(Player player, SkipTutorialQuest request)
    {
        if (ResourceManager.Get().GetQuestByID(request.quest_id) is not { } quest || !quest.IsTutorialQuest())
            return new() { status = StatusCode.BAD_REQUEST };
        player.SendQuest(player.ReplaceQuest(quest, GOT_REWARD));
        return new();
    }

    /// <summary>A client never resumes a tutorial: it starts again.</summary>
    [OnLogin]
    static void Rewind(Player player) =>
        player.State<QuestLog>().Quests.RemoveAll(held => held.state is DOING or COMPLETED && held.IsTutorialQuest());
}

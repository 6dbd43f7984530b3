using static Orvane.QuestState;

namespace Orvane.Practice;

/// <summary>
/// Tutorials are quests whose script the client plays. Those that begin by themselves make up the main tutorial; until the last
/// of them is over, the client keeps the map and the events locked.
/// </summary>
static class Tutorials
{
    static IReadOnlyList<ResourceQuest> All => ResourceManager.Get().cachedQuests_Tutorial;

    static IEnumerable<ResourceQuest> MainOnes => All.Where(static tutorial => tutorial.ContainsTag(ResourceTag.AUTO_START_TUTORIAL));

    // The client does not go on with a script that its last run left.
    [OnLogin]
    static void StartOver(Player player) =>
        player.State<QuestLog>().Quests.RemoveAll(static held => held.state is DOING or COMPLETED && held.IsTutorialQuest());

    [OnCharacterCreated]
    static void Begin(Character character, PracticeServer server)
    {
        character.Record.@private!.main_tutorial_completed = !server.Options.HasTutorials;
        if (!server.Options.HasTutorials)
            character.State<QuestLog>().Quests.AddRange(All.Select(static tutorial => QuestRule.GetFakeTQuest(tutorial, GOT_REWARD)));
    }

    [Veteran]
    static void SkipAll(Player player)
    {
        foreach (var tutorial in All)
            Close(player, tutorial);
        CheckMain(player);
    }

    /// <summary>The client has played the script to its end, and asks for nothing: the reward comes by itself.</summary>
    [Handles]
    static void Complete(Player player, CompleteTutorialQuest request)
    {
        if (player.QuestOf(request.questID) is not { state: DOING or COMPLETED } held || QuestRule.GetData(held) is not { } tutorial
            || !tutorial.IsTutorialQuest())
            return;

        int status = player.RewardQuest(held, tutorial);
        player.Send(new GetQuestRewards.Result { status = status, quest = status == StatusCode.SUCCESS ? held : null });
        CheckMain(player);
    }

    /// <summary>One that was only offered can be skipped as well. It brings nothing.</summary>
    [Handles]
    static SkipTutorialQuest.Result Skip(Player player, SkipTutorialQuest request)
    {
        if (ResourceManager.Get().GetQuestByID(request.quest_id) is not { } tutorial || !tutorial.IsTutorialQuest())
            return new() { status = StatusCode.BAD_REQUEST };
        Close(player, tutorial);
        CheckMain(player);
        return new();
    }

    [Handles]
    static void SkipMain(Player player, SkipMainTutorial _)
    {
        foreach (var tutorial in MainOnes)
            Close(player, tutorial);
        CheckMain(player);
    }

    static void Close(Player player, ResourceQuest tutorial)
    {
        if (player.QuestOf(tutorial.id)?.state != GOT_REWARD)
            player.SendQuest(player.ReplaceQuest(tutorial, GOT_REWARD));
    }

    static void CheckMain(Player player)
    {
        var known = player.Character.Record.@private!;
        if (known.main_tutorial_completed
            || (MainOnes.LastOrDefault() is { } last && player.QuestOf(last.id)?.state != GOT_REWARD))
            return;
        known.main_tutorial_completed = true;
        player.SendRecord(RecordParts.Private);
    }
}

/*
 * Answers a client's quest requests and adds quests to the talk with a person. Each request is
 * resolved by id against the game data or the player's QuestLog, checked, and only then passed to
 * the steps in QuestSteps, which change the record and tell the client. Start and Read share
 * CheckStart, but only Start asks for the right place; Reward and Cancel work on a record that the
 * log already holds. A refusal returns a status and leaves the log as it was.
 */
using static Orvane.QuestState;
using static Orvane.Formats.ResourceTag;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Taking, giving up and handing in quests. Of a quest that a client sends, only the id is believed.</summary>
static class QuestHandlers
{
    [OnLogin(Order = 10)]
    static void List(Player player, LoginResult login) => login.quests.AddRange(player.State<QuestLog>().Quests);

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        int person = talk.Person.Kind.id;
        foreach (var quest in ResourceManager.Get().allQuests.Where(quest => !quest.IsTutorialQuest()))
        {
            var held = player.QuestOf(quest.id);
            // A fulfilled quest is shown only by the person who takes it in, a running one by
            // either person. Other states, or no record, fall to the last case, which leaves out a
            // quest with a start point, as that begins at a place.
            bool isOffered = held?.state switch
            {
                COMPLETED => quest.completeNpcID == person,
                DOING => quest.npcID == person || quest.completeNpcID == person,
                _ => quest.npcID == person && quest.startPointObject == null && player.MayStart(quest),
            };
            // Without a record the comparison with null is false, so the talk gets a made-up
            // record instead.
            if (isOffered)
                talk.Quests.Add(held?.state > NOT_STARTED ? held : QuestRule.GetFakeTQuest(quest));
        }
    }

    /// <summary>The dialogue also sends it when it repeats the task of a running quest, which keeps its progress.</summary>
    [Handles]
    static SetQuestStart.Result Start(Player player, SetQuestStart request)
    {
        if (ResourceManager.Get().GetQuestByID(request.data_id) is not { } quest)
            return new() { status = NOT_FOUND_GAME_DATA };
        if (player.QuestOf(quest.id) is { state: DOING or COMPLETED } running)
            return new() { quest = running };

        // A failed quest may be retried from anywhere; its place is not asked for again.
        int status = CheckStart(player, quest, byItem: false) is var refusal and not SUCCESS ? refusal
            : !IsAtStart(player, quest) && player.QuestOf(quest.id)?.state != QuestState.FAILED ? CANNOT_USE_HERE
            : SUCCESS;
        return status == SUCCESS ? new() { quest = player.StartQuest(quest) } : new() { status = status };
    }

    /// <summary>A scroll starts the quest in its first parameter, wherever the player is.</summary>
    [Handles]
    static UseQuestScrollItem.Result Read(Player player, UseQuestScrollItem request)
    {
        if (ResourceItem.Get(request.data_id) is not { type: Formats.ResourceItemType.QUEST_SCROLL } scroll
            || ResourceManager.Get().GetQuestByID((long)scroll.param1.Get(0, 0)) is not { } quest)
            return new() { status = NOT_FOUND_GAME_DATA };

        // The scroll is paid only after the check has passed, and the quest starts only once the
        // payment has gone through, so a refusal costs nothing.
        int status = CheckStart(player, quest, byItem: true) is var refusal and not SUCCESS ? refusal
            : new Exchange(player).Pay(scroll.id, 1).Commit();
        if (status != SUCCESS)
            return new() { status = status };
        player.StartQuest(quest);
        // Comes after the start, so that a USE_ITEM objective of the new quest can count this very
        // scroll.
        player.Report(new Used(scroll.id, 1));
        player.SendAfterReply(new ShowQuestSayManually { quest_id = quest.id });
        return new();
    }

    [Handles]
    static GetQuestRewards.Result Reward(Player player, GetQuestRewards request)
    {
        if (player.QuestOf(request.quest?.data_id ?? 0) is not { } held || QuestRule.GetData(held) is not { } quest)
            return new() { status = BAD_REQUEST };

        // The order picks the answer: GOT_REWARD has to be tested before the general != COMPLETED,
        // which would hide it. RewardQuest runs only when the rest has passed, and its own status
        // becomes the reply.
        int status = held.state == GOT_REWARD ? ALREADY_GOT_REWARD
            : held.state != COMPLETED ? NOT_ENOUGH_REWARD_CONDITION
            : player.IsDead ? UNIT_DEAD
            : !quest.ContainsTag(CAN_DIRECT_COMPLETE) && !IsWith(player, quest.completeNpcID) ? CANNOT_USE_HERE
            : player.RewardQuest(held, quest);
        return new() { status = status, quest = status == SUCCESS ? held : null };
    }

    [Handles]
    static SetQuestCancel.Result Cancel(Player player, SetQuestCancel request)
    {
        if (player.QuestOf(request.quest?.data_id ?? 0) is not { state: DOING or COMPLETED or QuestState.FAILED } held
            || QuestRule.GetData(held) is not { } quest || quest.ContainsTag(CAN_NOT_CANCEL_QUEST))
            return new() { status = BAD_REQUEST };

        // The running record goes first, because QuestItems.KeepUp refills the bag for quests in
        // DOING and would undo TakeBack.
        var untaken = player.ReplaceQuest(quest, NOT_STARTED);
        player.SendQuest(untaken);
        QuestItems.TakeBack(player, quest);

        // What was given up leaves no record; but one of a group has to stay dealt.
        if (quest.acceptGroupID <= 0)
            player.ForgetQuest(untaken);
        return new() { quest = untaken };
    }

    [Handles]
    static GetQuests.Result Get(Player player, GetQuests _)
    {
        var result = new GetQuests.Result();
        result.quests.AddRange(player.State<QuestLog>().Quests);
        return result;
    }

    [TesterCommand("quest", "Gives you the quest of that id, whatever it asks for; if you have it, fulfils its objectives. "
        + "911 to 917 are guides: they are offered afresh with their window, your next death (916) or its repair page (917).")]
    static string Give(Player player, int id)
    {
        if (ResourceManager.Get().GetQuestByID(id) is not { } quest)
            return $"There is no quest {id}.";
        if (quest.IsTutorialQuest())
        {
            // Putting in a record first makes sure that the client is sent QuestDeleted even if
            // none was held.
            player.ForgetQuest(player.ReplaceQuest(quest, NOT_STARTED));
            return $"{quest.name} will be offered afresh.";
        }
        if (player.QuestOf(id) is not { state: DOING } held)
        {
            player.StartQuest(quest);
            return $"{quest.name} has begun.";
        }

        foreach (var goal in QuestRule.ObjectivesOf(quest))
        {
            // Measure sets these counters from the items at hand, so without the items the counter
            // would fall back. With 7 of 10 in the bag, 3 are given.
            if (goal.type is QuestObjectiveType.COLLECT_ITEM or QuestObjectiveType.OWN_ITEM)
                new Exchange(player).Give(goal.id, Math.Max(0, goal.param2 - player.CountOf(goal.id))).Commit();
            QuestRule.SetParam(held, goal.index, goal.type == QuestObjectiveType.ALIVE_TIME ? 0 : goal.param2);
        }
        QuestProgress.Publish(player, held, quest);
        return $"{quest.name} can be handed in.";
    }

    /// <summary>People can be addressed from wherever they are seen, so it is enough to be on their field.</summary>
    public static bool IsWith(Player player, int personID) =>
        personID <= 0 || player.Field.Residents.Any(person => person.Kind.id == personID);

    static int CheckStart(Player player, ResourceQuest quest, bool byItem)
    {
        int? state = player.QuestOf(quest.id)?.state;
        if (state >= DOING)
            return state == GOT_REWARD ? ALREADY_DONE : ALREADY_STARTED;
        if (!player.MayStart(quest, byItem))
            return NOT_ENOUGH_REWARD_CONDITION;
        if (!quest.IsTutorialQuest())
            return player.IsDead ? UNIT_DEAD : SUCCESS;
        // Only tutorial quests get here. A missing bag counts as not full; 30 items in a bag of 30
        // count as full.
        bool isBagFull = player.Record.gameBag is { } bag && bag.items.Count >= bag.capacity;
        return isBagFull && !quest.ContainsTag(AUTO_START_TUTORIAL) ? CANNOT_START_TUTORIAL_BAG_FULL : SUCCESS;
    }

    /// <summary>
    /// Tagged and tutorial quests skip the place. Otherwise a start point takes precedence over the
    /// person, and a quest with neither passes, as IsWith accepts an id of 0 or less.
    /// </summary>
    static bool IsAtStart(Player player, ResourceQuest quest) => quest.ContainsTag(CAN_DIRECT_ACCEPT) || quest.IsTutorialQuest()
        || (quest.startPointObject is { } point
            ? QuestTasks.IsAt(player, point.mapID, point.at, point.x, point.y)
            : IsWith(player, quest.npcID));
}

/*
 * Checks and carries out two requests that move a running quest: Mark, for a place, and Give, for
 * items handed to a person. Both get the quest from Running, add to counters through
 * QuestProgress.Add and then publish the result. A place that wants an item used takes two steps:
 * Remember notes the use in LastUsed, and Mark accepts the place only with that item and then
 * clears the note. QuestItems reads the same note through IsAboutToMark, and holds back its
 * refill.
 */
using static Orvane.QuestObjectiveType;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The objectives that a player fulfils by a request of their own: marking places, and handing over items.</summary>
static class QuestTasks
{
    const float Reach = 4 * Land.Tile;
    /// <summary>
    /// In seconds. Between use and mark the item is gone but the counter has not moved, so a refill
    /// would replace it: with 3 wanted, none marked and 2 left, 1 too many would be given. If no
    /// mark comes, the refill resumes after this time.
    /// </summary>
    const double LongestWaitForMark = 5;

    /// <summary>A place is the map object of that name or, without a name, a point.</summary>
    public static bool IsAt(Player player, long mapID, string? at, int x, int y)
    {
        var land = player.Field.Land;
        if (land.ID != mapID)
            return false;
        float distance = string.IsNullOrEmpty(at)
            ? Vector2.Distance(player.Position, new(x, y))
            : land.DistanceTo(at, player.Position);
        return distance <= Reach;
    }

    /// <summary>Whether the player stands at a place that a running quest wants the item used at.</summary>
    public static bool HasUseFor(Player player, long itemID) => player.QuestsWhere(held => held.state == QuestState.DOING)
        .Exists(running => running.Data.questObjects.Get()?.Exists(thing => thing.itemIDs.Contains(itemID)
            && !running.Held.mark_object_ids.Contains(thing.id)
                && IsAt(player, thing.mapID, thing.at, thing.x, thing.y)) == true);

    /// <summary>An item was used a moment ago, and its mark is on the way.</summary>
    public static bool IsAboutToMark(Player player) =>
        player.Transient<LastUsed>() is { ItemID: > 0 } used && player.Server.Now < used.At + LongestWaitForMark;

    // A client first uses the item up, and then marks the place.
    [OnProgress]
    static void Remember(Player player, Used used)
    {
        // A use elsewhere is not noted, and leaves an earlier note as it is.
        if (!HasUseFor(player, used.ItemID))
            return;
        player.Transient<LastUsed>().ItemID = used.ItemID;
        player.Transient<LastUsed>().At = player.Server.Now;
    }

    [Handles]
    static QuestObject_Touched.Result Mark(Player player, QuestObject_Touched request)
    {
        if (Running(player, request.quest_id) is not var (held, quest)
            || quest.questObjects.Get()?.Find(thing => thing.id == request.object_id) is not { } thing
            || QuestRule.ObjectivesOf(quest).Find(goal => Serves(thing, goal) && !QuestRule.IsCompleted(held, goal))
                is not { } goal)
            return new() { status = BAD_REQUEST };

        var used = player.Transient<LastUsed>();
        // The first test that fails gives the answer. Only AREA_USEITEM asks for the item, which
        // has to be named in the request, be the one last noted and be on the place's list.
        int status = player.IsDead ? UNIT_DEAD
            : held.mark_object_ids.Contains(thing.id) ? ALREADY_DONE
            : !IsAt(player, thing.mapID, thing.at, thing.x, thing.y) ? SKILL_TARGET_TOO_FAR
            : IsOutOfTurn(held, quest, thing) ? CANNOT_MARK_QUEST_OBJECT_SEQUENCE
            : thing.type != QuestObjectType.AREA_USEITEM ? SUCCESS
            : request.param == used.ItemID && thing.itemIDs.Contains(used.ItemID) ? SUCCESS
            : BAD_REQUEST;
        if (status != SUCCESS)
            return new() { status = status };

        // One use pays for one mark; clearing it also lets QuestItems refill the bag again.
        used.ItemID = 0;
        held.mark_object_ids.Add(thing.id);
        QuestProgress.Add(held, goal, 1);
        QuestProgress.Publish(player, held, quest);
        player.Report(new QuestObjectMarked(quest, thing));
        return new();
    }

    /// <summary>Takes no more than is needed. One stack that is not wanted, or may not be given, refuses all.</summary>
    [Handles]
    static GiveQuestBagItemToNPC.Result Give(Player player, GiveQuestBagItemToNPC request)
    {
        // Each entry is checked against its stack by itself, so a stack of 5 named twice would
        // pass as 10; hence the refusal of duplicates.
        if (Running(player, request.quest_id) is not var (held, quest)
            || request.items.Count == 0 || request.items.DistinctBy(item => item.id).Count() < request.items.Count)
            return new() { status = BAD_REQUEST };
        if (!QuestHandlers.IsWith(player, quest.npcID) && !QuestHandlers.IsWith(player, quest.completeNpcID))
            return new() { status = CANNOT_USE_HERE };

        var exchange = new Exchange(player);
        var goals = QuestRule.ObjectivesOf(quest);
        int[] given = new int[goals.Count];
        foreach (var offered in request.items)
        {
            if (player.Character.ItemOf(offered.id) is not { } stack)
                return new() { status = NOT_FOUND_ITEM };
            if (offered.count < 1 || offered.count > stack.count || !goals.Exists(goal => Wants(goal, stack)))
                return new() { status = BAD_REQUEST };
            if (goals.Find(goal => Wants(goal, stack) && Lacking(goal) > 0) is not { } served)
                continue;

            // With 10 wanted and 4 counted, stacks of 5 and 3 give 5 and then 1, and result_count
            // is 6.
            int count = (int)Math.Min(offered.count, Lacking(served));
            given[served.index] += count;
            exchange.Take(stack.id, count);
        }
        if (exchange.Commit() is var status and not SUCCESS)
            return new() { status = status };

        // Waits for the Commit, as a failed exchange must not move the counters.
        goals.ForEach(goal => QuestProgress.Add(held, goal, given[goal.index]));
        QuestProgress.Publish(player, held, quest);
        return new() { result_count = given.Sum() };

        // Subtracts what this request has already set aside, which the counters do not show yet.
        long Lacking(QuestObjective goal) => goal.param2 - QuestRule.GetParam(held, goal.index) - given[goal.index];
    }

    /// <summary>
    /// Null for a quest that is unknown, not in DOING, without data or expired; a fulfilled one
    /// takes no more marks or items.
    /// </summary>
    static (TQuest Held, ResourceQuest Quest)? Running(Player player, long questID) =>
        player.QuestOf(questID) is { state: QuestState.DOING } held && QuestRule.GetData(held) is { } quest
        && !QuestClock.Expire(player, held, quest)
            ? (held, quest)
            : null;

    /// <summary>
    /// The map test applies to all five pairs, since the whole or-pattern binds before &amp;&amp;.
    /// A param4 below 1 takes any map.
    /// </summary>
    static bool Serves(QuestObject thing, QuestObjective goal) => (thing.type, goal.type) is
        (QuestObjectType.CLICKED, QUESTOBJECT_CLICKED) or (QuestObjectType.CAPTURE, QUESTOBJECT_CAPTURE)
        or (QuestObjectType.AREA_POINT, QUESTOBJECT_AREA_POINT) or (QuestObjectType.AREA_USEITEM, QUESTOBJECT_AREA_USE_ITEM)
        or (QuestObjectType.AREA_POINT_SEQUENCE, QUESTOBJECT_AREA_POINT_SEQUENCE)
        && (goal.param4 < 1 || goal.param4 == thing.mapID);

    /// <summary>
    /// Places with a lower sequenceIdx must be marked first: 3 waits for 1 and 2, while equal ones
    /// go in any order.
    /// </summary>
    static bool IsOutOfTurn(TQuest held, ResourceQuest quest, QuestObject thing) =>
        thing.type == QuestObjectType.AREA_POINT_SEQUENCE
        && quest.questObjects.Get()!.Exists(other =>
            other.type == thing.type && other.sequenceIdx < thing.sequenceIdx && !held.mark_object_ids.Contains(other.id));

    /// <summary>
    /// An id of 1 or more decides, else the tag. A negative param3 takes any grade.
    /// </summary>
    static bool Wants(QuestObjective goal, TItem stack) => goal.type == GIVE_ITEM_TO_NPC && stack.GetData() is { } kind
        && (goal.id >= 1 ? goal.id == kind.id : kind.ContainsTag(goal.tag))
        && (goal.param3 < 0 || goal.param3 == ItemRule.GetGrade(stack));

    /// <summary>
    /// Holds one use at a time; an ItemID of 0 means that no mark is awaited.
    /// </summary>
    sealed class LastUsed
    {
        public long ItemID { get; set; }

        public double At { get; set; }
    }
}

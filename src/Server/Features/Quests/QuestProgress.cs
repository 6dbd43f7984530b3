/*
 * Keeps the counters of running and fulfilled quests, and derives the quest's state from them.
 * Count adds what a reported event is worth, by WorthOf; Measure sets counters from the player's
 * present condition, by StandingOf, both on events and on Review's timer. Both write through
 * SetCounter, and Judge then sets DOING or COMPLETED. Count and Review send the record only if a
 * counter or the state has changed, while Publish sends it regardless.
 */
using static Orvane.QuestObjectiveType;
using static Orvane.QuestState;

namespace Orvane.Practice;

/// <summary>Moves the counters of quests. Some objectives count what happens; others measure how things stand.</summary>
static class QuestProgress
{
    /// <summary>Judges the quest by its counters, and tells the client.</summary>
    public static void Publish(Player player, TQuest held, ResourceQuest quest)
    {
        Judge(held, quest);
        player.SendQuest(held);
    }

    /// <returns>Whether the record has changed.</returns>
    public static bool Measure(Player player, TQuest held, ResourceQuest quest)
    {
        bool hasChanged = false;
        foreach (var goal in QuestRule.ObjectivesOf(quest))
        {
            // What is reached stays reached, except for items, which have to be there at the end.
            if (StandingOf(player, goal) is { } standing
                && (goal.type is COLLECT_ITEM or OWN_ITEM || standing > QuestRule.GetParam(held, goal.index)))
                hasChanged |= SetCounter(held, goal, standing);
        }
        // Judge stands first because || would skip it once hasChanged is true, and the state would
        // then lag behind the counters.
        return Judge(held, quest) || hasChanged;
    }

    /// <summary>
    /// Moves the counter only; the caller has to judge the quest afterwards, through Publish or
    /// Measure.
    /// </summary>
    public static bool Add(TQuest held, QuestObjective goal, long amount) =>
        amount > 0 && SetCounter(held, goal, QuestRule.GetParam(held, goal.index) + amount);

    [OnProgress]
    static void Count(Player player, ProgressEvent progress)
    {
        // Fulfilled quests are included because one can fall back to DOING when collected items
        // leave the bag.
        foreach (var (held, quest) in player.QuestsWhere(held => held.state is DOING or COMPLETED))
        {
            if (QuestClock.Expire(player, held, quest))
                continue;
            bool hasChanged = false;
            foreach (var goal in QuestRule.ObjectivesOf(quest))
                hasChanged |= Add(held, goal, WorthOf(progress, goal));
            if (Measure(player, held, quest) || hasChanged)
                player.SendQuest(held);
        }
    }

    /// <summary>Not all that is measured has an event: a stack may be locked, stored or upgraded, or expire.</summary>
    [Every(1)]
    static void Review(Player player)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state is DOING or COMPLETED))
        {
            if (!QuestClock.Expire(player, held, quest) && Measure(player, held, quest))
                player.SendQuest(held);
        }
    }

    static bool SetCounter(TQuest held, QuestObjective goal, long value)
    {
        // The counter stops at param2: at 9 of 10, an event worth 3 gives 10 and reports a change,
        // while the next one reports none.
        long before = QuestRule.GetParam(held, goal.index);
        QuestRule.SetParam(held, goal.index, Math.Min(value, goal.param2));
        return QuestRule.GetParam(held, goal.index) != before;
    }

    /// <summary>
    /// Overwrites whatever state was there, so callers pass only a quest that is running or
    /// fulfilled; a failed or rewarded one would come back to life. A quest without objectives is
    /// COMPLETED at once, since TrueForAll is true of an empty list.
    /// </summary>
    static bool Judge(TQuest held, ResourceQuest quest)
    {
        int before = held.state;
        held.state = DOING;
        if (QuestRule.ObjectivesOf(quest).TrueForAll(goal => QuestRule.IsCompleted(held, goal)))
            held.state = COMPLETED;
        return held.state != before;
    }

    /// <summary>An objective without an id takes any.</summary>
    static long WorthOf(ProgressEvent progress, QuestObjective goal)
    {
        // An event that does not fit the objective's type is worth 0, which Add ignores. The mode
        // and map-list cases bypass For: they need an equal number or a listed map.
        return (goal.type, progress) switch
        {
            (HUNTING, Killed { Victim: Monster monster }) => For(monster.Kind.id),
            (TALK_NPC, TalkedTo talked) => For(talked.Person.Kind.id),
            (GET_FIELD_DROP_ITEM, PickedUp { Drop.item: { } item }) => For(item.data_id, item.count),
            (BUY_ITEM, Bought bought) => For(bought.ProductID, bought.Count),
            (SELL_ITEM, Sold sold) => For(sold.ItemID, sold.Count),
            (CRAFT_ITEM, Crafted crafted) => For(crafted.ItemID, crafted.Count),
            (DECOMPOSE_ITEM, Decomposed decomposed) => For(decomposed.ItemID, decomposed.Count),
            (USE_ITEM, Used used) => For(used.ItemID, used.Count),
            (USE_ITEM_LOCKER, Stored stored) => For(stored.ItemID, stored.Count),
            (SPAWN_PET, PetCalled pet) => For(pet.ItemID),
            (TOUCH_MAP_OBJECT, TouchedObject touched) => For(touched.Field.Land.ID),
            (START_MODE, Entered entered) when entered.Field.Mode.Number == goal.id => 1,
            (PLAY_MODE, Played played) when played.Field.Mode.Number == goal.id => 1,
            (START_MAP_ID, Entered entered) when goal.paramList1.Contains(entered.Field.Land.ID) => 1,
            (PLAY_MAP_ID, Played played) when goal.paramList1.Contains(played.Field.Land.ID) => 1,
            _ => 0,
        };

        // Three crafted pieces of item 5 are worth 3 to a goal with id 5 or 0, and nothing to one
        // with id 6.
        long For(long id, long count = 1) => goal.id < 1 || goal.id == id ? count : 0;
    }

    /// <returns>Null for an objective that is counted.</returns>
    static long? StandingOf(Player player, QuestObjective goal)
    {
        var known = player.Character.Public;
        // UPGRADE_JOB answers with param2 itself, so that the right job reaches the target
        // whatever it is. UPGRADE_SKILL pairs skill ids with levels and counts the pairs reached:
        // wanted levels 3 and 5, with 4 and 2 learnt, give 1. UPGRADE_ITEM is null without a
        // matching item, and Measure then leaves the counter alone.
        return goal.type switch
        {
            COLLECT_ITEM => player.CountOf(goal.id),
            OWN_ITEM => Owned().Sum(item => (long)item.count),
            UPGRADE_ITEM => Owned().Max(item => (long?)item.level),
            EQUIP_ITEM => player.Character.Worn.Count(item => goal.paramList1.Any(id => Is(item, id))),
            MOVE_TO_MAP => player.HasLoaded && player.Field.Land.ID == goal.id ? 1 : 0,
            LEVEL_UP => known.level,
            JOB_LEVEL_UP => known.jobLevel,
            UPGRADE_JOB => known.job != Job.NOVICE && (goal.id < 1 || goal.id == known.job) ? goal.param2 : 0,
            UPGRADE_SKILL => goal.paramList1.Zip(goal.paramList2)
                .Count(skill => player.FindSkill(skill.First)?.level >= skill.Second),
            ZODIAC_LEVEL_UP => ((IPlayerState)player).GetZodiacLevel(Zodiac.FromInteger((int)goal.id)),
            ZODIAC_TOTAL_LEVEL_UP => known.total_zodiac_level,
            PURE_HP => (long?)player.Record.stats?.pure_hp,
            PURE_MP => (long?)player.Record.stats?.pure_mp,
            _ => null,
        };

        // Expired stacks are left out, so an OWN_ITEM counter can fall just by time passing.
        IEnumerable<TItem> Owned() => player.Character.Bags.SelectMany(bag => bag.items)
            .Where(item => (goal.id < 1 || Is(item, goal.id)) && !ItemRule.IsExpired(item, player.Server.Now));

        static bool Is(TItem item, long id) => item.GetData()?.IsKindOf(id) == true;
    }
}

using static Orvane.QuestObjectiveType;

namespace Orvane.Practice;

/// <summary>
/// The items that exist for a quest alone: those that it hands out to be used, and those that it lays on the ground, at the
/// map's places DROP_id. Both are kept up while they are needed, so that no mishap leaves a quest without them.
/// </summary>
static class QuestItems
{
    /// <summary>Whether a running quest still has that item to be picked up.</summary>
    public static bool IsSought(Player player, long itemID) => LackOf(player, itemID) > 0;

    /// <summary>Fills the bag up to what the quest has still to be used. A full bag is tried again.</summary>
    public static void HandOut(Player player, TQuest held, ResourceQuest quest)
    {
        foreach (var goal in QuestRule.ObjectivesOf(quest).Where(goal => goal.type == QUESTOBJECT_AREA_USE_ITEM))
        {
            if (IsForQuestsAlone(goal.id) && Remaining(held, goal) - player.CountOf(goal.id) is > 0 and var missing)
                new Exchange(player).Give(goal.id, missing).Commit();
        }
    }

    /// <summary>Fills the bag up to what the quest's script adds, once: what is used of it does not come back.</summary>
    public static void Equip(Player player, ResourceQuest quest)
    {
        foreach (var step in quest.acceptPattern?.Get()?.Where(step => step.type == QuestPatternType.ADD_ITEM) ?? [])
        {
            if (step.level - player.CountOf(step.id) is > 0 and var missing)
                new Exchange(player).MailOverflow().Give(step.id, missing).Commit();
        }
    }

    /// <summary>When the quest ends, one way or the other.</summary>
    public static void TakeBack(Player player, ResourceQuest quest)
    {
        foreach (var goal in QuestRule.ObjectivesOf(quest))
        {
            if (goal.type is QUESTOBJECT_AREA_USE_ITEM or GET_FIELD_DROP_ITEM && IsForQuestsAlone(goal.id)
                && player.CountOf(goal.id) is > 0 and var count)
                new Exchange(player).Pay(goal.id, count).Commit();
        }
    }

    [Every(1)]
    static void KeepUp(Player player)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state == QuestState.DOING))
        {
            if (!QuestTasks.IsAboutToMark(player))
                HandOut(player, held, quest);
            foreach (var goal in QuestRule.ObjectivesOf(quest).Where(goal => goal.type == GET_FIELD_DROP_ITEM))
                Scatter(player.Field, goal.id, Remaining(held, goal));
        }
    }

    [Every(5)]
    static void Tidy(Player player)
    {
        var field = player.Field;
        var unsought = Lying(field).Where(drop => !field.Players.Any(other => IsSought(other, drop.item!.data_id)));
        foreach (var drop in unsought.ToList())
            field.Drops.Remove(drop.id);
    }

    /// <summary>What was picked up comes back only when too few are left for somebody.</summary>
    static void Scatter(Field field, long itemID, long wanted)
    {
        List<Vector2> taken =
            [.. Lying(field).Where(drop => drop.item!.data_id == itemID).Select(drop => new Vector2(drop.pos_x, drop.pos_y))];
        if (taken.Count >= wanted)
            return;
        foreach (var spot in field.Land.SpotsAt($"DROP_{itemID}").Except(taken))
            field.Drops.Add(ItemMaker.Make(field.Server, itemID, 1), spot, type: DropType.FIELD_ITEM);
    }

    static IEnumerable<TDropItem> Lying(Field field) => field.Drops.All.Where(drop => drop.type == DropType.FIELD_ITEM);

    static long LackOf(Player player, long itemID) => player.QuestsWhere(held => held.state == QuestState.DOING).Sum(running =>
        QuestRule.ObjectivesOf(running.Data).Where(goal => goal.type == GET_FIELD_DROP_ITEM && goal.id == itemID)
            .Sum(goal => Remaining(running.Held, goal)));

    static long Remaining(TQuest held, QuestObjective goal) => goal.param2 - QuestRule.GetParam(held, goal.index);

    static bool IsForQuestsAlone(long itemID) => ResourceItem.Get(itemID)?.ContainsTag(ResourceTag.QUEST_ITEM_ETC) == true;
}

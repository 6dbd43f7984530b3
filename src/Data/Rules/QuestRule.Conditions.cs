using static Orvane.QuestConditionType;

namespace Orvane;

/// <summary>What start conditions ask about beyond the character's record.</summary>
/// <param name="IsDead">Null while the character has no unit; then no condition on the unit holds.</param>
/// <param name="Judge">Decides the kinds that only one side knows, such as an open screen.</param>
public readonly record struct QuestCircumstances(
    ResourceMap? Map, bool? IsDead, bool IsInClan, bool HasParty, Func<QuestSubCondition, bool> Judge);

// Who may start a quest. Its conditions are alternatives; all parts of one must hold.
public static partial class QuestRule
{
    /// <summary>Whether the quest is still to be had. One of a group has to be dealt to the player first.</summary>
    public static bool IsOnOffer(TQuest? held, ResourceQuest quest) =>
        held == null ? quest.acceptGroupID <= 0 : held.state == QuestState.NOT_STARTED;

    /// <returns>The first that holds, an empty one for a quest without any, or null.</returns>
    public static QuestCondition? FindMetCondition(IPlayerState player, ResourceQuest quest, QuestCircumstances now) =>
        ConditionsOf(quest) is { Count: > 0 } conditions
            ? conditions.Find(group => group.subconditionList.TrueForAll(part => Holds(player, part, now)))
            : new();

    /// <summary>Whether a person who appears only for certain quests does so for this player.</summary>
    public static bool IsPersonShown(IPlayerState player, long unitDataID, Func<ResourceQuest, bool> canStart) =>
        ResourceManager.Get().showQuestNpcs.GetValueOrDefault(unitDataID)?.Exists(quest =>
            player.GetTQuestByDataID(quest.id) is { } held
                ? held.state >= quest.showQuestNPCStart && held.state <= QuestState.COMPLETED
                : quest.showQuestNPCStart == QuestState.NOT_STARTED && canStart(quest)) == true;

    /// <summary>Whether job, sign and nation fit the quest, whatever else is still lacking.</summary>
    public static bool FitsCharacter(IPlayerState player, ResourceQuest? quest)
    {
        var conditions = ConditionsOf(quest);
        return conditions.Count == 0 || conditions.Exists(group => group.subconditionList.TrueForAll(part =>
            part.type is not (JOB or ZODIAC or NATION) || Holds(player, part, default)));
    }

    static List<QuestCondition> ConditionsOf(ResourceQuest? quest) => quest?.conditionList.Get() ?? [];

    static bool Holds(IPlayerState player, QuestSubCondition part, QuestCircumstances now)
    {
        var known = player.Record.@public ?? new();
        return part.type switch
        {
            PROCEDING_QUEST_ID => StateOfOther() > QuestState.COMPLETED,
            EXCLUDE_QUEST_ID => StateOfOther() < QuestState.DOING,
            DOING_QUEST_ID => StateOfOther() == QuestState.DOING,
            LEVEL => IsWithinBound(known.level),
            JOB_LEVEL => IsWithinBound(known.jobLevel),
            JOB => IsInMask(Job.ToMask(known.job)),
            ZODIAC => IsInMask(Zodiac.ToMask(player.Sign)),
            NATION => IsInMask(Constants.Nation.ToMask(known.hometownID)),
            ATTACK => Math.Sign(known.totalAttackPower - part.param2) == Math.Sign(part.param1),
            OWN_ITEM or NOT_OWN_ITEM => CheckOwnership(player, part),
            ZODIAC_LEVEL => player.GetZodiacLevel(Zodiac.FromInteger((int)part.param1)) >= part.param2,
            ZODIAC_TOTAL_LEVEL => known.total_zodiac_level >= part.param2,
            PURE_HP => (player.Record.stats?.pure_hp ?? 0) >= part.param1,
            PURE_MP => (player.Record.stats?.pure_mp ?? 0) >= part.param1,
            EMPTY_CELL_COUNT =>
                (player.Record.gameBag?.capacity ?? 0) - player.GetBagItems(ItemIDs.GAME_BAG).Count >= part.param1,
            DEAD => now.IsDead == true,
            JOIN_CLAN => now.IsDead != null && now.IsInClan == (part.param1 == 0),
            HAS_PARTY => now.HasParty == (part.param1 == 0),
            ON_MAP => now.Map is { } map
                && (part.tags.Count == 0 ? map.id == part.param1 : part.tags.Any(tag => map.ContainsTag(tag))),
            OPEN_POPUP or ACTIVE_PANEL or DISPATCH_EVENT or USE_ITEM => now.Judge(part),
            _ => true,
        };

        int StateOfOther() => player.GetTQuestByDataID(part.param1)?.state ?? QuestState.NOT_STARTED;
        bool IsWithinBound(int level) => part.param1 < 0 ? level <= part.param2 : level >= part.param2;
        bool IsInMask(long bit) => (bit & ~part.param1) == 0;
    }

    /// <summary>The second number is a count for what goes into a bag, and a level for what the cabinet holds.</summary>
    static bool CheckOwnership(IPlayerState player, QuestSubCondition part)
    {
        if (ResourceManager.Get().GetItemByID(part.param1) is not { } item)
            return true;
        bool mustOwn = part.type == OWN_ITEM, isCounted = item.ContainsTag(ResourceTag.BAG_ITEM);
        var held = player.GetBagItems(isCounted ? ItemRule.GetBagID(item) : ItemIDs.CABINET_BAG)
            .Where(stack => stack.GetData()?.IsKindOf(item.id) == true);
        if (isCounted)
        {
            long count = held.Where(stack => !ItemRule.IsExpired(stack, player.Now)).Sum(static stack => (long)stack.count);
            return count >= Math.Max(part.param2, 1) == mustOwn;
        }

        long cap = Math.Max(0, Math.Min(item.oldUpgrade?.maxLevel ?? long.MaxValue, part.param2));
        var first = held.FirstOrDefault();
        return mustOwn ? first?.level == cap : first == null || first.level < cap;
    }
}

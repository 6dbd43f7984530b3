using static Orvane.QuestState;

namespace Orvane.Practice;

/// <summary>What time does to quests: limits run out, survival is counted down, daily and weekly ones come round again.</summary>
static class QuestClock
{
    public static void Start(Player player, TQuest held, ResourceQuest quest)
    {
        if (SurvivalOf(quest) is { } survival)
            QuestRule.SetParam(held, survival.index, survival.param2);
        if (quest.time > 0)
            held.until_at = Calendar.ToMilliseconds(player.Server.Now + quest.time);
        ShowSurvival(player, held, quest);
    }

    /// <summary>Fails a running quest whose time is up. The time runs while the player is away too.</summary>
    public static bool Expire(Player player, TQuest held, ResourceQuest quest)
    {
        if (held.state != DOING || quest.time <= 0 || player.Server.NowMilliseconds < held.until_at)
            return false;
        Fail(player, held);
        return true;
    }

    // Only seconds in the world count.
    [Every(1)]
    static void Survive(Player player)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state == DOING && player.HasLoaded && !player.IsDead))
        {
            if (SurvivalOf(quest) is not { } survival || QuestRule.IsCompleted(held, survival))
                continue;
            QuestRule.SetParam(held, survival.index, QuestRule.GetParam(held, survival.index) - 1);
            QuestProgress.Publish(player, held, quest);
        }
    }

    [OnProgress]
    static void Perish(Player player, Died _)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state == DOING))
        {
            if (SurvivalOf(quest) is { } survival && !QuestRule.IsCompleted(held, survival))
                Fail(player, held);
        }
    }

    [OnLogin]
    static void Resume(Player player)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state == DOING))
            ShowSurvival(player, held, quest);
        DealGroups(player);
    }

    [OnNew(Period.Day)]
    static void RenewDailies(Player player) => Renew(player, ResourceTag.DAILY);

    [OnNew(Period.Week)]
    static void RenewWeeklies(Player player) => Renew(player, ResourceTag.WEEKLY);

    /// <summary>What is under way, or waits for its reward, is kept.</summary>
    static void Renew(Player player, ResourceTag period)
    {
        foreach (var (held, quest) in player.QuestsWhere(held => held.state is not (DOING or COMPLETED)))
        {
            if (quest.ContainsTag(period))
                player.ForgetQuest(held);
        }
        DealGroups(player);
    }

    /// <summary>Of each group the player has one quest at a time, drawn by lot.</summary>
    static void DealGroups(Player player)
    {
        var groups = ResourceManager.Get().allQuests.Where(quest => quest.acceptGroupID > 0)
            .GroupBy(quest => quest.acceptGroupID);
        foreach (var group in groups.Where(group => group.All(quest => player.QuestOf(quest.id) == null)))
        {
            if (Boxes.Draw([.. group], _ => 1, player.Server.Luck) is { } drawn)
                player.SendAfterReply(new QuestUpdated { quest = player.ReplaceQuest(drawn, NOT_STARTED) });
        }
    }

    /// <summary>Without a time limit, the client's countdown shows how long there is still to survive.</summary>
    static void ShowSurvival(Player player, TQuest held, ResourceQuest quest)
    {
        if (quest.time <= 0 && SurvivalOf(quest) is { } survival)
            held.until_at = Calendar.ToMilliseconds(player.Server.Now + QuestRule.GetParam(held, survival.index));
    }

    static void Fail(Player player, TQuest held)
    {
        held.state = FAILED;
        held.until_at = 0;
        player.SendQuest(held);
    }

    static QuestObjective? SurvivalOf(ResourceQuest quest) =>
        QuestRule.ObjectivesOf(quest).Find(goal => goal.type == QuestObjectiveType.ALIVE_TIME);
}

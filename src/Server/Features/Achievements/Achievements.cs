using static Orvane.AchievementState;

namespace Orvane.Practice;

/// <summary>How far a character is with each achievement. One that it has not touched needs no record.</summary>
sealed class AchievementProgress() : CharacterState("achievements")
{
    public List<TAchievement> Records { get; } = [];

    public TAchievement? Find(long id) => Records.Find(record => record.id == id);

    public TAchievement FindOrAdd(int id)
    {
        if (Find(id) is { } held)
            return held;
        Records.Add(new() { id = id });
        return Records[^1];
    }
}

/// <summary>Its reward can be claimed now.</summary>
sealed record AchievementCompleted(ResourceAchievement Achievement) : ProgressEvent;

/// <summary>The rewards that one claim has given. What a listener pushes comes before the claim's reply.</summary>
sealed record AchievementsClaimed(IReadOnlyList<ResourceAchievement> Achievements) : ProgressEvent;

/// <summary>What features do with a player's achievements. Each operation tells the client.</summary>
static class Achievements
{
    public static ResourceAchievement? Get(long id) => ResourceManager.Get().GetAchievementByID(id);

    public static int AchievementStateOf(this Player player, long id) =>
        player.State<AchievementProgress>().Find(id)?.state ?? DOING;

    /// <summary>Sets the counters of achievements under way, and completes those that reach their target.</summary>
    public static void AdvanceAchievements(this Player player, IEnumerable<(ResourceAchievement Data, long Count)> counters)
    {
        List<TAchievement> changed = [];
        List<ResourceAchievement> completed = [];
        foreach (var (data, count) in counters.Where(counter => counter.Count > 0))
        {
            var record = player.State<AchievementProgress>().FindOrAdd(data.id);
            if (record.state != DOING || count <= record.param1)
                continue;
            record.param1 = Math.Min(count, data.completeParam1);
            record.updated_at = (long)player.Server.Now;
            if (count >= data.completeParam1)
            {
                record.state = COMPLETED;
                completed.Add(data);
            }
            // The client counts the seconds itself.
            if (record.state == COMPLETED || !data.ContainsTag(ResourceTag.CONNECTING_TIME))
                changed.Add(record);
        }
        player.SendAchievements(changed);
        if (completed.FindLast(ProfileRule.IsTitle) is { } title)
            Announce(player, title);
        completed.ForEach(data => player.Report(new AchievementCompleted(data)));
    }

    /// <summary>For what no counter can tell, such as a season's title. One that is complete stays as it is.</summary>
    public static void CompleteAchievements(this Player player, params IEnumerable<long> ids) =>
        player.AdvanceAchievements(ids.Select(Get).OfType<ResourceAchievement>().Select(data => (data, long.MaxValue)));

    /// <summary>Puts them back to their start; a reward that waited is lost.</summary>
    public static void ResetAchievements(this Player player, params IEnumerable<long> ids)
    {
        var touched = ids.Select(player.State<AchievementProgress>().Find).OfType<TAchievement>()
            .Where(record => record.state != DOING || record.param1 > 0).ToList();
        foreach (var record in touched)
        {
            record.state = DOING;
            record.param1 = 0;
            record.updated_at = (long)player.Server.Now;
        }
        player.SendAchievements(touched);
    }

    /// <summary>Gives the rewards of those that are complete, without asking whether their event runs.</summary>
    /// <returns>A refusal only if there was none to give.</returns>
    public static int ClaimAchievements(this Player player, params IEnumerable<long> ids)
    {
        var named = ids.Distinct().Select(Get).OfType<ResourceAchievement>().ToList();
        var due = named.FindAll(data => player.AchievementStateOf(data.id) == COMPLETED);
        if (due.Count == 0)
        {
            return named.Count > 0 && named.TrueForAll(data => player.AchievementStateOf(data.id) > COMPLETED)
                ? StatusCode.ALREADY_GOT_REWARD
                : StatusCode.NOT_ENOUGH_REWARD_CONDITION;
        }

        var exchange = new Exchange(player).For(PointCause.Of(due[0])).MailOverflow(MailType.ACHIEVEMENT)
            .Give(due.SelectMany(data => AchievementRule.GetRewards(player, data)));
        if (exchange.Check() is var status and not StatusCode.SUCCESS)
            return status;

        var records = due.ConvertAll(data => player.State<AchievementProgress>().FindOrAdd(data.id));
        records.ForEach(record => record.state = GOT_REWARD);
        player.SendAchievements(records);
        exchange.Commit();
        if (due.Find(data => data.type == AchievementType.TITLE) is { } title)
            player.RefreshStats(title.options.Get()?.FirstOrDefault()?.statType ?? Stat.UNKNOWN);
        player.Report(new AchievementsClaimed(due));
        return StatusCode.SUCCESS;
    }

    public static void SendAchievements(this Player player, IReadOnlyCollection<TAchievement> records)
    {
        if (records.Count == 0)
            return;
        var update = new AchievementUpdated();
        update.achievements.AddRange(records);
        player.Send(update);
    }

    static void Announce(Player player, ResourceAchievement data) => player.Send(new Toast
    {
        type = Constants.ToastType.ACHIEVEMENT,
        title = data.NameIn(player.Language),
        text = player.Translate("Achievement_TitleEarned"),
    });
}

using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>
/// Levels with a reward each, which the missions of each level raise. The counters are the experience within the level, and the
/// level. Experience and the ticket are gained like items.
/// </summary>
[RunsEvents(PlayEventType.SEASONPASS_EVENT_0)]
sealed class SeasonPassEvent : LiveEvent<ResourceEventSeasonPass>
{
    int Level => Standing.DayCounter;

    bool HasTicket => Standing.Items.ContainsKey(Data.seasonPassTicket);

    /// <summary>At the top there is none.</summary>
    int? Need => Data.seasonPassNeedExp.TryGetValue(Level, out int need) && need > 0 ? need : null;

    long[] CurrentMissions => Data.seasonPassAchievementIdsByLevel.GetValueOrDefault(Level, []);

    public override void AddMissions(Missions missions) => missions.Add(CurrentMissions);

    public override int Claim(IReadOnlyList<int> keys)
    {
        if (!keys.All(Data.seasonPassRewards.ContainsKey))
            return StatusCode.BAD_REQUEST;
        if (keys.Any(Standing.Claimed.Contains))
            return StatusCode.ALREADY_GOT_EVENT_REWARD;
        if (keys.Except(EventRule.GetDueSeasonPassLevels(ToRecord())).Any())
            return StatusCode.NOT_ENOUGH_REWARD_CONDITION;
        MailLevels(keys);
        return StatusCode.SUCCESS_SEND_EVENT_REWARD_IN_MAIL;
    }

    public override void Hear(ProgressEvent progress)
    {
        if (progress is AchievementCompleted completed && CurrentMissions.Contains(completed.Achievement.id))
            Publish();
    }

    /// <summary>What was reached is not lost, nor are the stars of missions that were done.</summary>
    protected override void OnTermOver()
    {
        Player.ClaimAchievements(CurrentMissions);
        MailLevels([.. EventRule.GetDueSeasonPassLevels(ToRecord())]);
    }

    protected override void OnTermBegun()
    {
        Standing.DayCounter = 1;
        Player.ResetAchievements(Data.seasonPassAchievementIdsByLevel.Values.SelectMany(ids => ids));
    }

    protected override void Describe(TEvent record)
    {
        record.data = EventRule.WriteSeasonPassTicket(HasTicket);
        record.badge_key = EventRule.GetDueSeasonPassLevels(record).FirstOrDefault(NoKey);
    }

    [Grants(SEASON_PASS)]
    static void Grant(Player player, TItem item)
    {
        bool isExperience = ResourceItem.Get(item.data_id)?.sub == ItemCategory.Sub.SEASON_PASS_EXP;
        foreach (var pass in player.Events().OfType<SeasonPassEvent>())
        {
            if (isExperience)
                pass.Gain(item.count);
            else if (item.data_id == pass.Data.seasonPassTicket)
                pass.Standing.Items[item.data_id] = 1;
            pass.Publish();
        }
    }

    /// <summary>A ticket is for one term, and only the first one does anything.</summary>
    [OnPurchase]
    static void RefuseUselessTicket(Purchase purchase)
    {
        var ticket = purchase.Product.addItems.FirstOrDefault(item => item.Data is { type: SEASON_PASS });
        if (ticket == null)
            return;
        var pass = purchase.Player.Events().OfType<SeasonPassEvent>().FirstOrDefault(pass => pass.Data.seasonPassTicket == ticket.id);
        if (pass == null)
            purchase.Refuse(StatusCode.INVALID_BUY_TERM);
        else if (pass.HasTicket)
            purchase.Refuse(StatusCode.ALREADY_HAVING_ITEM);
    }

    void MailLevels(IReadOnlyList<int> levels) => Mail(levels.SelectMany(level => Data.seasonPassRewards[level]), levels);

    void Gain(int experience)
    {
        double ratio = HasTicket ? 1 + Data.seasonPassRatio : 1;
        Standing.Counter = int.CreateSaturating(Standing.Counter + Math.Round(experience * ratio));
        while (Need is { } need && Standing.Counter >= need)
        {
            long[] finished = CurrentMissions;
            Standing.Counter -= need;
            Standing.DayCounter++;
            // No screen lists them any more. What they give may raise the next level too.
            Player.ClaimAchievements(finished);
        }
        if (Need == null)
            Standing.Counter = 0;
    }
}

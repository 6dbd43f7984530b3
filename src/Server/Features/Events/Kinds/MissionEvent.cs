using static Orvane.AchievementState;

namespace Orvane.Practice;

/// <summary>
/// Missions with a reward each. What so many of them earn comes by mail, and what all of them earn is claimed under the key -1.
/// The counters are the first mission whose reward is not taken, and how many were done.
/// </summary>
[RunsEvents(PlayEventType.EVENT_ACHIEVEMENT)]
sealed class MissionEvent : LiveEvent<ResourceEventAchievement>
{
    const int Bonus = -1;

    public override void AddMissions(Missions missions) => missions.Add(Data.achievementIDs);

    public override int Claim(IReadOnlyList<int> keys)
    {
        if (keys is not [Bonus] || Data.bonusReward.Count == 0)
            return StatusCode.BAD_REQUEST;
        if (Standing.State == ResourceEvent.State.GOT_REWARD)
            return StatusCode.ALREADY_GOT_EVENT_REWARD;
        if (StateOfBonus() != ResourceEvent.State.COMPLETED)
            return StatusCode.NOT_ENOUGH_REWARD_CONDITION;
        int status = Grant(Data.bonusReward);
        if (StatusCode.IsSuccess(status))
            Standing.State = ResourceEvent.State.GOT_REWARD;
        return status;
    }

    public override void Hear(ProgressEvent progress)
    {
        if (progress is AchievementsClaimed claimed && claimed.Achievements.Any(IsOurs))
        {
            Publish();
        }
        else if (progress is AchievementCompleted { Achievement: var done } && IsOurs(done))
        {
            MailFor(++Standing.DayCounter, Data.achievementRewards);
            // A row with this tag has no button to claim with.
            if (done.ContainsTag(ResourceTag.CROSS_PROMOTION_REWARD))
                Player.ClaimAchievements(done.id);
            else
                Publish();
        }
    }

    protected override void OnTermBegun() => Player.ResetAchievements(Data.achievementIDs);

    protected override void Describe(TEvent record)
    {
        var missions = Data.achievementIDs.Select(id => (ID: (int)id, IsTaken: Player.AchievementStateOf(id) > COMPLETED)).ToList();
        record.state = StateOfBonus();
        record.rewarded_keys.AddRange(missions.Where(mission => mission.IsTaken).Select(mission => mission.ID));
        int current = missions.FindIndex(mission => !mission.IsTaken);
        record.play_counter = current >= 0 ? current : Math.Max(0, missions.Count - 1);
    }

    bool IsOurs(ResourceAchievement achievement) => Data.achievementIDs.Contains(achievement.id);

    int StateOfBonus() => Standing.State == ResourceEvent.State.GOT_REWARD ? Standing.State
        : Data.bonusReward.Count > 0 && Data.achievementIDs.All(id => Player.AchievementStateOf(id) >= COMPLETED)
            ? ResourceEvent.State.COMPLETED
            : ResourceEvent.State.DOING;
}

namespace Orvane.Practice;

/// <summary>Missions that follow one another: the next begins when the reward of the last is taken. The counter is its place.</summary>
[RunsEvents(PlayEventType.SEQUENCE_ACHIEVEMENT)]
sealed class SequenceEvent : LiveEvent<ResourceEventSequenceAchievement>
{
    long? Current => Standing.Counter < Data.achievementIDs.Count ? Data.achievementIDs[Standing.Counter] : null;

    public override void AddMissions(Missions missions)
    {
        if (Current is { } mission)
            missions.Add([mission], isClaimable: false);
    }

    /// <summary>The key is a mission's place.</summary>
    public override int Claim(IReadOnlyList<int> keys)
    {
        if (keys is not [>= 0 and var place] || place >= Data.achievementIDs.Count)
            return StatusCode.BAD_REQUEST;
        if (place < Standing.Counter)
            return StatusCode.ALREADY_GOT_EVENT_REWARD;
        if (place > Standing.Counter)
            return StatusCode.NOT_ENOUGH_REWARD_CONDITION;
        int status = Player.ClaimAchievements(Data.achievementIDs[place]);
        if (StatusCode.IsSuccess(status))
            Standing.Counter++;
        return status;
    }

    public override void Hear(ProgressEvent progress)
    {
        if (progress is AchievementCompleted completed && completed.Achievement.id == Current)
            Publish();
    }

    protected override void OnTermBegun() => Player.ResetAchievements(Data.achievementIDs);
}

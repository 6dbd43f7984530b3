/*
 * Keeps the character's achievement records by id in two dictionaries, one of them for records in
 * state COMPLETED, and the login's list beside them. Store does the writing of single records to
 * both dictionaries, so that the two agree. Records come in bulk through SetAchievements, from
 * server packets through UpdateAchievement, and from local counting through IncreaseAchievement,
 * which never sets a state itself.
 */
using static Orvane.AchievementState;
using static Orvane.GameEventType;

namespace Orvane;

// How far the character is with each achievement, titles and the missions of events included.
public sealed partial class MyPlayer
{
    readonly Dictionary<int, TAchievement> _achievementDic = [];

    /// <summary>Exactly those whose reward waits.</summary>
    readonly Dictionary<int, TAchievement> _completeAchievementDic = [];

    public IReadOnlyDictionary<int, TAchievement> Achievements => _achievementDic;

    public IReadOnlyDictionary<int, TAchievement> CompleteAchievements => _completeAchievementDic;

    public TAchievement? GetAchievement(long id) => _achievementDic.GetValueOrDefault((int)id);

    /// <summary>
    /// A waiting reward counts only if it is a daily one or its achievement is listed, so this can
    /// be false while CompleteAchievements has entries.
    /// </summary>
    public bool HasNewAchievement() => _completeAchievementDic.Values.Any(static record =>
        AchievementRule.IsDailyReward(record.id) || AchievementRule.IsListed(record.GetData()));

    public void SetAchievements(List<TAchievement> achievements)
    {
        SetAchievementList(achievements);
        SetAchievementDic(achievements);
    }

    public void SetAchievementList(List<TAchievement> achievements) => gs_loginResult.achievements.Refill(achievements);

    /// <summary>
    /// Both are emptied first, because Store touches only the ids it is given and would leave
    /// earlier records behind. Of two records with one id, the later wins in both.
    /// </summary>
    public void SetAchievementDic(List<TAchievement> achievements)
    {
        _achievementDic.Clear();
        _completeAchievementDic.Clear();
        achievements.ForEach(Store);
    }

    public void ClearAchievements() => SetAchievements([]);

    public void AddAchievement(TAchievement achievement)
    {
        gs_loginResult.achievements.Add(achievement);
        Store(achievement);
    }

    /// <summary>
    /// Replaces the record in the dictionaries; the login's list is not touched.
    /// </summary>
    public void UpdateAchievement(TAchievement achievement)
    {
        Store(achievement);
        if (achievement.state == COMPLETED)
            Publish(MY_ACHIEVEMENT_COMPLETED, achievement);
    }

    /// <summary>Counts ahead of the server, which alone completes an achievement.</summary>
    public void IncreaseAchievement(int dataID, long param1, long param2, long param3, long param4)
    {
        if (ResourceManager.Get().GetAchievementByID(dataID) is not { } data)
            return;
        if (GetAchievement(dataID) is { } held)
        {
            // Each count stops at its target: 8 held and 5 more against a target of 10 give 10,
            // not 13. The record is changed in place, and no event is published.
            held.param1 = Math.Min(held.param1 + param1, data.completeParam1);
            held.param2 = Math.Min(held.param2 + param2, data.completeParam2);
            held.param3 = Math.Min(held.param3 + param3, data.completeParam3);
            held.param4 = Math.Min(held.param4 + param4, data.completeParam4);
        }
        else if (data.type != AchievementType.EVENT)
        {
            // An EVENT achievement without a record is not counted; other types get their record
            // with the first count.
            AddAchievement(new() { id = dataID, param1 = param1, param2 = param2, param3 = param3, param4 = param4 });
        }
    }

    void Store(TAchievement achievement)
    {
        _achievementDic[achievement.id] = achievement;
        if (achievement.state == COMPLETED)
            _completeAchievementDic[achievement.id] = achievement;
        else
            _completeAchievementDic.Remove(achievement.id);
    }

    [OnPacket]
    void HandlePacket_AchievementUpdated(AchievementUpdated update)
    {
        var records = update.achievements;
        records.ForEach(UpdateAchievement);
        // Sent once for the whole packet, after the loop has stored each record, so that a
        // listener can look up all the ids.
        Publish(MY_ACHIEVEMENT_UPDATED, records.Select(static record => record.id).ToArray());
        if (records.Exists(static record => record.GetData()?.type == AchievementType.EVENT))
            Publish(MY_EVENT_ACHIEVEMENT_UPDATED);
        if (records.Exists(static record => record.GetData()?.type == AchievementType.TITLE))
            Publish(MY_TITLE_UPDATED);
    }
}

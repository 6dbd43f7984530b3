namespace Orvane;

// Zodiac signs, achievements and collections, as the login brought them.
public sealed partial class MyPlayer
{
    readonly Dictionary<Zodiac.Type, TZodiac> _zodiacs = [];
    readonly Dictionary<int, TAchievement> _achievementDic = [];
    readonly Dictionary<int, TAchievement> _completeAchievementDic = [];
    readonly Dictionary<int, TCollection> _collectionDic = [];

    public List<TZodiac> gs_zodiacs => [.. _zodiacs.Values];

    public IReadOnlyDictionary<int, TAchievement> CompleteAchievements => _completeAchievementDic;

    public IReadOnlyDictionary<int, TAchievement> Achievements => _achievementDic;

    public TAchievement? GetAchievement(long id) => _achievementDic.GetValueOrDefault((int)id);

    public int GetZodiacLevel(Zodiac.Type zodiacType) => _zodiacs.GetValueOrDefault(zodiacType)?.level ?? 0;

    public void SetZodiacDic(List<TZodiac> zodiacs) =>
        _zodiacs.Refill(zodiacs, static sign => Zodiac.FromInteger(sign.zodiac_id));

    public void SetAchievementDic(List<TAchievement> achievements)
    {
        _achievementDic.Refill(achievements, static goal => goal.id);
        _completeAchievementDic.Refill(
            achievements.Where(goal => goal.state == AchievementState.COMPLETED), static goal => goal.id);
    }

    public void SetCollectionDic(List<TCollection> collections) => _collectionDic.Refill(collections, static page => page.id);

    // Not built yet: the updates of all three, and the badges for their rewards.
    public void IncreaseAchievement(long id, int amount, int param1, int param2, int param3) { }

    // Not built yet: all that an update brings besides the titles.
    [OnPacket]
    void HandlePacket_AchievementUpdated(AchievementUpdated update)
    {
        update.achievements.ForEach(goal => _achievementDic[goal.id] = goal);
        SetAchievementDic([.. _achievementDic.Values]);
        Publish(GameEventType.MY_TITLE_UPDATED);
    }
}

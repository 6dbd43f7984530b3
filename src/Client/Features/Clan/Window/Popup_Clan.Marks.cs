namespace Orvane;

// The dots for open applications and for missions that wait to be claimed, which other screens show too.
public sealed partial class Popup_Clan
{
    public static bool IsNewDailyComplete => HasClaimableMission(ResourceTag.DAILY);

    public static bool IsNewWeeklyComplete => HasClaimableMission(ResourceTag.WEEKLY);

    static RequestMark Applications => Stage.Local(static () => new RequestMark());

    public static void SetJoinRequestsBadge(bool newBadge)
    {
        Applications.IsSet = newBadge;
        Shell.DispatchEvent(GameEventType.MY_CLAN_REQUEST_JOIN);
    }

    public static bool HasNewJoinRequests() => Applications.IsSet;

    /// <summary>The player's clan missions of that period, in the order of the achievements.</summary>
    public static IEnumerable<TAchievement> GetMissions(ResourceTag period) => (MyPlayer.Get()?.Achievements.Values ?? [])
        .Where(held => held.GetData() is { } data && data.ContainsTag(ResourceTag.CLAN_MISSION) && data.ContainsTag(period));

    static bool HasClaimableMission(ResourceTag period) =>
        GetMissions(period).Any(held => held.state == AchievementState.COMPLETED);

    [OnEvent(GameEventType.MY_ACHIEVEMENT_UPDATED)]
    void RefreshMissionMark() => tabManager.BadgeActive(MissionsTab, IsNewDailyComplete || IsNewWeeklyComplete);

    [OnEvent(GameEventType.MY_CLAN_REQUEST_JOIN)]
    void RefreshRequestMark() => objNewJoinRequest.SetActive(Role >= ClanRole.SUB_MASTER && HasNewJoinRequests());

    sealed class RequestMark
    {
        public bool IsSet;
    }
}

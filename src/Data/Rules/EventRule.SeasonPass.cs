using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Orvane;

// What a season pass has to give. The HUD asks about its badge all the time, so that makes no garbage.
public static partial class EventRule
{
    /// <summary>By an event's <c>data</c>, which is read once.</summary>
    static readonly ConditionalWeakTable<string, StrongBox<bool>> tickets = [];

    public static bool CheckNewSeasonPassComplete(TEvent e, Func<long, bool> isCompleted)
    {
        if (PassOf(e) is not { } pass)
            return false;
        foreach (var (key, _) in pass.seasonPassNeedExp)
        {
            if (IsDue(e, pass, key))
                return true;
        }
        return CheckNewSeasonPassMissionComplete(e, isCompleted);
    }

    public static bool CheckNewSeasonPassMissionComplete(TEvent e, Func<long, bool> isCompleted)
    {
        if (PassOf(e) is not { } pass)
            return false;
        foreach (var (level, missions) in pass.seasonPassAchievementIdsByLevel)
        {
            for (int i = 0; i < missions.Length && level <= e.day_counter; i++)
            {
                if (isCompleted(missions[i]))
                    return true;
            }
        }
        return false;
    }

    /// <summary>The keys of the pass's rewards that can be claimed now, ascending.</summary>
    public static IEnumerable<int> GetDueSeasonPassLevels(TEvent e) =>
        PassOf(e) is { } pass ? pass.seasonPassRewards.Keys.Where(key => IsDue(e, pass, key)) : [];

    public static bool HasSeasonPassTicket(TEvent e) => tickets.GetValue(
        e.data, static data => new(Member(data, "hasSeasonPassTicket").ValueKind == JsonValueKind.True)).Value;

    public static string WriteSeasonPassTicket(bool isHeld) => JsonSerializer.Serialize(new { hasSeasonPassTicket = isHeld });

    static bool IsDue(TEvent e, ResourceEventSeasonPass pass, int key) => key < e.day_counter && !e.rewarded_keys.Contains(key)
        && (!pass.seasonPassAddRewardLevels.Contains(key) || HasSeasonPassTicket(e));

    static ResourceEventSeasonPass? PassOf(TEvent e) =>
        e.type == (int)PlayEventType.SEASONPASS_EVENT_0 ? ResourceEvent.Get<ResourceEventSeasonPass>(e.param_1) : null;
}

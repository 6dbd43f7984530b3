/*
 * Decides whether an event shows its badge, and converts the item counts kept in an event's JSON
 * text. CheckShowBadgeEvent finds the achievement kinds' resource by param_1, hands the season
 * pass to CheckNewSeasonPassComplete and otherwise relies on the record's own show_badge.
 * WriteCollectedItems produces the shape that ReadCollectedItems expects. Both Member overloads
 * answer with a default element where nothing can be read, so malformed JSON does not throw.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>Tells the kinds of event apart, and whether one has something to claim.</summary>
public static partial class EventRule
{
    public static bool IsAttendanceEventType(PlayEventType type) =>
        type is PlayEventType.ATTENDANCE or PlayEventType.ATTENDANCE_WELCOME_BACK or PlayEventType.ATTENDANCE_NEW_ACCOUNT;

    public static bool IsAttendanceEventType(int type) => IsAttendanceEventType((PlayEventType)type);

    /// <param name="isCompleted">Whether the player's achievement of that id is done and not yet claimed.</param>
    public static bool CheckShowBadgeEvent(TEvent e, Func<long, bool> isCompleted) => (PlayEventType)e.type switch
    {
        PlayEventType.EVENT_ACHIEVEMENT => ResourceEvent.Get<ResourceEventAchievement>(e.param_1) is { } missions
            && ((e.state == ResourceEvent.State.COMPLETED && missions.bonusReward.Count > 0)
                || HasMissionToClaim(missions, isCompleted)),
        PlayEventType.SEQUENCE_ACHIEVEMENT => ResourceEvent.Get<ResourceEventSequenceAchievement>(e.param_1) is { } sequence
            && e.play_counter >= 0 && e.play_counter < sequence.achievementIDs.Count
            && isCompleted(sequence.achievementIDs[e.play_counter]),
        PlayEventType.SEASONPASS_EVENT_0 => CheckNewSeasonPassComplete(e, isCompleted),
        _ => e.show_badge,
    };

    /// <summary>The counts by item that an event's <c>data</c> holds; null if it holds no such list.</summary>
    public static Dictionary<long, int>? ReadCollectedItems(string data)
    {
        // Malformed JSON, a root that is no object and a missing member all arrive as an Undefined
        // element and give null, whereas an empty array gives an empty dictionary.
        if (Member(data, "collectItems") is not { ValueKind: JsonValueKind.Array } list)
            return null;
        Dictionary<long, int> counts = [];
        foreach (var entry in list.EnumerateArray())
        {
            // The kind is tested first because TryGetInt64 and TryGetInt32 throw on anything but a
            // number. An entry that does not fit, such as a count of 1.5, is skipped; of two
            // entries for one item the last wins.
            if (Member(entry, "item") is { ValueKind: JsonValueKind.Number } item && item.TryGetInt64(out long id)
                && Member(entry, "count") is { ValueKind: JsonValueKind.Number } number && number.TryGetInt32(out int count))
                counts[id] = count;
        }
        return counts;
    }

    /// <summary>
    /// Item 5 with a count of 3 becomes {"collectItems":[{"item":5,"count":3}]}.
    /// </summary>
    public static string WriteCollectedItems(IEnumerable<KeyValuePair<long, int>> counts) => new JsonObject
    {
        ["collectItems"] = new JsonArray(
            [.. counts.Select(static entry => new JsonObject { ["item"] = entry.Key, ["count"] = entry.Value })]),
    }.ToJsonString();

    static bool HasMissionToClaim(ResourceEventAchievement missions, Func<long, bool> isCompleted)
    {
        for (int i = 0; i < missions.achievementIDs.Count; i++)
        {
            // The comparison with false also rules out an achievement that the resource manager
            // does not know, since null is not false.
            if (isCompleted(missions.achievementIDs[i]) && ResourceManager.Get().GetAchievementByID(missions.achievementIDs[i])
                ?.ContainsTag(ResourceTag.CROSS_PROMOTION_REWARD) == false)
                return true;
        }
        return false;
    }

    static JsonElement Member(string json, string name)
    {
        try
        {
            return json == "" ? default : Member(JsonElement.Parse(json), name);
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>
    /// TryGetProperty throws on an element that is no object, so a bare number in the list would
    /// otherwise break the whole read.
    /// </summary>
    static JsonElement Member(JsonElement owner, string name) =>
        owner.ValueKind == JsonValueKind.Object && owner.TryGetProperty(name, out var member) ? member : default;
}

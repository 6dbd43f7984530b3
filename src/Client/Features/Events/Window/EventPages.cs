/*
 * Decides which kind of page an event needs and finds that page's template. KindOf goes by the
 * event's type and, for ladders and missions, by the tags and rewards in its resource data.
 * TemplateOf looks the kind up in Classes, which the static constructor fills from the EventPage
 * attributes in this assembly. A new kind of page therefore needs both the attribute on its class
 * and a case in KindOf.
 */
using System.Reflection;
using static Orvane.Popup_Events;

namespace Orvane;

/// <summary>Which page shows which event.</summary>
static class EventPages
{
    static readonly Dictionary<EventType, Type> Classes = [];

    // Loops, since a query over these types would be compiled while the window opens.
    static EventPages()
    {
        foreach (var page in typeof(EventPages).Assembly.GetTypes())
        {
            // IsSubclassOf is false for the base class itself, so only derived pages that carry
            // the attribute are taken.
            if (!page.IsSubclassOf(typeof(Popup_Events_Page)) || page.GetCustomAttribute<EventPageAttribute>() is not { } mark)
                continue;
            // One page may serve several kinds, but a kind may have only one page: Add throws on a
            // duplicate, and from a static constructor that makes the first use of this class
            // fail.
            foreach (var kind in mark.Kinds)
                Classes.Add(kind, page);
        }
    }

    /// <summary>
    /// The template is looked up by the class's name, so the two must be renamed together. A kind
    /// that no page is marked for gives null.
    /// </summary>
    public static Template? TemplateOf(EventType kind) =>
        Classes.TryGetValue(kind, out var page) ? Template.Named(page.Name) : null;

    public static EventType KindOf(TEvent e) => (PlayEventType)e.type switch
    {
        PlayEventType.ATTENDANCE or PlayEventType.CONNECTING_TIME or PlayEventType.ATTENDANCE_WELCOME_BACK
            or PlayEventType.ATTENDANCE_NEW_ACCOUNT or PlayEventType.WORLD_USE_RUBY
            or PlayEventType.WORLD_ACCUMULATED_PAYMENT => KindOfLadder(ResourceEvent.Get(e.param_1)),
        PlayEventType.EVENT_ACHIEVEMENT => KindOfMissions(ResourceEvent.Get<ResourceEventAchievement>(e.param_1)),
        PlayEventType.EVENT_WELCOME_BACK or PlayEventType.WORLD_PURCHASE_COUNT
            or PlayEventType.WORLD_USE_RUBY_COUNT => EventType.FIXED_TABLE_COLOR,
        PlayEventType.EVENT_SPAWN_PET_MILEAGE => EventType.SPAWN_PET_MILEAGE,
        PlayEventType.ADVERTISE_ITEM => EventType.ADVERTISE,
        PlayEventType.POINT_SHOP => EventType.POINT_SHOP,
        PlayEventType.TICKET_GACHA => EventType.TICKET_GACHA,
        PlayEventType.SEQUENCE_ACHIEVEMENT => EventType.SEQUENCE_ACHIEVEMENT,
        PlayEventType.SEASONPASS_EVENT_0 => EventType.SEASONPASS_0,
        _ => EventType.UNKNOWN,
    };

    /// <summary>
    /// The first matching tag wins: data tagged both AUTO_ATTENDANCE and SHOW_GRID_UI gets the
    /// monthly page. Missing data or none of the three tags gives UNKNOWN.
    /// </summary>
    static EventType KindOfLadder(ResourceEvent? data) =>
        data == null ? EventType.UNKNOWN
        : data.ContainsTag(ResourceTag.AUTO_ATTENDANCE) ? EventType.MONTHLY_ATTENDANCE
        : data.ContainsTag(ResourceTag.SHOW_GRID_UI) ? EventType.GRID
        : data.ContainsTag(ResourceTag.SHOW_LINEAR_DYNAMIC) ? EventType.LINEAR_DYNAMIC
        : EventType.UNKNOWN;

    /// <summary>
    /// Tested from the most specific down: bonus rewards decide for ACHIEVEMENTS even if there are
    /// achievementRewards too. A repeat interval of 0 does not count as a repeat reward, so with
    /// nothing else the page is the simple one.
    /// </summary>
    static EventType KindOfMissions(ResourceEventAchievement? data) =>
        data == null ? EventType.UNKNOWN
        : data.ContainsTag(ResourceTag.CROSS_PROMOTION) ? EventType.CROSS_PROMOTION
        : data.bonusReward.Count > 0 ? EventType.ACHIEVEMENTS
        : data.achievementRewards.Count > 0 || data.repeatReward.Interval >= 1 ? EventType.ACHIEVEMENTS_LINEAR
        : EventType.ACHIEVEMENTS_SIMPLE;
}

namespace Orvane;

/// <summary>The events that are running.</summary>
public sealed partial class Popup_Events : UIPopup
{
    /// <summary>The kinds of page.</summary>
    public enum EventType
    {
        UNKNOWN, ACHIEVEMENTS, PACKAGE, ADVERTISE, POINT_SHOP, SPAWN_PET_MILEAGE, ACHIEVEMENTS_SIMPLE, TICKET_GACHA,
        ACHIEVEMENTS_LINEAR, SEASONPASS_0, FIXED_TABLE_COLOR, LINEAR_DYNAMIC, GRID, SEQUENCE_ACHIEVEMENT, MONTHLY_ATTENDANCE,
        CROSS_PROMOTION,
    }

    // Not built yet: the screen.
    public static void Show(ORDER order, long? eventID = null) { }
}

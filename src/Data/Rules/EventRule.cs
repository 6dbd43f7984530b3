namespace Orvane;

/// <summary>Tells the kinds of event apart.</summary>
public static partial class EventRule
{
    public static bool IsAttendanceEventType(PlayEventType type) =>
        type is PlayEventType.ATTENDANCE or PlayEventType.ATTENDANCE_WELCOME_BACK or PlayEventType.ATTENDANCE_NEW_ACCOUNT;
}

/*
 * Numbers the attendance rewards, cuts them into weeks of seven and fills nested pools, one of
 * weeks and one of cells within each. Turning the screen repeats this, because captions depend on
 * orientation.
 */
namespace Orvane;

/// <summary>An attendance sheet as a calendar of weeks. The server mails each day's reward; nothing is claimed here.</summary>
[EventPage(Popup_Events.EventType.MONTHLY_ATTENDANCE)]
public sealed class Popup_Events_Page_Attendance_Monthly : Popup_Events_Page
{
    const int DaysInWeek = 7;

    readonly ObjectPoolManager weeks = null!;

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || !EventRule.IsAttendanceEventType(e.type) || DataAs<ResourceEventAttendance>() is not { } data)
            return false;
        var days = data.attendanceRewards.WithRewards().Select(static (day, index) => new Day(index + 1, day.Key, day.Reward));
        weeks.Show(days.Chunk(DaysInWeek), (Day[] week, ObjectPoolManager cells) => cells.Show<Day, EventRewardCell>(week, Fill));
        return true;

        // Taken days are matched by reward key, the current day by one-based position; positions
        // 7, 14 and so on end a row.
        void Fill(Day day, EventRewardCell cell) => cell
            .Show(EventTexts.DayInGrid(day.Key), day.Reward, e.rewarded_keys.Contains(day.Key))
            .Mark(day.Position == e.play_counter, day.Position % DaysInWeek == 0);
    }

    public override void RefreshOrientation() => RefreshPage();

    sealed record Day(int Position, int Key, PackItem? Reward);
}

/*
 * Draws an attendance event's days from its rewarded_keys and play_counter, and refuses events of
 * other types by returning false. Turning the screen runs the same refresh again.
 */
namespace Orvane;

/// <summary>An attendance sheet as a grid of days. The server mails each day's reward; nothing is claimed here.</summary>
[EventPage(Popup_Events.EventType.GRID)]
public sealed class Popup_Events_Page_Grid : Popup_Events_Page
{
    const int DaysOfWeek = 7;

    readonly ObjectPoolManager gridPool = null!;

    public override bool ShowsPeriod => false;

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || !EventRule.IsAttendanceEventType(e.type) || DataAs<ResourceEventAttendance>() is not { } data)
            return false;
        gridPool.Show(data.attendanceRewards.WithRewards(), ((int Key, PackItem? Reward) day, EventRewardCell cell) =>
        {
            bool isTaken = e.rewarded_keys.Contains(day.Key);
            // The day after those counted is the current one: a play_counter of 6 marks day 7,
            // which also ends its row as a multiple of seven.
            cell.Show(EventTexts.DayInGrid(day.Key), day.Reward, isTaken)
                .Mark(day.Key == e.play_counter + 1, day.Key % DaysOfWeek == 0);
            if (isTaken)
                cell.SetOnClick(static () => Shell.HandleCommonStatus(StatusCode.ALREADY_GOT_EVENT_REWARD));
        });
        return true;
    }

    public override void RefreshOrientation() => RefreshPage();
}

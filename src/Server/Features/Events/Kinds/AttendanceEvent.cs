namespace Orvane.Practice;

/// <summary>A reward for each day that the player comes. A ladder's are claimed; a calendar's come by mail.</summary>
[RunsEvents(PlayEventType.ATTENDANCE, PlayEventType.ATTENDANCE_WELCOME_BACK, PlayEventType.ATTENDANCE_NEW_ACCOUNT)]
sealed class AttendanceEvent : LadderEvent<ResourceEventAttendance>
{
    public override EventTerm Term => Data.type switch
    {
        PlayEventType.ATTENDANCE_WELCOME_BACK => Presence.Of(Player).Comeback,
        PlayEventType.ATTENDANCE_NEW_ACCOUNT => EventTerm.From(Presence.Of(Player).FirstDay, UsualDays),
        _ => EventTerm.Repeating(Server, RunFor(Math.Max(1, Steps.Keys.LastOrDefault()))),
    };

    protected override IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps => Data.attendanceRewards;

    /// <summary>The days need not follow each other: for every four there is one more, which can be missed.</summary>
    static int RunFor(int gifts) => gifts + (gifts + 3) / 4;

    protected override void OnDayBegun()
    {
        Standing.Counter++;
        if (Data.ContainsTag(ResourceTag.AUTO_ATTENDANCE) || Data.ContainsTag(ResourceTag.SHOW_GRID_UI))
            Due.ForEach(day => Mail(Steps[day], day));
    }
}

namespace Orvane;

/// <summary>A calendar of rewards by attendance day.</summary>
public sealed class ResourceEventAttendance(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> attendanceRewards = Ladder(e, "Attendance", "Day");
}

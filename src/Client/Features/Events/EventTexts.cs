namespace Orvane;

/// <summary>Words that several event screens share.</summary>
public static class EventTexts
{
    public static string Day(int day) => "DayContinued_Day_F".L(day.ToMoneyNum());

    /// <summary>Where seven stand side by side, portrait has room for the number alone.</summary>
    public static string DayInGrid(int day) => SuperLayoutElement.landscape ? Day(day) : day.ToMoneyNum();

    /// <summary>A step's state, as a <see cref="ClaimButton"/> takes it.</summary>
    public static int StateOf(bool isDue, bool isTaken) =>
        isTaken ? ResourceEvent.State.GOT_REWARD : isDue ? ResourceEvent.State.COMPLETED : ResourceEvent.State.DOING;

    /// <summary>A mission's name or description, and how far the player is with it.</summary>
    public static string WithProgress(string text, ResourceAchievement mission) =>
        mission.ContainsTag(ResourceTag.NOT_SHOW_PROGRESS)
            ? text
            : $"{text} ({ProgressOf(mission.id).ToMoneyNum()}/{mission.completeParam1.ToMoneyNum()})";

    public static long ProgressOf(long missionID) => MyPlayer.Get()?.GetAchievement(missionID)?.param1 ?? 0;

    public static int StateOf(long missionID) => MyPlayer.Get()?.GetAchievement(missionID)?.state ?? AchievementState.DOING;

    public static string Period(TEvent e)
    {
        var start = GameTime.FromSeconds(e.start_at);
        var end = GameTime.FromSeconds(e.until_at);
        return ResourceEvent.Get(e.param_1)?.periodString is { Length: > 0 } key
            ? key.L(start.Year, start.Month, start.Day, end.Year, end.Month, end.Day)
            : $"{NotationRule.DateTimeNotation(start)} ~ {NotationRule.DateTimeNotation(end)}";
    }
}

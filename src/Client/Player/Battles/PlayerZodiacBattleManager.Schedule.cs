namespace Orvane;

// When the battles are. Their times are those of the game's zone, wherever the player sits.
public sealed partial class PlayerZodiacBattleManager
{
    const int RoundsADay = 3;

    /// <summary>The next round of a zodiac whose battle is on that day, or the one that is under way.</summary>
    public static int GetRound(DayOfWeek day)
    {
        var now = GameTime.Get().NowGZT;
        if (now.DayOfWeek != day)
            return 1;
        int time = now.ToHms();
        return Enumerable.Range(1, RoundsADay).FirstOrDefault(round => time <= TimesOf(round).End, RoundsADay);
    }

    /// <summary>The times of the current round, as HHMMSS numbers; -1 without one.</summary>
    public static (int Start, int End) GetBattleTime() => TimesOf(zodiacBattleRound);

    /// <summary>The day and time of a zodiac's next round.</summary>
    public static string ToBattleStartTimeString(int zodiacID)
    {
        if (ResourceManager.Get().GetZodiacBattleByZodiacID(zodiacID) is not { day: var day })
            return "";
        int round = GetRound(day), start = TimesOf(round).Start;
        return start < 0 ? "" : "ZodiacBattle_StartRound_F".L(round, $"WeekDay_{(int)day + 1}".L(), $" {Clock(start)}");
    }

    /// <summary>From when to when the current round is.</summary>
    public static string ToBattleTimeString()
    {
        var (start, end) = GetBattleTime();
        return start < 0 ? "" : "Popup_ZodiacBattle_Number_F".L(zodiacBattleRound, Clock(start), $" {Clock(end)}");
    }

    static (int Start, int End) TimesOf(int round) => GameData.ZODIACBATTLE?.GetBattleTimeByRound(round - 1) ?? (-1, -1);

    static string Clock(int hms) => $"{hms / 10000:00}:{hms % 10000 / 100:00}";
}

namespace Orvane.Practice;

/// <summary>One zodiac battle of the calendar: each sign has a day of the week, and each such day the rounds of the settings.</summary>
/// <param name="Number">Of the day, from 1.</param>
/// <param name="Start">In Unix seconds, as is the end.</param>
sealed record ZodiacRound(ResourceZodiacBattle Battle, int Number, double Start, double End)
{
    const int DaysAWeek = 7;

    /// <summary>The first round that ends after that moment; null in a world without any.</summary>
    public static ZodiacRound? After(double time)
    {
        var today = GameCalendar.FromSecondsAsGZT(time).Date;
        return Enumerable.Range(0, DaysAWeek + 1).SelectMany(day => On(today.AddDays(day))).FirstOrDefault(round => round.End > time);
    }

    static IEnumerable<ZodiacRound> On(DateTime date) =>
        from battle in Enum.GetValues<Zodiac.Type>().Select(sign => ResourceManager.Get().GetZodiacBattleByZodiacID((long)sign))
        where battle?.day == date.DayOfWeek
        from round in GameData.ZODIACBATTLE!.BATTLE_TIMES.Index()
        select new ZodiacRound(
            battle, round.Index + 1,
            Calendar.ToSeconds(GameCalendar.At(date, round.Item.Start)), Calendar.ToSeconds(GameCalendar.At(date, round.Item.End)));
}

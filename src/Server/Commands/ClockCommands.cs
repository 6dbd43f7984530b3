/*
 * Shows the world's time, after moving it forward if a word was given. Clock has LeapTo turn the
 * word into seconds and checks the result before it advances the server's clock, so a refused word
 * changes nothing.
 */
using System.Globalization;

namespace Orvane.Practice;

/// <summary>The command that reads the world's clock and moves it on.</summary>
static class ClockCommands
{
    const double LongestLeap = 20 * 366.0 * TimeSpan.SecondsPerDay;

    [TesterCommand("clock", "Shows the world's time, or moves it forward for good: by 90s, 5m, 2h or 3d; to 21:00; "
        + "to the next day, week, month, season, or saturday.")]
    static string Clock(Player player, string to = "")
    {
        var server = player.Server;
        if (to.Length > 0)
        {
            double leap = LeapTo(server, to.TrimStart('+'));
            // Put as a negation so that NaN is refused too. The limit counts from the real time,
            // so repeated leaps cannot add up past it.
            if (!(leap > 0 && server.Now + leap < server.RealNow + LongestLeap))
                throw new CommandException("The clock cannot go there. //help clock says where it can.");
            server.AdvanceClock(leap);
        }
        return string.Create(CultureInfo.InvariantCulture, $"It is {server.Calendar.Now:dddd, yyyy-MM-dd HH:mm} in the world.");
    }

    /// <summary>In seconds; 0 for a word that means nothing.</summary>
    static double LeapTo(PracticeServer server, string word)
    {
        // Rounding must not leave the clock just short of a boundary.
        const double Margin = 0.001;

        var now = server.Calendar.Now;
        // Enum.TryParse takes numbers as well, so only words made of letters may reach it.
        if (word.All(char.IsLetter) && Enum.TryParse(word, ignoreCase: true, out Period period))
            return server.Calendar.EndOf(period) - server.Now + Margin;
        // Gives 1 to 7 days, up to midnight: on a Wednesday, saturday is (6 - 3 + 6) % 7 + 1 = 3
        // days on, and wednesday is 7.
        if (word.All(char.IsLetter) && Enum.TryParse(word, ignoreCase: true, out DayOfWeek day))
            return (now.Date.AddDays((day - now.DayOfWeek + 6) % 7 + 1) - now).TotalSeconds + Margin;
        // The difference of two TimeOnly values wraps past midnight: at 22:00, 21:00 is 23 hours
        // ahead.
        if (TimeOnly.TryParseExact(word, "H:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time))
            return (time - TimeOnly.FromDateTime(now)).TotalSeconds + Margin;

        long unit = word.LastOrDefault() switch
        {
            's' => 1,
            'm' => TimeSpan.SecondsPerMinute,
            'h' => TimeSpan.SecondsPerHour,
            'd' => TimeSpan.SecondsPerDay,
            _ => 0,
        };
        return unit == 0 ? 0 : unit * ValueGrammar.ParseOr(word[..^1], 0.0);
    }
}

/*
 * Handles the daily sign-in with a clan and its rewards. Attend refuses a second turn on the same
 * day, and SignIn hands out the gift and then moves the count. LastAt decides both whether today
 * is used up and whether the month's count goes on.
 */
namespace Orvane.Practice;

/// <summary>The days of this month on which a character signed in with a clan. Changing clans gives no second turn.</summary>
sealed class Attendance() : CharacterState("clanAttendance")
{
    const int Experience = 10, Contribution = 5;

    public double LastAt { get; set; }

    public int Days { get; set; }

    public static bool HasAttendedToday(Character member) =>
        member.State<Attendance>().LastAt >= member.Server.Calendar.StartOf(Period.Day);

    [Handles]
    static ClanAttendance.Result Attend(Player player, ClanAttendance _)
    {
        var own = player.State<Attendance>();
        int status = player.InClanAs(ClanRole.NORMAL, clan =>
            HasAttendedToday(player.Character) ? ClanStatus.AlreadyAttended : own.SignIn(player, clan));
        return new() { status = status, monthly_attendance = status == StatusCode.SUCCESS ? own.Days : 0 };
    }

    /// <summary>Everybody may sign in again.</summary>
    [OnNew(Period.Day)]
    static void Begin(PracticeServer server) => server.Clans.All.ForEach(clan => clan.Publish());

    int SignIn(Player player, Clan clan)
    {
        var gift = ResourceManager.Get().GetClanBenefit(clan.Level)?.daily ?? [];
        // The gift comes first: if it is refused, nothing is recorded and the player may try again
        // today.
        if (new Exchange(player).Give(gift).MailOverflow(MailType.CLAN).Commit() is var status and not StatusCode.SUCCESS)
            return status;

        // Must read LastAt before the next line overwrites it. After 12 days in March, the first
        // sign-in of April gives 1, and the next one 2.
        Days = LastAt >= player.Server.Calendar.StartOf(Period.Month) ? Days + 1 : 1;
        LastAt = player.Server.Now;
        player.Record.clan!.attendance_day = Days;
        clan.Note(Constants.ClanHistoryType.MEMBER_CHECK_ATTENDANCE, player.Character);
        clan.AddContribution(player.Character, Contribution);
        clan.AddExperience(Experience);
        player.Report(new AttendedClan());
        return StatusCode.SUCCESS;
    }
}

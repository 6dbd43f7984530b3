namespace Orvane.Practice;

/// <summary>When an account first came, last came, and last returned from a long absence; each the start of a day.</summary>
sealed class Presence() : AccountState("presence")
{
    const int DaysAway = 7, DaysWelcomed = 14;

    public long FirstDay { get; set; }

    public long LastDay { get; set; }

    public long ReturnDay { get; set; }

    internal EventTerm Comeback => EventTerm.From(ReturnDay, DaysWelcomed);

    public static Presence Of(Player player) => player.Character.Account.State<Presence>();

    public void Note(long today)
    {
        if (FirstDay == 0)
            FirstDay = today;
        else if (today - LastDay > DaysAway * EventTerm.Day)
            ReturnDay = today;
        LastDay = Math.Max(LastDay, today);
    }

    [TesterCommand("comeback", "Has you welcomed back, as after a week away.")]
    static string Return(Player player)
    {
        Of(player).ReturnDay = EventTerm.Today(player.Server);
        player.RenewEvents();
        return "Welcome back. The events window has gifts for you.";
    }
}

namespace Orvane.Practice;

/// <summary>One run of an event, in Unix seconds.</summary>
readonly record struct EventTerm(long Start, long End)
{
    public const long Day = TimeSpan.SecondsPerDay;

    public static long Today(PracticeServer server) => (long)server.Calendar.StartOf(Period.Day);

    public static EventTerm From(long start, int days) => new(start, start + days * Day);

    /// <summary>The current one of runs that follow each other from the world's first day, so that one is always on.</summary>
    public static EventTerm Repeating(PracticeServer server, int days)
    {
        long today = Today(server);
        long first = server.State<Origin>().FirstDay ??= today;
        return From(today - Math.Max(0, today - first) % (days * Day), days);
    }

    public bool Contains(double time) => time >= Start && time < End;

    sealed class Origin() : WorldState("event-origin")
    {
        public long? FirstDay { get; set; }
    }
}

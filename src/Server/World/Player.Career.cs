namespace Orvane.Practice;

// Level and job.
sealed partial class Player
{
    /// <summary>Puts the player at the start of a level, which may be a lower one.</summary>
    public void SetLevel(int level)
    {
        Character.Public.level = level;
        Character.Record.@private!.exp = 0;
        AnnounceCareer();
    }

    /// <param name="grade">From 1. A novice has none.</param>
    public void SetJob(int job, int grade = 1)
    {
        Character.Public.job = job;
        Character.Public.jobLevel = job == Job.NOVICE ? 0 : grade;
        AnnounceCareer();
    }

    void AnnounceCareer()
    {
        var record = Character.Record;
        Character.RefreshStats(Server.Data);
        Send(new PlayerUpdated
        {
            player = new TPlayer { id = record.id, @public = record.@public, @private = record.@private, stats = record.stats },
        });
        Field.Broadcast(new UnitUpdated { unit = Describe() });
    }
}

/*
 * Changes a character's level, job and one-time veteran gifts at a tester's word. TesterCommand
 * finds the marked methods, reads their arguments from the typed line and shows the text they
 * return or the message of the CommandException they throw.
 */
namespace Orvane.Practice;

/// <summary>The commands that make a character what a test needs.</summary>
static class CharacterCommands
{
    public const int VeteranLevel = 50;

    /// <summary>
    /// The names are what a tester may type, and the values are those of Job, so a cast works both
    /// ways.
    /// </summary>
    public enum JobName
    {
        Novice = Job.NOVICE,
        Warrior = Job.WARRIOR,
        Thief = Job.THIEF,
        Magician = Job.MAGICIAN,
        Shaman = Job.SHAMAN,
    }

    [TesterCommand("level", "Sets your level.")]
    static string SetLevel(Player player, int level)
    {
        if (level is < 1 or > Player.HighestLevel)
            throw new CommandException($"Levels go from 1 to {Player.HighestLevel}.");

        player.SetLevel(level);
        return $"You are level {level}.";
    }

    [TesterCommand("job", "Makes you a novice, warrior, thief, magician or shaman, of the first grade or the one given.")]
    static string SetJob(Player player, JobName job, int grade = 1)
    {
        if (grade < 1)
            throw new CommandException("Grades begin at 1.");

        player.SetJob((int)job, grade);
        return $"You are a {job.ToString().ToLowerInvariant()}.";
    }

    [TesterCommand("veteran", "Makes you a late character who has something of everything. A novice becomes a warrior.")]
    static string MakeVeteran(Player player, JobName? job = null)
    {
        var known = player.Character.Public;
        if (known.level < VeteranLevel)
            player.SetLevel(VeteranLevel);
        // Without a job given, only a novice is changed; others keep the job they have.
        if (job != null || known.job == Job.NOVICE)
            player.SetJob((int)(job ?? JobName.Warrior));

        // The level and job are set by now, and stay so even if a share fails and the command is
        // refused.
        return OneTimeHooks.Run<VeteranAttribute>(player, player) is > 0 and var faults
            ? throw new CommandException($"{faults} of the veteran's shares failed; the server's log says why.")
            : "You are a veteran.";
    }
}

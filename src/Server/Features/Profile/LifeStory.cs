/*
 * Notes a character's creation, levels, jobs and defeated bosses, and shows them to whoever asks.
 * The events all go through Write, which drops repeats, numbers the lines and dates them. Read has
 * two forms, chosen by the requested count: finished sentences, or raw lines a page at a time.
 * Lines are only ever added, so an ID is also the line's place in the list.
 */
namespace Orvane.Practice;

/// <summary>The first time of each thing that mattered to a character, oldest first.</summary>
sealed class LifeStory() : CharacterState("story")
{
    /// <summary>
    /// These IDs are stored in the lines and looked up in ResourceHistory, so changing one would
    /// give lines already kept another meaning.
    /// </summary>
    const int SetOut = 1, ReachedLevel = 2, DefeatedBoss = 3, TookJob = 4;
    const int LongestPage = 100;

    /// <summary>The world's calendar began with the year 2024 of ours, and its year takes about a week.</summary>
    const long FirstSecond = 1_704_067_200, Pace = 52;

    public List<THistoryLine> Lines { get; } = [];

    [Handles]
    static GetPlayerHistory.Result Read(Player player, GetPlayerHistory request)
    {
        if (player.Server.Characters.Find(request.target_playerID) is not { } owner)
            return new() { status = StatusCode.BAD_REQUEST };
        var reply = new GetPlayerHistory.Result();
        var lines = owner.State<LifeStory>().Lines;
        if (request.count < 1)
            reply.lines.AddRange(lines.TakeLast(LongestPage).Reverse().Select(line => InWords(line, player.Language)));
        else
            reply.lines.AddRange(lines.Where(line => line.id > request.paging_id).Take(Math.Min(request.count, LongestPage)));
        reply.status = reply.lines.Count == 0 ? StatusCode.SUCCESS_LAST_HISTORY_PAGE : 0;
        return reply;
    }

    [OnCharacterCreated]
    static void Begin(Character character) => Write(character, SetOut, "");

    [OnProgress]
    static void NoteLevel(Player player, Levelled levelled) => Write(player.Character, ReachedLevel, $"{levelled.Level}");

    [OnProgress]
    static void NoteJob(Player player, JobChanged changed)
    {
        if (changed.Job != Job.NOVICE)
            Write(player.Character, TookJob, player.Translate($"Job_{changed.Job}"));
    }

    [OnProgress]
    static void NoteBoss(Player player, Killed killed)
    {
        if (killed.Victim.IsBoss)
            Write(player.Character, DefeatedBoss, killed.Victim.Kind.NameIn(player.Language));
    }

    /// <summary>For readers who do not know the table of lines.</summary>
    static THistoryLine InWords(THistoryLine line, string language)
    {
        // Works on a copy, because the kept line needs its bare detail for the repeat check in
        // Write and for readers in other languages.
        var told = WireCodec.Clone(line);
        told.param1 = ResourceHistory.Get(line.history_id)!.DescIn(language, line.param1);
        return told;
    }

    static void Write(Character character, int historyID, string detail)
    {
        var lines = character.State<LifeStory>().Lines;
        // A line is known by its kind and detail together: each new level gets its own, but the
        // same boss name is noted once.
        if (lines.Exists(line => line.history_id == historyID && line.param1 == detail))
            return;
        // Ten seconds after FirstSecond are 520 in the world's time; a clock before it gives 0.
        long at = Math.Max((long)character.Server.Now - FirstSecond, 0) * Pace;
        lines.Add(new() { id = lines.Count + 1, history_id = historyID, gameTimeAt = at, param1 = detail });
    }
}

namespace Orvane.Practice;

// Experience, levels and jobs.
sealed partial class Player
{
    /// <summary>From here on, each full bar of experience becomes a token for the zodiac.</summary>
    public const int HighestLevel = Constants.MAX_LEVEL;

    public const int SkillPointsPerLevel = 1;

    TPlayerPrivate Private => Character.Record.@private!;

    /// <param name="cut">The percentage by which it was cut already; the client says so.</param>
    public void GainExperience(long amount, int cut = 0)
    {
        if (amount <= 0)
            return;

        int level = Level;
        long exp = Private.exp + amount;
        for (; level < HighestLevel && exp >= Server.Data.Start.ExpToLeave(level); level++)
            exp -= Server.Data.Start.ExpToLeave(level);

        // The client takes the gain from the difference, so it hears the sum before a new level takes it away.
        Send(new EXPUpdated
        {
            exp = int.CreateSaturating(Private.exp + amount), max_exp = Private.max_exp, apply_penalty = cut,
        });
        long tokens = level < HighestLevel ? 0 : TakeTokens(ref exp);
        Private.exp = int.CreateSaturating(exp);
        if (level > Level)
            RiseTo(level);
        else if (level == HighestLevel)
            SendRecord(RecordParts.Private);
        if (tokens > 0)
            new Exchange(this).Give(ItemIDs.EXP_TOKEN, tokens).Commit();
    }

    /// <summary>Sets the level outright. Going up brings what the levels on the way would have brought.</summary>
    public void SetLevel(int level)
    {
        level = Math.Clamp(level, 1, HighestLevel);
        Private.exp = 0;
        if (level > Level)
        {
            RiseTo(level);
            return;
        }
        Character.Public.level = level;
        RefreshStats();
    }

    /// <summary>Takes a job, or rises in it. The skills of another job are forgotten, and their points come back.</summary>
    /// <param name="grade">From 1. A novice has none.</param>
    public void SetJob(int job, int grade = 1)
    {
        Character.Public.job = job;
        Character.Public.jobLevel = job == Job.NOVICE ? 0 : grade;
        SkillLearning.ForgetForeignSkills(this);
        RefreshStats(RecordParts.Skills | RecordParts.QuickSlots);
        Heal(MaxHP, MaxMP);
        Field.Play(UnitEffect.NewJob, this);
        this.Report(new JobChanged(job, Character.Public.jobLevel));
    }

    void RiseTo(int level)
    {
        int first = Level + 1;
        Private.skill_point += (level - Level) * SkillPointsPerLevel;
        Character.Public.level = level;
        RefreshStats();
        Heal(MaxHP, MaxMP);
        Field.Play(UnitEffect.LevelUp, this);
        for (int reached = first; reached <= level; reached++)
            this.Report(new Levelled(reached));
    }

    /// <summary>With no room for another token, the bar stays full.</summary>
    long TakeTokens(ref long exp)
    {
        var known = Character.Public;
        if (GameData.ZODIAC is not { } zodiac || zodiac.GetMaxExp(known.job, known.total_zodiac_level) is not (> 0 and var bar))
        {
            exp = 0;
            return 0;
        }

        long room = zodiac.GetMaxExpTokenCount(known.total_zodiac_level) - CountOf(ItemIDs.EXP_TOKEN);
        long tokens = Math.Clamp(exp / bar, 0, Math.Max(0, room));
        exp = Math.Min(bar, exp - tokens * bar);
        return tokens;
    }

    [Grants(ResourceItemType.EXP)]
    static void GrantExperience(Player player, TItem item) => player.GainExperience(item.count);

    /// <summary>Its count is in hundredths of a percent of the present level's bar.</summary>
    [Grants(ResourceItemType.EXP_RATIO)]
    static void GrantShareOfLevel(Player player, TItem item) =>
        player.GainExperience((long)player.Private.max_exp * item.count / 10_000);
}

namespace Orvane;

/// <summary>A player as an icon: the job's picture with the level.</summary>
public static class PlayerThumbs
{
    public static IThumbView ShowJobAndLevel(this Thumb thumb, int job, int jobLevel, int level) =>
        thumb.SetFlag(Thumb.FlagType.USER_INFO).RefreshJob(job, jobLevel).SetUserLevel(true, ValueGrammar.Print(level));

    public static IThumbView ShowJobAndLevel(this Thumb thumb, TPlayer player) =>
        thumb.ShowJobAndLevel(player.@public?.job ?? 0, player.@public?.jobLevel ?? 0, player.@public?.level ?? 0);
}

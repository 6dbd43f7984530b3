namespace Orvane;

/// <summary>
/// Who receives a reward of an achievement or an event. A null gender, and any number below 1, lets everybody in.
/// </summary>
public abstract class ConditionalReward(bool? gender, int nation, int job, int minLevel, int maxLevel)
{
    /// <summary>True for male characters only, false for female ones only.</summary>
    public readonly bool? gender = gender;

    public readonly int nation = nation;
    public readonly int job = job;
    public readonly int minLevel = minLevel;
    public readonly int maxLevel = maxLevel;

    public bool Fits(RewardReceiver player) =>
        (gender == null || gender == player.IsMale)
        && (nation == 0 || nation == player.Nation)
        && (job == 0 || job == player.Job)
        && (minLevel < 1 || player.Level >= minLevel)
        && (maxLevel < 1 || player.Level <= maxLevel);

    public static int ReadNation(string? text) => text?.ToUpperInvariant() switch
    {
        nameof(Constants.Nation.ARDENVALE) => Constants.Nation.ARDENVALE,
        nameof(Constants.Nation.BRACKMOOR) => Constants.Nation.BRACKMOOR,
        _ => 0,
    };
}

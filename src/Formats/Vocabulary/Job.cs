/*
 * Ties job numbers to mask bits and checks them against the range NOVICE to SHAMAN, so a new job
 * must extend the numbers, the masks and that upper bound together.
 */
namespace Orvane.Formats;

/// <summary>The jobs of characters, as the numbers that the wire and the tables use.</summary>
public static class Job
{
    public const int NONE = -1, NOVICE = 0, WARRIOR = 1, THIEF = 2, MAGICIAN = 3, SHAMAN = 4, COUNT = 5;
    public const int NOVICE_MASK = 1, WARRIOR_MASK = 2, THIEF_MASK = 4, MAGICIAN_MASK = 8, SHAMAN_MASK = 16;
    public const int ALL_MASK = int.MaxValue;

    public static bool IsValid(int job) => job is >= NOVICE and <= SHAMAN;

    public static int GetValidatedJob(int job) => Math.Clamp(job, NOVICE, SHAMAN);

    public static bool IsMeleeAttacker(int job) => job is NOVICE or WARRIOR or THIEF;

    /// <summary>
    /// Case is ignored; null and unknown names give NOVICE, not NONE.
    /// </summary>
    public static int FromString(string? text) => text?.ToUpperInvariant() switch
    {
        nameof(WARRIOR) => WARRIOR,
        nameof(THIEF) => THIEF,
        nameof(MAGICIAN) => MAGICIAN,
        nameof(SHAMAN) => SHAMAN,
        _ => NOVICE,
    };

    /// <summary>
    /// MAGICIAN, 3, gives 1 &lt;&lt; 3 = 8. Without the check NONE would set bit 31, because C#
    /// masks the shift count.
    /// </summary>
    public static int ToMask(int job) => IsValid(job) ? 1 << job : 0;

    /// <param name="novicepass">Whether something meant for novices fits every job.</param>
    public static bool IsMatchingJob(int playerJob, int factorJob, bool novicepass = true) =>
        IsValid(playerJob) && IsValid(factorJob) && (playerJob == factorJob || (novicepass && factorJob == NOVICE));
}

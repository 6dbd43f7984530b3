using System.Drawing;

namespace Orvane.Practice;

/// <summary>Who a bot is when it is first made, and where it stands when it has nothing to do.</summary>
/// <param name="Town">The id of its home town.</param>
/// <param name="Spot">In tiles from the place where that town's newcomers arrive, y up.</param>
sealed record BotProfile(string Name, int Job, int Level, int Town, Size Spot)
{
    /// <summary>Each job twice, and enough of them for two teams of three beside a player's own party.</summary>
    public static readonly BotProfile[] All =
    [
        new("Yara", Formats.Job.SHAMAN, 50, Town: 1, new(-6, 4)),
        new("Tobin", Formats.Job.WARRIOR, 50, Town: 1, new(6, 3)),
        new("Isolde", Formats.Job.MAGICIAN, 42, Town: 1, new(-8, 6)),
        new("Corwin", Formats.Job.THIEF, 35, Town: 1, new(10, 2)),
        new("Petra", Formats.Job.WARRIOR, 20, Town: 1, new(-9, -8)),
        new("Hamish", Formats.Job.SHAMAN, 30, Town: 2, new(3, 1)),
        new("Linnea", Formats.Job.THIEF, 12, Town: 2, new(-3, 1)),
        new("Fenwick", Formats.Job.MAGICIAN, 8, Town: 2, new(2, -2)),
    ];
}

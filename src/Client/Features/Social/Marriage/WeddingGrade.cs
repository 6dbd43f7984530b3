/*
 * Turns a grade into an arch image and a background ink, both by way of KnownOrFirst so that they
 * fall back alike.
 */
namespace Orvane;

/// <summary>How the three grades of rings and weddings look.</summary>
public static class WeddingGrade
{
    static readonly string[] Grounds = ["fine-frame 18%", "rare-frame 18%", "heirloom-frame 26%"];

    public static Sprite? ArchOf(int grade) => Utility.LoadResource<Sprite>($"Image/wedding_{KnownOrFirst(grade)}.png");

    public static Ink GroundOf(int grade) => Grounds[KnownOrFirst(grade)];

    /// <summary>
    /// Grounds has entries 0 to 2, so grade 2 stays 2 and grade 3 becomes 0.
    /// </summary>
    static int KnownOrFirst(int grade) => grade < Grounds.Length ? grade : 0;
}

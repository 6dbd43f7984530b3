/*
 * Holds the timing and drawings of the gestures as data. Each digit in Beats picks one of Keys by
 * its position, so a few key poses make a longer movement; Smile shows ten beats of 130
 * milliseconds, 1.3 seconds in all. The small methods below the table build poses that differ by
 * one number, such as a lean or a breath. GestureMarks draws hearts, tears and the like for
 * particular key numbers, so reordering the keys here also calls for a change there.
 */
using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>What a figure does when its player types /smile or /dance.</summary>
/// <param name="Number">What the client and the server call it by.</param>
/// <param name="Beats">The drawings in the order they are shown, each for <paramref name="Delay"/> milliseconds.</param>
sealed record Gesture(int Number, string Beats, int Delay, params KeyPose[] Keys)
{
    /// <summary>
    /// A KeyPose takes the grimace, then x and y of the main hand and of the off hand, with the
    /// main hand on the negative side at rest. Hands, elbows and feet are places measured from the
    /// ground, upwards being negative: -46 is above the head. Hip, Chest and Head are small shifts
    /// instead. ArmsFirst brings the arms in front of the head, and Look turns the head alone, as
    /// in the deep bow, where Facing.Up shows the hair. A digit in Beats must stay below the number
    /// of keys.
    /// </summary>
    public static readonly Dictionary<Act, Gesture> All = new()
    {
        [Act.Smile] = new(5, "0121212121", 130,
            new(Grimace.Glad, -6, -18, 6, -18) { Head = new(0, 1) },
            new(Grimace.Glad, -2.5f, -16, 3, -15) { Chest = new(0, -1), MainElbow = new(-11, -19), OffElbow = new(11, -19) },
            new(Grimace.Glad, -2.5f, -15, 3, -14)
            { Chest = new(0, 1.5f), Head = new(0, 1), MainElbow = new(-11, -17), OffElbow = new(11, -17) }),
        [Act.Wink] = new(10, "0122222221", 130,
            new(Grimace.Own, -9, -20, 5, -16) { Head = new(0, 1), OffElbow = new(11, -19) },
            Winking(-1), Winking(-2)),
        [Act.Kiss] = new(4, "0012333333", 130,
            new(Grimace.Kiss, -1, -27, 6, -17) { Head = new(0, 1), MainElbow = new(-10, -22), ArmsFirst = true },
            new(Grimace.Kiss, -10, -27, 7, -17) { Head = new(-1, 0), Fingers = 3 },
            new(Grimace.Kiss, -15, -26, 8, -18) { Chest = new(-1, 0), Head = new(-1, 0), OffFoot = new(6, -3), Fingers = 3 },
            new(Grimace.Kiss, -15, -27, 8, -18) { Chest = new(-1, 0), Head = new(-1, 0), OffFoot = new(6, -4), Fingers = 3 }),
        [Act.Blush] = new(14, "0101022222", 200, Bashful(-1), Bashful(1),
            new(Grimace.Ashamed, -6.5f, -25, 6.5f, -25)
            { Chest = new(0, 2), Head = new(0, 2), MainElbow = new(-9, -16), OffElbow = new(9, -16), ArmsFirst = true }),
        [Act.Tease] = new(9, "0121212121", 140,
            new(Grimace.Own, -8, -24, 8, -24) { Hip = new(0, 1), Head = new(0, 1) }, Mocking(-1), Mocking(1)),
        [Act.Surprise] = new(8, "0112222222", 110,
            new(Grimace.Shocked, -5, -20, 5, -20) { Hip = new(0, 2), Head = new(0, 1) },
            new(Grimace.Shocked, -14, -36, 14, -36) { Hop = 7, MainFoot = new(-6, -1), OffFoot = new(6, -1), Fingers = 3 },
            new(Grimace.Shocked, -15, -31, 15, -31) { MainFoot = new(-6, 0), OffFoot = new(6, 0), Fingers = 3 }),
        [Act.Shrug] = new(6, "01111110", 140,
            new(Grimace.Doubtful, -8, -14, 8, -14) { Chest = new(0, 1), Head = new(0, 1) },
            new(Grimace.Doubtful, -15, -22, 15, -22)
            { Chest = new(0, -1), Head = new(2, 2.5f), MainElbow = new(-9, -16.5f), OffElbow = new(9, -16.5f), Fingers = 3 }),
        [Act.Bored] = new(12, "00012120", 260,
            new(Grimace.Weary, -5.5f, -10, 5.5f, -10) { Chest = new(0, 3), Head = new(-1.5f, 2) },
            new(Grimace.Yawning, -9, -25, 10, -39) { MainElbow = new(-10, -21), ArmsFirst = true },
            new(Grimace.Yawning, -5, -26, 12, -46) { Head = new(-1, -1), MainElbow = new(-11, -22), ArmsFirst = true }),
        [Act.Sulk] = new(7, "01212121", 200,
            Folded,
            Folded with { Head = new(0, -1), Look = Facing.Right, OffFoot = new(5, -3) },
            Folded with { Head = new(0, -1), Look = Facing.Right, OffFoot = new(5, 0) }),
        [Act.Cry] = new(13, "010101010101", 160, Weeping(0), Weeping(1)),
        [Act.Angry] = new(11, "01121121", 130,
            Raging(-33) with { OffFoot = new(5, -5) },
            Raging(-13) with { Hip = new(0, 1.5f), MainFoot = new(-6, 0), OffFoot = new(6, 0) },
            Raging(-33) with { MainFoot = new(-5, -5) }),
        [Act.Sleep] = new(15, "0122", 500, Dozing(0), Dozing(0.5f), Dozing(1)),
        [Act.Dance] = new(1, "01210121345", 150,
            new(Grimace.Glad, -11, -46, 5, -17)
            { Hip = new(-2, 0), OffElbow = new(12, -20), OffFoot = new(9, -2), ArmsFirst = true },
            new(Grimace.Glad, -13, -23, 13, -23) { Hip = new(0, 2), MainFoot = new(-4, 0), OffFoot = new(4, 0) },
            new(Grimace.Glad, -5, -17, 11, -46)
            { Hip = new(2, 0), MainElbow = new(-12, -20), MainFoot = new(-9, -2), ArmsFirst = true },
            Spinning(Facing.Right), Spinning(Facing.Up), Spinning(Facing.Left)),
        [Act.Victory] = new(16, "001122222222", 110,
            new(Grimace.Own, -9, -15, 9, -15) { Hip = new(0, 3), Head = new(0, 1), MainFoot = new(-5, 0), OffFoot = new(5, 0) },
            new(Grimace.Glad, -10, -44, 9, -20) { Hop = 5, MainFoot = new(-3, 0), OffFoot = new(5, -4), ArmsFirst = true },
            new(Grimace.Glad, -14, -43, 14, -43) { MainFoot = new(-6, 0), OffFoot = new(6, 0), ArmsFirst = true }),
        [Act.Bow] = new(17, "0122222210", 120,
            new(Grimace.Own, -14, -27, 8, -15) { Head = new(0, -1), Fingers = 3 },
            new(Grimace.Asleep, -1, -16, 14, -19) { Chest = new(0, 1), Head = new(0, 4), MainElbow = new(-11, -18), Fingers = 3 },
            new(Grimace.Asleep, -1, -13, 16, -23)
            { Chest = new(0, 1), Head = new(0, 14), MainElbow = new(-12, -17), Look = Facing.Up, Fingers = 3 }),
        [Act.Spell] = new(18, "0001122222", 120,
            new(Grimace.Asleep, -2, -20, 2, -20)
            { Hip = new(0, 1), Head = new(0, 1), MainElbow = new(-10, -19), OffElbow = new(10, -19) },
            new(Grimace.Own, -9, -44, 9, -44) { ArmsFirst = true },
            new(Grimace.Own, -16, -30, 16, -30) { MainFoot = new(-5, 0), OffFoot = new(5, 0), Fingers = 3 }),
    };

    /// <summary>
    /// Hand and head go with the lean while the hip moves against it, which keeps the balance: a
    /// lean of -2 puts the hand at -12, the head at -2 and the hip at 2.
    /// </summary>
    static KeyPose Winking(float lean) => new(Grimace.Wink, lean - 10, -31, 5, -16)
    {
        Hip = new(-lean, 0), Head = new(lean, 0), MainElbow = new(-13, -22), OffElbow = new(12, -20), Fingers = 2,
        ArmsFirst = true,
    };

    // Twisting on the spot, the fingertips together.
    static KeyPose Bashful(float side) => new(Grimace.Shy, side - 2, -19, side + 2, -19)
    {
        Hip = new(side, 0), Chest = new(side, 0), Head = new(side * 1.5f, 2), MainElbow = new(side - 9.5f, -16),
        OffElbow = new(side + 9.5f, -16), MainFoot = new(side > 0 ? -6 : -2, 0), OffFoot = new(side < 0 ? 6 : 2, 0),
    };

    /// <summary>
    /// Both hands stay 24 apart and swing by twice the side, from -14 and 10 to -10 and 14. The
    /// sign also picks the foot that lifts by 3, so a side of 0 would raise neither.
    /// </summary>
    static KeyPose Mocking(float side) => new(Grimace.Cheeky, side * 2 - 12, -36, side * 2 + 12, -36)
    {
        Hip = new(side * 1.5f, 0), Head = new(side, 1), MainElbow = new(side - 15, -28), OffElbow = new(side + 15, -28),
        Fingers = 3, MainFoot = side > 0 ? new(-7, -3) : null, OffFoot = side < 0 ? new(7, -3) : null,
    };

    /// <summary>
    /// The hands cross over to the opposite sides while the elbows stay out, which folds the arms.
    /// It is a property because a static field declared below All would not be set yet while All is
    /// being built.
    /// </summary>
    static KeyPose Folded => new(Grimace.Cross, 4, -19, -4, -18) { MainElbow = new(-9.5f, -17), OffElbow = new(9.5f, -17) };

    /// <summary>
    /// A sob of 1 lowers chest, elbows and fists together by one pixel, so the fists go from -31 to
    /// -30 and the shoulders seem to shake; the head's own shift stays the same.
    /// </summary>
    static KeyPose Weeping(float sob) => new(Grimace.Weeping, -4, sob - 31, 4, sob - 31)
    {
        Chest = new(0, sob), Head = new(0, 1), MainElbow = new(-11, sob - 24), OffElbow = new(11, sob - 24), ArmsFirst = true,
    };

    /// <summary>
    /// The elbows stay at -22, so the number alone decides whether the fists are shaken above them,
    /// at -33, or thrust down below them, at -13. Callers add the stamping feet.
    /// </summary>
    static KeyPose Raging(float fists) => new(Grimace.Furious, -12, fists, 12, fists)
    {
        MainElbow = new(-12, -22), OffElbow = new(12, -22),
    };

    /// <summary>
    /// Chest and hands sink with the breath, by half a pixel and then a whole one, while the elbows
    /// rest. The head leans to the side where both hands lie.
    /// </summary>
    static KeyPose Dozing(float breath) => new(Grimace.Asleep, 7, breath - 18, 9.5f, breath - 19)
    {
        Sits = true, Chest = new(1, breath), Head = new(3, 1.5f), MainElbow = new(-2, -11), OffElbow = new(11, -12),
        ArmsFirst = true,
    };

    /// <summary>
    /// PaintLayer replaces the figure's facing with Turn, so the three calls show right, back and
    /// left in turn; the left one is the side drawing mirrored. The hop of 1 lifts the figure while
    /// it spins.
    /// </summary>
    static KeyPose Spinning(Facing turn) => new(Grimace.Glad, -9, -45, 9, -45) { Turn = turn, Hop = 1, ArmsFirst = true };
}

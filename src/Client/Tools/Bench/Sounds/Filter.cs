/*
 * Runs a second-order recursive filter over stereo frames, both channels at once in a Vector2. A
 * factory method works out the coefficients from the pitch and Mixer.Rate; Next then carries its
 * memory from call to call, so a sound needs a filter of its own, fed in order from its first
 * frame.
 */
namespace Orvane;

/// <summary>Weighs the frequencies of a stereo sound, frame by frame.</summary>
struct Filter
{
    float in0, in1, in2, out1, out2;
    Vector2 first, second;

    /// <param name="decibels">What everything well above the pitch gains.</param>
    public static Filter Shelf(float hertz, float decibels, float width)
    {
        float turn = Turn(hertz), high = MathF.Pow(10, decibels / 20), middle = MathF.Sqrt(high) * turn / width;
        return Make(turn, width, high + middle + turn * turn, 2 * (turn * turn - high), high - middle + turn * turn);
    }

    public static Filter HighPass(float hertz, float width) => Make(Turn(hertz), width, 1, -2, 1);

    public static Filter Band(float hertz, float width) => Make(Turn(hertz), width, Turn(hertz) / width, 0, -Turn(hertz) / width);

    /// <summary>
    /// Changes the struct itself, so call it on a local variable; on a copy, the memory of earlier
    /// frames would be lost.
    /// </summary>
    public Vector2 Next(Vector2 frame)
    {
        var result = frame * in0 + first;
        first = frame * in1 - result * out1 + second;
        second = frame * in2 - result * out2;
        return result;
    }

    static float Turn(float hertz) => MathF.Tan(MathF.PI * hertz / Mixer.Rate);

    static Filter Make(float turn, float width, float in0, float in1, float in2)
    {
        float all = 1 + turn / width + turn * turn;
        return new()
        {
            in0 = in0 / all,
            in1 = in1 / all,
            in2 = in2 / all,
            out1 = 2 * (turn * turn - 1) / all,
            out2 = (1 - turn / width + turn * turn) / all,
        };
    }
}

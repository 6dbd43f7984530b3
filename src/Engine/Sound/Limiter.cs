namespace Orvane.Engine;

/// <summary>
/// Turns a stream down wherever it would be louder than the ceiling. It looks ahead, so that the sound is quiet enough before
/// the peak arrives, and passes everything on that much later.
/// </summary>
public sealed class Limiter(float ceiling)
{
    /// <summary>In frames.</summary>
    public const int Delay = 2 * Stretch;

    /// <summary>The gain moves along a straight line for so many frames.</summary>
    const int Stretch = 128;

    const float SecondsToRecover = 0.3f;

    /// <summary>Two stretches: one that is being heard, and one whose peak is known while it waits.</summary>
    readonly Vector2[] waiting = new Vector2[Delay];

    int at;
    float arrivingPeak, gain = 1, step, heardLimit = 1;

    public void Apply(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            if (at % Stretch == 0)
                Turn();
            var arriving = frame;
            arrivingPeak = Math.Max(arrivingPeak, Math.Max(Math.Abs(arriving.X), Math.Abs(arriving.Y)));
            frame = waiting[at] * gain;
            gain += step;
            waiting[at] = arriving;
            at = (at + 1) % waiting.Length;
        }
    }

    /// <summary>Aims for a gain that suits both the stretch that is heard from now on and the one after it.</summary>
    void Turn()
    {
        float nextLimit = arrivingPeak > ceiling ? ceiling / arrivingPeak : 1;
        float recovered = gain + Stretch / (SecondsToRecover * Mixer.Rate);
        step = (Math.Min(Math.Min(heardLimit, nextLimit), recovered) - gain) / Stretch;
        heardLimit = nextLimit;
        arrivingPeak = 0;
    }
}

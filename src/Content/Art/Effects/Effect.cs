using System.Numerics;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>
/// One frame of an effect, and the strokes that effects share. The origin is on the ground; light has no line round it.
/// </summary>
/// <param name="Time">From 0 on the first frame to just below 1 on the last.</param>
sealed record Effect(Canvas Canvas, float Time, int Frame)
{
    /// <summary>The height at which blows land.</summary>
    public const float Chest = -20;

    /// <summary>Rises to 1 half way and falls again.</summary>
    public float Swell => MathF.Sin((Time * 0.85f + 0.12f) * MathF.PI);

    /// <summary>Starts fast and settles at 1.</summary>
    public float Burst => 1 - MathF.Pow(0.88f - Time * 0.88f, 2);

    /// <summary>A shape that glows: lightest inside, two steps darker at its rim.</summary>
    public void Shine(Shape shape, Ramp ramp, int core = 5)
    {
        Canvas.Edge(shape, ramp[core - 2], ramp[core - 2]);
        Canvas.Paint(shape, (x, y) =>
            ramp[shape.Contains(x + 2, y + 1.5f) && shape.Contains(x - 1, y - 0.5f) ? core : core - 1]);
    }

    /// <summary>Breaks a shape up into dots over the last part of the effect.</summary>
    public Shape Fading(Shape shape, float from = 0.6f) =>
        shape.Pattern((x, y) => Noise.Dither(x, y) >= (Time - from) / (1 - from));

    /// <summary>Sparks that fly apart from a point and shrink.</summary>
    public void Sparks(float y, int count, float reach, Ramp ramp, int core = 5)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = (i + Noise.Hash(i, count) * 0.7f) * 360 / count, far = reach * Burst * (0.7f + Noise.Hash(i, 1) * 0.3f);
            Shine(Limb(Polar(angle, far - 7 * (1 - Time)), Polar(angle, far), 0.5f, 1.5f - Time).Moved(0, y), ramp, core);
        }
    }

    /// <summary>Small things that rise one after another; after the last frame they are where they began.</summary>
    public void Motes(int count, float width, float height, Ramp ramp, int core, Func<float, Shape>? mote = null)
    {
        for (int i = 0; i < count; i++)
        {
            float age = (Time + i * 0.382f) % 1, size = MathF.Sin(age * MathF.PI) * 3.4f + 0.6f;
            var at = Vector2.Round(new((i / (count - 1f) - 0.5f) * width, -age * height - Noise.Hash(i, 3) * 6));
            Shine((mote?.Invoke(size) ?? Star(0, 0, 4, size + 1, size * 0.35f)).Moved(at), ramp, core);
        }
    }

    /// <summary>A ring that spreads on the ground.</summary>
    public void Ripple(float reach, Ramp ramp, int core = 5) =>
        Shine(Fading(Ring(0, 0, reach * Burst + 3, (reach * Burst + 3) / 2, 3.4f - Time * 2.4f), 0.7f), ramp, core);

    /// <summary>The light that the effect throws on the ground, in three rings. It comes first, under all else.</summary>
    public void Pool(float reach, uint colour)
    {
        for (int ring = 3; ring > 0; ring--)
            Canvas.Fill(Oval(0, 0, reach * Burst * ring / 3, reach * Burst * ring / 6),
                Palette.Faded(colour, (0.8f - ring * 0.17f) * Swell));
    }

    /// <summary>A shaft of light from above.</summary>
    public void Beam(float width, float height, Ramp ramp)
    {
        float half = width * Swell;
        var shaft = Rect(-half, -height, half * 2, height) | Oval(0, 0, half, half / 2);
        Canvas.Paint(shaft, (x, y) =>
        {
            float off = MathF.Abs(x + 0.5f) / half, strength = MathF.Ceiling(MathF.Min(1, (y + height) / height * 2) * 4) / 4;
            return Palette.Faded(off < 0.35f ? Palette.White : ramp[off < 0.75f ? 4 : 3], strength * 0.7f);
        });
    }

    /// <summary>The path of a blade: thick at its head, thin at its tail. Angles are degrees about the origin.</summary>
    public static Shape Arc(float radius, float squash, float head, float length, float thickness) =>
        Oval(0, 0, radius, radius * squash).Where((x, y) =>
        {
            float behind = ((head - float.RadiansToDegrees(MathF.Atan2(y / squash, x))) % 360 + 360) % 360 / length;
            return behind < 1 && float.Hypot(x, y / squash) > radius - thickness * MathF.Sin(MathF.Sqrt(behind) * MathF.PI);
        });
}

using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What all mounts share: four legs, a trunk that stays level under the rider, and a saddle on a cloth.</summary>
/// <param name="seat">The height of its back.</param>
abstract class Mount(Canvas canvas, Pose frame, Ramp coat, int step, Ramp cloth, int seat) : Monster(canvas, frame)
{
    /// <summary>The height of a rider's seat above the place where he would stand.</summary>
    const int RidersSeat = 12;

    /// <summary>How far its rider is lifted.</summary>
    public int Lift => seat - RidersSeat;

    protected Ramp Coat => coat;

    protected int Step => step;

    /// <summary>From -1 to 1, for manes and tails.</summary>
    protected float Flow => pose.Walks ? MathF.Sin(pose.Phase) : pose.Breath - 0.5f;

    protected virtual float Girth => 7.5f;

    protected virtual float LegWidth => 2;

    protected virtual uint Hoof => Earth[1];

    float Nod => pose.Breath + MathF.Round(MathF.Cos(pose.Phase) * (pose.Walks ? 1.2f : 0));

    /// <summary>Paints what hides the rider: the head, when it comes towards the eye.</summary>
    public void PaintForepart()
    {
        if (pose.Front)
            HeadEndOn(shape => shape.Moved(0, Nod - seat));
    }

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    /// <param name="at">Places a shape that is counted from the middle of the back, and lets it nod.</param>
    protected abstract void HeadInProfile(Func<Shape, Shape> at);

    /// <inheritdoc cref="HeadInProfile"/>
    protected abstract void HeadEndOn(Func<Shape, Shape> at);

    /// <summary>Paints the tail from its root, trailing to the left (1) or hanging (0).</summary>
    protected abstract void Tail(float x, float y, float trail);

    protected virtual void Trunk(Shape trunk) => c.Part(trunk, coat, step, 0.24f, 0.7f);

    /// <summary>An eye, whose place is the upper left corner of a shape.</summary>
    protected void EyeAt(Shape place, uint iris) => c.Grid(place.Min.X, place.Min.Y, new(Line, White, iris), "10", "02");

    protected void EyesAt(Func<Shape, Shape> at, float apart, float y, uint iris)
    {
        EyeAt(at(Rect(-apart - 1, y, 2, 2)), iris);
        EyeAt(at(Rect(apart - 1, y, 2, 2)), iris);
    }

    void Profile()
    {
        float middle = Girth - seat;
        Tail(-15, 4 - seat, 1);
        Leg(11, 1.1f, step - 1);
        Leg(-9, MathF.PI + 1.1f, step - 1);
        Leg(8, 0, step);
        Leg(-12, MathF.PI, step);
        Trunk(Limb(-9, middle, 8, middle + 0.5f, Girth, Girth + 0.5f));
        HeadInProfile(shape => shape.Moved(0, Nod - seat));
        var blanket = Poly(-8, -0.5f, 6, -0.5f, 6, 9, 4, 11, -6, 11, -8, 9).Moved(0, -seat);
        c.Slab(blanket, cloth, 2);
        c.Fill(blanket.Hem(1.4f), Gold[3]);
        c.Part(Poly(-8, -4, -5, -1.4f, 3, -1.4f, 6, -3.4f, 5, 2, 2, 4.4f, -4, 4.4f, -7, 2).Moved(0, -seat), Earth, 2);
    }

    void EndOn()
    {
        if (pose.Back)
            HeadEndOn(shape => shape.Moved(0, Nod - seat - 6));
        Leg(-5.5f, MathF.PI, step - 1, depth: 3);
        Leg(5.5f, 0, step - 1, depth: 3);
        var blanket = Oval(0, 5 - seat, Girth + 3.4f, 8).Above(9 - seat);
        c.Slab(blanket, cloth, 2);
        c.Fill(blanket.Hem(1.4f), Gold[3]);
        c.Part(Oval(0, -seat, 6, 3), Earth, 2);
        Leg(-4, 0, step);
        Leg(4, MathF.PI, step);
        Trunk(Oval(0, Girth + 1.5f - seat, Girth + 1, Girth));
        if (pose.Back)
            Tail(0, 6 - seat, 0);
        PaintForepart();
    }

    void Leg(float x, float lag, int shade, float depth = 0)
    {
        var (rise, stride) = pose.Walks ? MathF.SinCos(pose.Phase + lag) : (0, 0);
        float raised = 4 * MathF.Max(0, -rise), reach = pose.Side ? stride * 6 : 0;
        float hip = Girth * 1.5f - seat, sole = -1.6f - depth - raised, knee = x + reach / 2 + (pose.Side ? raised * 0.7f : 0);
        var leg = Taper(LegWidth + 1, LegWidth - 0.3f, x, hip, knee, (hip + sole) / 2, x + reach, sole);
        c.Part(leg, coat, shade);
        c.Fill(leg.Below(sole - 1), Hoof);
    }
}

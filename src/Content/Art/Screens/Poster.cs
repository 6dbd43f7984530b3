/*
 * Paints a sky, a ridge of hills and the ground when it is constructed, then lets callers lay
 * things over them in a chain of calls. Those calls draw at once on the one Picture and return the
 * same poster, so what is called later covers what came before, and things at the back have to be
 * named first. Callers give heights upward from the foot, while the canvas counts y downward from
 * -height at its top, hence the minus before each y.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A small landscape to set out props, people and goods on. x counts from its middle, y up from its foot.</summary>
sealed class Poster
{
    /// <summary>Skies.</summary>
    public static readonly Ramp Day = new(Sky[3], Sky[4], Water[5], Ink[7]),
        Evening = new(Berry[2], Berry[3], Fire[4], Gold[4]),
        Night = new(Sky[0], Berry[0], Sky[1], Berry[2]);

    /// <summary>Grounds.</summary>
    public static readonly Ramp Meadow = new(Leaf[0], Leaf[1], Leaf[2], Leaf[3], Leaf[4]),
        DarkMeadow = new(Leaf[0], Leaf[0], Leaf[0], Leaf[1], Leaf[2]),
        Drifts = new(Sky[1], Sky[2], Ink[7], Sky[3], Sky[4]),
        Yard = new(Earth[0], Earth[1], Earth[2], Earth[3], Earth[4]);

    /// <param name="horizon">The height of the ground's far edge.</param>
    /// <param name="ground">Steps 2 to 4 are the turf.</param>
    public Poster(int width, int height, int horizon, Ramp sky, Ramp ground, uint hills)
    {
        var c = Picture = new Canvas(width, height, width / 2, height);
        c.Paint(c.All, (x, y) =>
        {
            // Glow grows from about 0 in the top row to 3.6 at the horizon, and the cast below
            // cuts it to the sky's steps 0 to 3. Math.Max keeps a horizon as high as the picture
            // from dividing by zero.
            float glow = 3.6f * (y + height) / Math.Max(1, height - horizon) + (Noise.Dither(x, y) - 0.5f) * 0.5f;
            // Stars need the Night ramp and end at 2.6 of 3.6: in a picture 134 high with its
            // horizon at 46, that is the upper 64 of 88 rows of sky.
            return sky == Night && glow < 2.6f && Noise.Hash(x, y, 5) > 0.988f ? Sky[4] : sky[(int)glow];
        });
        // The ridge stands 3 pixels over the horizon, plus noise scaled to a sixth of the height
        // but at most 22: 13.3 for a height of 80. It is filled down to the foot, so the ground
        // has to be painted after it.
        c.Fill(c.All.Where((x, y) => y > -horizon - 3 - Noise.Soft(x, 0, 26, width) * Math.Min(22, height / 6f)), hills);
        c.Paint(c.All.Where((x, y) => y > -horizon - Noise.Soft(x, 0, 30, 3) * 4 - Noise.Hash((int)x, 0, 6)), (x, y) =>
            ground[Noise.Hash(x, y / 2, 2) > 0.975f ? 2
                : Noise.Soft(x / 3f, y, 7, 4) + Noise.Dither(x, y) * 0.15f > 0.6f ? 3 : 4]);
    }

    public Canvas Picture { get; }

    public Poster Prop(string name, int x, int y) => Put(Art.Prop.All[name].Picture, x, y);

    public Poster Person(string look, int x, int y, Pose pose = default)
    {
        // The shadow goes down before the figure, so that the feet stand on it.
        Picture.Glaze(Oval(x + 1, -y, 10, 3), Shade);
        return Put(Figure.Parse(look).Paint(pose), x, y);
    }

    public Poster Beast(int unitID, int x, int y, Facing facing = Facing.Down) =>
        Put(Monster.Paint(unitID, new(Act.Stand, 0, facing)), x, y);

    public Poster Pet(int petID, int x, int y, Facing facing = Facing.Down) =>
        Put(PetLook.All[petID].Paint(new(Act.Stand, 0, facing)), x, y);

    /// <summary>An icon's drawing, by its middle.</summary>
    public Poster Ware(string drawing, int x, int y, float zoom = 1, params (Ramp From, Ramp To)[] dyes) =>
        Put(new Dyes(dyes).Apply(Drawings.Paint(drawing, zoom)), x, y);

    /// <summary>Light that fans out from what is to be looked at.</summary>
    public Poster Rays(int x, int y, float reach)
    {
        // No ray's edge is upright, where it would look like a seam.
        var fan = Disc(x, -y, reach).Where((px, py) => MathF.Cos(MathF.Atan2(py + y, px - x) * 10) < 0);
        // The cosine of ten times the angle is negative in ten wedges of 18 degrees, with gaps as
        // wide between them.
        Picture.Glaze(fan, Faded(Gold[4], 0.25f));
        Picture.Glaze(Disc(x, -y, reach * 0.45f), Faded(Gold[4], 0.3f));
        return this;
    }

    public Poster Cloud(int x, int y, int length)
    {
        Picture.Fill(Oval(x, -y, length, 3) | Oval(x - length / 4, -y - 3, length * 0.5f, 5), White);
        return this;
    }

    public Poster Pond(int x, int y, int length, int depth)
    {
        var water = Oval(x, -y, length, depth);
        Picture.Fill(water, Water[2]);
        // Taking away the same oval 2 pixels lower leaves a thin rim along the far bank.
        Picture.Fill(water - water.Moved(0, 2), Water[1]);
        // Glints lie on every fourth row, and pixels in a block of nine share one hash, which
        // makes dashes instead of dots.
        Picture.Fill(water.Pattern((px, py) => Noise.Mod(py, 4) == 1 && Noise.Hash(Noise.Div(px, 9), py, 8) > 0.78f), Water[4]);
        return this;
    }

    public Poster Moon(int x, int y, float radius)
    {
        Picture.Fill(Crescent(x, -y, radius), Gold[4]);
        return this;
    }

    Poster Put(Canvas part, int x, int y)
    {
        Picture.Draw(part, x, -y);
        return this;
    }
}

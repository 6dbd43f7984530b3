/*
 * Paints the parts of the shows in which pets hatch and are composed: a falling star, an egg that
 * waits and bursts, a reel's frame and lamps, light, wings and a magic circle, besides still
 * pictures. Two tables tie the names to the painters. Egg and the two halves of the nest are
 * shared by waiting and bursting, and Lamp gives the frame and the chase the same places. Rays,
 * lamps, wings and circle move by a whole period of their pattern, so a repeated sheet does not
 * jump.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The shows in which pets hatch. The origin is the middle of the egg; what is white takes a grade's colour.</summary>
static class HatchingEffects
{
    /// <summary>The egg rocks about this point, deep in its nest.</summary>
    const float Foot = 19;

    /// <summary>A sheet has no more room below its origin.</summary>
    const float Reach = 47;

    /// <summary>
    /// Must divide by 4 for the sides and by 3 for the chase. The 2.5 in Lamp centres a row of six,
    /// so it depends on this number too.
    /// </summary>
    const int Lamps = 24;

    /// <summary>The egg's angle in each frame: two fits of rocking, and a rest.</summary>
    static readonly float[] Rocking = [0, 0, 0, 0, -7, 7, -10, 9, -4, 0, 0, 0, 0, 5, -5, 0, 0, 0];

    static readonly Shape Shell = Oval(0, 3, 16, 17).Below(3) | Oval(0, 3, 16, 25).Above(3);

    /// <summary>All above the line along which the shell breaks.</summary>
    static readonly Shape Cap = Poly(-20, -30, 20, -30, 20, -4, 11, 1, 6, -6, 0, 1, -5, -6, -11, 1, -20, -5);

    /// <summary>
    /// For the rays, a turn runs from -0.5 to 0.5: times 12 it gives twelve rays, and the 13 keeps
    /// the remainder positive. Over the sheet, time shifts them by the distance of one ray.
    /// </summary>
    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Star_Fall"] = new(11, 60, Comet),
        ["FX_Egg_Wait"] = new(Rocking.Length, 85, Waiting),
        ["FX_Egg_Burst"] = new(12, 50, Bursting),
        ["FX_Reel_Frame"] = new(1, 100, Frame),
        ["FX_Reel_Lamps"] = new(3, 70, Chase),
        ["FX_Pet_Halo"] = new(1, 100, e => Glow(e.Canvas, 44, _ => 0.6f)),
        ["FX_Pet_Rays"] = new(8, 110, e => Glow(e.Canvas, 54, turn => (turn * 12 + 13 - e.Time) % 1 < 0.42f ? 1.5f : 0)),
        ["FX_Pet_Ring"] = new(9, 50, Shockwave),
        ["FX_Pet_Wings"] = new(8, 120, Wings),
        ["FX_Compose_Circle"] = new(8, 90, Circle),
        ["FX_Compose_Merge"] = new(37, 50, Merge),
    };

    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/pet_night.png"] = Night,
        ["Image/compose_normal.png"] = () => Night().Cropped(new(-135, -100, 270, 220)),
        ["Image/compose_transform.png"] = () => Night().Cropped(new(-210, -104, 270, 220)).Dyed(Berry, Water),
        ["Image/compose_emblem_normal.png"] = () => Emblem(c => Waiting(new(c, 0, 0))),
        ["Image/compose_emblem_transform.png"] = () => Emblem(Mask).Dyed(Berry, Water),
    };

    /// <summary>It flies downwards, and its tail catches up as it slows.</summary>
    static void Comet(Effect e)
    {
        float tail = 112 * (1 - e.Time * e.Time * 0.9f);
        // Opacity falls towards the end of the tail and towards its sides, in quarters whose
        // borders the dither breaks up. The tail shrinks from 112 to about 29 by the last frame.
        e.Canvas.Paint(Limb(0, -tail, 0, 0, 1, 8), (x, y) =>
            Faded(White, MathF.Floor((1 + y / tail) * (1 - MathF.Abs(x + 0.5f) / 10) * 4 + Noise.Dither(x, y)) / 4));
        e.Canvas.Fill(Star(0, 0, 4, 15 + e.Frame % 2 * 4 + e.Time * 8, 4).Turned(e.Frame * 16) | Disc(0, 0, 6), White);
    }

    static void Waiting(Effect e)
    {
        // The sheet has as many frames as there are angles, which keeps the index in range. The
        // emblem uses frame 0, where the egg is upright.
        float angle = Rocking[e.Frame];
        NestBack(e.Canvas);
        // The foot is moved to the origin, so that the egg turns about it, and then back. Beyond 8
        // degrees, at -10 and 9, the egg also hops up by 2.
        Egg(e.Canvas, Shell, part => part.Moved(0, -Foot).Turned(angle).Moved(0, Foot - (MathF.Abs(angle) > 8 ? 2 : 0)));
        NestFront(e.Canvas);
        if (e.Frame is >= 9 and <= 12)
            e.Shine(Star(-8, -13, 4, 7 - MathF.Abs(e.Frame - 10) * 2, 1.4f), Gold, 5);
    }

    static void Bursting(Effect e)
    {
        // The shells go on a canvas of their own with the same origin, so that they can later
        // break up into dots as one picture.
        var pieces = new Canvas(e.Canvas.Width, e.Canvas.Height, -e.Canvas.Left, -e.Canvas.Top);
        float way = e.Burst;
        // The push outwards slows down while the fall grows with the square of time: the cap
        // climbs to about 38 above its place and is back at about 30 in the last frame.
        float fall = e.Time * e.Time * 30;
        if (e.Frame < 3)
            NestBack(pieces);
        Egg(pieces, Shell & Cap, part => part.Turned(way * 50).Moved(way * 14, fall - way * 56));
        foreach (int side in (int[])[-1, 1])
            Egg(pieces, (Shell - Cap).Where((x, _) => x * side >= 0),
                part => part.Turned(side * way * 70).Moved(side * way * 52, fall - way * 14));
        if (e.Frame < 3)
            NestFront(pieces);
        e.Canvas.Paint(e.Fading(pieces.Painted), (x, y) => pieces[x, y]);
        if (e.Frame < 3)
            e.Shine(Star(0, 0, 8, 30 + e.Frame * 7, 12 - e.Frame * 3), Flame);
    }

    /// <param name="piece">The part of the shell that is painted.</param>
    static void Egg(Canvas c, Shape piece, Func<Shape, Shape> place)
    {
        // A zigzag with a period of 8: its middle is at y = 10 for x = 0 and at y = 6 for x = 4.
        // The 24 keeps the remainder positive on the left side.
        var band = Shell.Where((x, y) => MathF.Abs(y - 6 - MathF.Abs((x + 24) % 8 - 4)) < 2.2f);
        var spots = Star(3, -8, 5, 6, 2.8f) | Disc(-10, -2, 1.8f) | Disc(12, 0, 1.5f) | Disc(-4, -16, 1.5f);
        // The marks below are cut to the piece before it is placed, so each fragment carries its
        // own share of them as it flies.
        c.Part(place(piece), Cream, 4, 0.3f, 0.68f);
        c.Form(place(piece & band), Water, 3);
        c.Fill(place(piece & spots), Gold[2]);
        c.Fill(place(piece & Limb(-11, -7, -8, -13, 1, 1)), White);
    }

    static void NestBack(Canvas c) => c.Part(Oval(0, 14, 22, 5), Straw, 1);

    static void NestFront(Canvas c)
    {
        var bowl = Oval(0, 14, 24, 12).Below(13) - Oval(0, 12, 20, 4.5f);
        c.Part(Limb(-20, 17, -28, 11, 1, 0.6f) | Limb(20, 19, 29, 15, 1, 0.6f), Straw, 2);
        c.Part(bowl, Straw, 2);
        for (int i = 0; i < 22; i++)
        {
            var at = new Vector2(i * 2.1f - 24, 16 + i * 5 % 9);
            c.Fill(bowl & Limb(at, at + new Vector2(7, i % 2 * 4 - 2), 0.5f, 0.5f), Straw[i % 3 == 0 ? 1 : 3 + i % 2]);
        }
        c.Part(Oval(0, 0, 4, 2).Turned(-35).Moved(22, 11), Leaf, 3);
    }

    static void Frame(Effect e)
    {
        var window = Rounded(19.5f, 4);
        e.Canvas.Slab(Rounded(24, 5) - window, Gold, 2);
        for (int i = 0; i < Lamps; i++)
            e.Canvas.Fill(Lamp(i), Gold[4]);
    }

    static void Chase(Effect e)
    {
        for (int i = 0; i < Lamps; i++)
        {
            // Every third lamp is lit, one further on in each frame. After frame 2 the pattern
            // meets itself again, also between lamps 23 and 0.
            bool isLit = i % 3 == e.Frame;
            if (isLit)
                e.Canvas.Fill(Lamp(i).Border, Gold[4]);
            e.Canvas.Fill(Lamp(i), isLit ? White : Fire[1]);
        }
    }

    /// <summary>The lamps go clockwise round the frame.</summary>
    static Shape Lamp(int index)
    {
        const int InRow = Lamps / 4;
        // The top row, from -17 to 17, rounded to whole pixels. Each quarter turn carries a lamp
        // on to the next side: lamp 6 goes from -17, -22 to 22, -17.
        var at = new Vector2(MathF.Round((index % InRow - 2.5f) * 6.8f), -22);
        for (int side = 0; side < index / InRow; side++)
            at = new(-at.Y, at.X);
        return Rect(at.X - 1, at.Y - 1, 2, 2);
    }

    static Shape Rounded(float half, float corner) => Rect(-half, -half, half * 2, half * 2).Where((x, y) =>
        float.Hypot(MathF.Max(0, MathF.Abs(x) - half + corner), MathF.Max(0, MathF.Abs(y) - half + corner)) <= corner);

    /// <summary>Light that thins outwards in dithered steps, and sooner downwards, where the pet's name stands.</summary>
    /// <param name="strength">By the direction, as a share of a turn.</param>
    static void Glow(Canvas c, float reach, Func<float, float> strength) => c.Paint(Disc(0, 0, reach), (x, y) =>
    {
        // Below the origin the light ends at 32 pixels, not at the reach. Beyond that the steps
        // turn negative, and the test of the opacity makes them clear.
        float far = float.Hypot((x + 0.5f) / reach, (y + 0.5f) / (y > 0 ? 32 : reach));
        float steps = MathF.Floor((1 - far) * 6 + Noise.Dither(x, y));
        float opacity = steps / 6 * strength(MathF.Atan2(y + 0.5f, x + 0.5f) / MathF.Tau);
        return opacity > 0 ? Faded(White, opacity) : Clear;
    });

    static void Shockwave(Effect e)
    {
        float radius = 14 + (Reach - 14) * e.Burst;
        e.Canvas.Fill(e.Fading(Ring(0, 0, radius, radius, 4 - e.Time * 3), 0.35f), White);
    }

    static void Wings(Effect e)
    {
        // One full wave over the sheet, so the beat ends where it began. The same lift is taken
        // off every angle, which turns the wing as a whole about the shoulder.
        float lift = MathF.Sin(e.Time * MathF.Tau) * 5;
        var shoulder = new Vector2(22, 4);
        var wrist = shoulder + Polar(-62 - lift, 19);
        for (int feather = 0; feather < 6; feather++)
        {
            var root = Vector2.Lerp(shoulder, wrist, feather / 5f);
            var way = Polar(52 - feather * 18 - lift, 13 + feather * 1.8f);
            Plume(Limb(root, root + way * 0.6f, 2, 3) | Limb(root + way * 0.6f, root + way, 3, 0.5f));
        }
        Plume(Limb(shoulder, wrist, 5.5f, 3.5f) | Limb(wrist, wrist + Polar(-40 - lift, 9), 3.5f, 1));

        void Plume(Shape shape)
        {
            e.Canvas.Edge(shape.Pair, Ink[2], Ink[4]);
            e.Canvas.Fill(shape.Pair, White);
            e.Canvas.Fill(shape.Pair.Hem(), Ink[5]);
        }
    }

    static void Circle(Effect e)
    {
        const int Signs = 12;
        e.Canvas.Fill(Disc(0, 0, 45), Faded(Berry[1], 0.4f));
        e.Canvas.Fill(Ring(0, 0, 46, 46, 1) | Ring(0, 0, 37, 37, 1), Berry[3]);
        var corners = Enumerable.Range(0, 6).Select(i => Polar(i * 60 - e.Time * 60, 36)).ToList();
        e.Canvas.Fill(Many(6, i => Limb(corners[i], corners[(i + 1) % 6], 0.5f, 0.5f)), Berry[2]);
        for (int i = 0; i < Signs; i++)
        {
            // The signs move on by two places, not one, because diamonds and dots alternate. The
            // hexagon turns the other way by one corner.
            var at = Vector2.Round(Polar((i + e.Time * 2) * 360 / Signs, 41));
            e.Canvas.Fill(i % 2 == 0 ? Diamond(at.X, at.Y, 2.5f, 3) : Disc(at, 1.2f), i % 2 == 0 ? Gold[3] : Berry[4]);
        }
    }

    static Canvas Emblem(Action<Canvas> paintHeart) => Canvas.Centred(96, 96, c =>
    {
        Circle(new(c, 0, 0));
        paintHeart(c);
    });

    /// <summary>A fox's mask, for the shapes.</summary>
    static void Mask(Canvas c)
    {
        c.Part(Poly(5, -12, 18, -25, 19, -3).Pair, Cream, 4);
        c.Fill(Poly(10, -12, 16, -19, 16, -8).Pair, Fire[2]);
        c.Part(Oval(0, -1, 19, 14) | Poly(-22, 3, 22, 3, 4, 21, -4, 21), Cream, 4, 0.3f, 0.72f);
        c.Fill(Poly(4, 3, 8, -2, 15, -3, 11, 2).Pair | Oval(0, 18, 3, 2), Line);
        c.Fill((Limb(11, 8, 16, 6, 0.7f, 0.7f) | Limb(9, 11, 13, 10, 0.7f, 0.7f)).Pair | Diamond(0, -8, 2.5f, 5), Fire[2]);
    }

    static void Merge(Effect e)
    {
        const float Meeting = 0.86f;
        Ramp[] colours = [Flame, Frost, Leaf, Blossom, Water, Gold];
        float share = e.Time / Meeting;
        for (int i = 0; i < colours.Length && share < 1; i++)
        {
            // Light i appears in frame i at a third of its size and is whole two frames later;
            // only then does it get its tail.
            float size = MathF.Min(1, (e.Frame + 1 - i) / 3f);
            if (size <= 0)
                continue;
            var tail = Many(6, k =>
                Limb(At(i, share - k * 0.012f), At(i, share - (k + 1) * 0.012f), 3 - k * 0.45f, 2.6f - k * 0.45f));
            e.Shine(Disc(At(i, share), 4 * size) | (size < 1 ? Nothing : tail), colours[i], 5);
        }
        // The flash starts before the lights meet and grows on after share has passed 1, to about
        // 42 in the last frame.
        if (share > 0.6f)
            e.Shine(Star(0, 0, 8, MathF.Min(Reach - 2, (share - 0.6f) * 80), (share - 0.6f) * 36).Turned(e.Frame * 9), Flame);

        // A spiral inwards that is slow at first: at half the share a light has turned 175 degrees
        // and is still 36 out; the second half turns it 435 more and brings it to the middle.
        static Vector2 At(int light, float share) =>
            Polar(light * 60 + share * 90 + share * share * 520, 41 * (1 - MathF.Pow(share, 3)));
    }

    /// <summary>Dark where the pets and their names stand. A landscape window shows its middle 427 by 240.</summary>
    static Canvas Night()
    {
        var c = Canvas.Centred(640, 400);
        Ramp sky = new(Ink[0], Over(Faded(Sky[0], 0.5f), Ink[0]), Sky[0], Over(Faded(Berry[1], 0.45f), Sky[0]), Berry[1]);
        c.Paint(c.All, (x, y) =>
        {
            // A slanting bright band, strongest along y = -55 - 0.32 * x. It also lowers the
            // threshold for stars, so they crowd there. The 400 keeps the noise coordinates
            // positive.
            float band = MathF.Exp(-MathF.Pow((y + 55 + x * 0.32f) / 34, 2)) * Noise.Soft(x + 400, y + 400, 22, 4);
            float light = 1 + (y + 60) / 75f + band * 2.6f;
            return Noise.Hash(x + 400, y + 400, 5) > 0.9975f - band * 0.012f
                ? Sky[2 + (x + y & 3)]
                : sky[(int)(light + (Noise.Dither(x + 400, y + 400) - 0.5f) * 0.7f)];
        });
        c.Fill(Crescent(-178, -84, 13), Ink[6]);
        c.Fill(c.All.Where((x, y) => y > 92 - Noise.Soft(x + 400, 0, 46, 3) * 34), Sky[0]);
        uint dark = Over(Faded(Leaf[0], 0.4f), Ink[0]);
        for (int i = 0; i < 60; i++)
        {
            float x = i * 11 - 325 + Noise.Hash(i, 1) * 8;
            // Height grows with the square of the distance from the middle, by up to 80 from about
            // 223 outwards, which keeps the trees low where the pets stand.
            float tall = 12 + MathF.Min(80, x * x / 620) * (0.55f + Noise.Hash(i, 2) * 0.45f) + Noise.Hash(i, 3) * 8;
            c.Fill(Many(5, tier => Diamond(0, 0, tall * (0.1f + tier * 0.045f), tall * 0.3f).Above(0)
                .Moved(x, 104 - tall * (0.7f - tier * 0.18f))), dark);
        }
        c.Fill(c.All.Where((x, y) => y > 102 - Noise.Hash((int)x + 400, 0, 6) * 3), dark);
        return c;
    }
}

/*
 * Paints the four guardians, each as a short sheet anchored at the chest. A painter draws from
 * back to front and hands its picture to Spirit, which lays it on the frame and breaks it up in
 * the second half of the time. Whatever is drawn after that call covers the guardian, as the
 * tiger's slashes and the turtle's dome do.
 */
using static Orvane.Content.Art.EffectSheet;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the guardians of the sky do when they are called. Each shows itself for a moment.</summary>
static class GuardianEffects
{
    const float Chest = Effect.Chest;

    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_GuardianBird"] = AtChest(13, 60, Bird),
        ["FX_GuardianTiger"] = AtChest(11, 55, Tiger),
        ["FX_GuardianDragon"] = AtChest(14, 65, Dragon),
        ["FX_GuardianTurtle"] = AtChest(14, 65, Turtle),
    };

    static void Bird(Effect e)
    {
        e.Pool(72, Gold[4]);
        e.Ripple(70, Flame);
        for (int i = 0; i < 9; i++)
        {
            // Nine flames, 40 degrees apart, go out from 31 to 62 pixels; halving the height lays
            // their circle flat on the ground.
            var at = Polar(i * 40 + e.Time * 90, 22 + 40 * e.Burst);
            Hearths.Flames(e.Canvas, at.X, at.Y / 2 + 4, 9 * e.Swell, e.Frame + i);
        }
        Spirit(e, GuardianPictures.Bird, -64 + (int)(MathF.Sin(e.Time * MathF.PI) * 14));
    }

    static void Tiger(Effect e)
    {
        Spirit(e, GuardianPictures.Tiger, -72 + (int)(12 * e.Burst));
        for (int claw = 0; claw < 3; claw++)
        {
            // The claws start at 0.08, 0.18 and 0.28, and each is fully drawn 0.2 later. The cut
            // at -46 + 52 * drawn uncovers the slash downwards.
            float drawn = Math.Clamp(e.Time * 5 - 0.4f - claw * 0.5f, 0, 1);
            var slash = Taper(0.4f, 3.4f, 24, -46, 2, -22) | Taper(3.4f, 0.4f, 2, -22, -20, 6);
            if (drawn > 0)
                e.Shine(e.Fading(slash.Above(-46 + 52 * drawn).Moved(claw * 14 - 14, 0), 0.65f), Frost);
        }
    }

    static void Dragon(Effect e)
    {
        e.Pool(62, Water[5]);
        Spirit(e, GuardianPictures.Dragon, -74);
        var drops = Many(22, i => Limb(0, 0, -1, 6, 0.7f, 1.2f)
            .Moved(Noise.Hash(i, 1) * 110 - 55, -70 + (e.Time * 150 + Noise.Hash(i, 2) * 78) % 78));
        e.Canvas.Fill(e.Fading(drops, 0.7f), Water[5]);
        e.Motes(7, 90, 30, Frost, 5);
    }

    static void Turtle(Effect e)
    {
        var dome = Oval(0, 4, 62, 66 * Math.Min(1, e.Time * 4)).Above(8);
        e.Pool(62, Water[4]);
        Spirit(e, GuardianPictures.Turtle, -62);
        e.Canvas.Glaze(e.Fading(dome, 0.75f), Faded(Water[3], 0.28f));
        // Six plates to a row, odd rows shifted by half a plate: plate 7 stands at -22, -15. The
        // dome then cuts them to its outline.
        var plates = Many(30, i => Edge(Hexagon(i % 6 * 22 - 55 + i / 6 % 2 * 11, 2 - i / 6 * 17, 11)));
        e.Canvas.Fill(e.Fading(plates & dome, 0.75f), Water[5]);
        e.Shine(e.Fading(dome - Oval(0, 4, 59, 63 * Math.Min(1, e.Time * 4)), 0.8f), Frost);
    }

    /// <summary>The guardian itself, as light that breaks up.</summary>
    static void Spirit(Effect e, Action<Canvas> paint, int height)
    {
        // It is painted on a canvas of its own so that its painted pixels can serve as a shape; y
        // - height undoes the move when the colours are read.
        var picture = Canvas.Centred(GuardianPictures.Size, GuardianPictures.Size, paint);
        e.Canvas.Paint(e.Fading(picture.Painted.Moved(0, height), 0.5f), (x, y) => Faded(picture[x, y - height], 0.9f));
    }

    static Shape Edge(Shape shape) => shape - shape.Moved(1, 0) | shape - shape.Moved(-1, 0) | shape - shape.Moved(0, 1);

    static Shape Hexagon(float x, float y, float radius) => GuardianPictures.Hexagon(x, y, radius);
}

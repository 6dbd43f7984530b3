/*
 * Paints one hat in three layers of equal size: what lies behind the head, what lies in front of
 * it, and a mask of where the hair must go. Frames picks the method for the hat, and that method
 * draws straight into the three layer fields, from which Frames then takes the canvases. Nothing
 * clears the layers, so each hat needs an instance of its own. Parts handed to Paint are laid down
 * in order, later ones over earlier ones, so their order in a list is part of the picture.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.SoftShapes;

namespace Orvane.Content.Art;

/// <summary>Hats sit high on the head, so that the brows stay free.</summary>
sealed class BustHats(Dyes dyes)
{
    /// <summary>Above this a hat hides the hair.</summary>
    const float Brim = 18;

    /// <summary>
    /// The opening for the face, as x and y pairs. The hood uses it three times, for the mask, the
    /// lining and the cut in the cloth, so that all of them meet at the same edge.
    /// </summary>
    static readonly Shape HoodHole = Blob(30.5f, 14, 40, 17, 45, 26, 44.5f, 37, 40, 45, 30.5f, 48, 21, 45, 16.5f, 37, 16, 26, 21,
        17);

    /// <summary>
    /// The mask gets a fresh Dyes instead of the hat's, so its colour does not change with the
    /// hat's dyes.
    /// </summary>
    readonly BustLayer behind = new(dyes), inFront = new(dyes), hidesHair = new(new());

    public IEnumerable<Canvas> Frames(Hat hat)
    {
        Action paint = hat switch
        {
            Hat.StrawHat => StrawHat,
            Hat.Helmet => Helmet,
            Hat.Hood => Hood,
            Hat.PointedHat => PointedHat,
            Hat.LeafCrown => LeafCrown,
            Hat.FeatherCap => FeatherCap,
            _ => Circlet,
        };
        paint();
        // The order counts: the frames end up below each other on the sheet in just this order.
        return [behind.Canvas, inFront.Canvas, hidesHair.Canvas];
    }

    void Hide(Shape hair) => hidesHair.Fill(hair, Ink, 0);

    void StrawHat()
    {
        Hide(hidesHair.Canvas.All.Above(Brim));
        inFront.Paint(
            new BustPart(Blob(2, 18, 10, 13.5f, 30, 12, 50, 13.5f, 58, 18, 50, 21.5f, 30, 23, 10, 21.5f), Gold, 3, 0.36f, 0.74f),
            new(Blob(15, 16, 17, 6, 23, 1.5f, 31, 1, 39, 2, 44, 7, 45.5f, 16, 30, 19), Gold, 3, 0.32f, 0.7f));
        // The ribbon is filled flat, without modelling, so its light is set by hand: step 3 on the
        // left, 2 in the middle, 1 on the right, in keeping with light from the upper left.
        var ribbon = Blob(15, 13.5f, 30, 16, 45.5f, 13.5f, 45.7f, 16.5f, 30, 19.3f, 14.8f, 16.5f);
        inFront.Fill(ribbon, Fire, 2);
        inFront.Fill(ribbon.Where((x, _) => x < 24), Fire, 3);
        inFront.Fill(ribbon.Where((x, _) => x > 41), Fire, 1);
    }

    void Helmet()
    {
        // The hair is hidden down to row 22 as far as x = 46; from there the edge drops one row
        // for each pixel, so at x = 50 it lies at 26.
        Hide(hidesHair.Canvas.All.Where((x, y) => y < Brim + 4 + MathF.Max(0, x - 46)));
        inFront.Paint(
            new BustPart(Blob(13, 24, 12.5f, 15, 18, 7, 30, 3.5f, 42, 7, 47.5f, 15, 47, 24, 48, 40, 44, 43, 43, 32, 41.5f, 23, 30,
                21, 18.5f, 23, 17, 32, 16, 43, 12, 40), Steel, 3, 0.28f, 0.64f),
            new(Lock(1.3f, 1.3f, 1.3f, 13, 18, 22, 16.5f, 30, 16, 38, 16.5f, 47, 18), Gold, 2, 0.4f, 0.7f),
            new(Poly(29, 16, 32.5f, 16, 32.5f, 30, 31, 32, 29, 30), Steel, 4, 0.3f, 0.7f),
            new(Lock(1.6f, 3, 0.6f, 30, 6, 35, 2.5f, 44, 3, 51, 9), Fire, 2, 0.35f, 0.7f));
    }

    void Hood()
    {
        // Hair survives only inside the opening.
        Hide(hidesHair.Canvas.All - HoodHole);
        // The lining is larger than the opening by its border, so that no gap shows where it meets
        // the hood in front.
        behind.Fill(HoodHole.Grown(), Slate, 0);
        inFront.Paint(new BustPart(Blob(27, 2, 37, 7, 45, 14, 48.5f, 28, 48, 41, 43, 48.5f, 30, 51.5f, 17, 48.5f, 12, 41, 11.5f,
            28, 15, 14, 21, 7) - HoodHole, Slate, 2, 0.24f, 0.62f));
        // The trim comes after the cloth, which would otherwise cover it.
        inFront.Fill(HoodHole.Border, Fire, 1);
    }

    void PointedHat()
    {
        // The brim is laid over the foot of the cone, and the band over both. The tip's negative
        // rows are valid, since a layer has room above row 0.
        Hide(hidesHair.Canvas.All.Above(Brim));
        inFront.Paint(
            new BustPart(Blob(15, 17, 18, 8, 24, 2, 33, -2, 45, -1.5f, 51, 3, 45, 3, 41, 6, 44, 11, 45.5f, 17, 30, 19), Berry, 2,
                0.3f, 0.66f),
            new(Blob(2, 19, 11, 14.5f, 30, 15.5f, 49, 14.5f, 58, 19, 49, 22, 30, 23.5f, 11, 22), Berry, 2, 0.3f, 0.66f),
            new(Blob(15.5f, 12.5f, 30, 14.5f, 45, 12.5f, 45.5f, 15.5f, 30, 17.5f, 15, 15.5f), Gold, 3, 0.3f, 0.75f));
    }

    void FeatherCap()
    {
        Hide(hidesHair.Canvas.All.Above(Brim));
        // The feather goes first, so that the cap covers its root.
        inFront.Paint(
            new BustPart(Lock(1.5f, 3.2f, 0.5f, 42, 17, 49, 10, 51, 3, 56, 0), Fire, 3, 0.35f, 0.7f),
            new(Blob(13, 18, 14, 9, 22, 3, 33, 2, 43, 6, 47, 13, 47, 19, 30, 20), Leaf, 2, 0.3f, 0.66f),
            new(Blob(8, 21, 12, 16.5f, 30, 16.5f, 45, 14, 57, 15, 55, 17.5f, 46, 20.5f, 30, 22), Leaf, 3, 0.3f, 0.66f));
    }

    void LeafCrown()
    {
        // The shape is flipped before it is painted, so both antlers are lit from the upper left.
        // Like the circlet, this crown hides no hair.
        foreach (bool isRight in new[] { false, true })
        {
            var antler = Lock(1.5f, 1.6f, 0.6f, 20, 16, 14, 9, 14, 0) | Lock(1.1f, 1, 0.5f, 15, 9, 10, 7, 8, 3)
                | Lock(1.1f, 1, 0.5f, 14, 5, 18, 2, 19, -2);
            inFront.Paint(new BustPart(isRight ? antler.Flipped() : antler, Cream, 3, 0.35f, 0.6f));
        }
        // From the outside inwards, so that the leaf in the middle lies over its neighbours.
        float[] places = [14, 46, 18.5f, 41.5f, 23.5f, 36.5f, 30];
        foreach (float x in places)
        {
            // Leaves fan out from the middle: at x = 14 the lean is -4.48 and the foot 19.54, at x
            // = 30 they are 0 and 20.5.
            float lean = (x - 30) * 0.28f, foot = 20.5f - MathF.Abs(x - 30) * 0.06f;
            inFront.Paint(new BustPart(Lock(1.2f, 2.7f, 0.5f, x, foot, x + lean * 0.6f, foot - 4.5f, x + lean, foot - 9), Leaf, 3,
                0.34f, 0.64f));
        }
        // A loop of its own, so that no leaf covers a berry.
        foreach (float x in places)
            inFront.Paint(new BustPart(Disc(x, 20.4f - MathF.Abs(x - 30) * 0.07f, 1.5f), Fire, 3, 0.4f, 0.8f));
    }

    void Circlet()
    {
        inFront.Paint(new BustPart(Lock(1.2f, 1.2f, 1.2f, 14, 18.5f, 22, 20.5f, 31, 21, 39, 20.5f, 46, 18.5f), Gold, 3, 0.4f,
            0.7f),
            new(Poly(31, 14.5f, 34.5f, 19.5f, 31, 24.5f, 27.5f, 19.5f), Gold, 3, 0.4f, 0.6f));
        // The glint goes straight to the canvas, past the ramps and the dyes, and so stays white.
        inFront.Canvas.Fill(Rect(30, 18, 1, 2), White);
    }
}

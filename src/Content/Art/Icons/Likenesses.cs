/*
 * Builds head icons on canvases whose origin is set so that the model's head lands near the
 * middle. A face is painted on one canvas, with cropped hair over it. A hair icon takes three
 * canvases of equal size and origin: back hair, head and front hair, of which the hair is dyed
 * before they are laid together.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The icons of faces and hair: the figure's own head from near, with features drawn for that size.</summary>
static class Likenesses
{
    const float FaceZoom = 1.75f, HairZoom = 1.35f;

    /// <summary>
    /// Shared by both kinds of icon; the canvas origin, the skull and the hair all go by this body,
    /// so they line up.
    /// </summary>
    static readonly Body Model = new(default, Build.Male);

    public static Canvas Of(Face face, float zoom)
    {
        var c = Around(FaceZoom * zoom, lift: 0.6f);
        Head(c, face);
        Hair.Front(c, Model, HairStyle.Crop, underHat: false);
        return c;
    }

    /// <summary>Only the hair takes the dyes: the sheets are painted apart from the head between them.</summary>
    public static Canvas OfHair(Piece hair, float zoom)
    {
        Canvas Painted(Action<Canvas> paint)
        {
            var layer = Around(HairZoom * zoom, lift: 2);
            paint(layer);
            return layer;
        }

        Canvas Strands(Layer layer) =>
            hair.Dyes.Apply(Painted(c => hair.Sheets.First(sheet => sheet.Layer == layer).Paint(c, Model)));

        return Strands(Layer.HairBack).Draw(Painted(c => Head(c, Face.Calm))).Draw(Strands(Layer.Hair));
    }

    /// <summary>
    /// Puts the head bone in the middle and then lower by lift, which is in the figure's units: at
    /// a caller's zoom of 1, hair sits 1.35 * 2 = 2.7 pixels down before rounding.
    /// </summary>
    static Canvas Around(float zoom, float lift)
    {
        var middle = Model.Bones.Head * zoom;
        const int Half = Drawings.Size / 2;
        return new(Drawings.Size, Drawings.Size, Half - (int)middle.X, Half - (int)(middle.Y - lift * zoom)) { Zoom = zoom };
    }

    static void Head(Canvas c, Face face)
    {
        // Features are given for one side, relative to the head. They are mirrored before the
        // move, because Pair works about x 0.
        void Feature(Shape shape, uint colour) => c.Fill(shape.Pair.Moved(Model.Bones.Head), colour);

        c.Part(Oval(6.8f, 1.2f, 1.5f, 2).Pair.Moved(Model.Bones.Head), Skin, 2);
        c.Part(Model.Skull(), Skin, 3, 0.14f, 0.84f);
        Feature(Rect(1.8f, 0, 3, 2.3f), White);
        // Covers the inner 1.8 of the eye's 3 units, so the white shows on the outside.
        Feature(Rect(1.8f, 0, 1.8f, 2.3f), face switch { Face.Merry => Leaf[2], Face.Calm => Water[1], _ => Earth[1] });
        Feature(Rect(1.8f, -0.6f, 3.2f, 0.8f), Line);
        switch (face)
        {
            case Face.Merry:
                Feature(Oval(0, 4, 2.6f, 2.2f).Below(4), Fire[1]);
                Feature(Rect(0, 4, 2, 0.7f), White);
                Feature(Oval(4.6f, 3.4f, 1.1f, 0.7f), Fire[3]);
                break;
            case Face.Stern:
                Feature(Stroke(0.55f, 1.4f, -0.4f, 5, -1.9f), Line);
                Feature(Stroke(0.35f, 0, 4.6f, 1.2f, 4.6f, 2, 5.3f), Skin[0]);
                break;
            case Face.Freckled:
                // The dots stand at x 2.4, 3.5 and 4.6 with the middle one 0.7 lower; mirrored,
                // they make six.
                Feature(Many(3, i => Rect(2.4f + i * 1.1f, 2.9f + i % 2 * 0.7f, 0.6f, 0.6f)), Skin[1]);
                Feature(Stroke(0.35f, 0, 5.3f, 1, 5.3f, 1.7f, 4.6f), Fire[2]);
                break;
            // Calm ends up here, as does any face without a case above.
            default:
                Feature(Rect(0, 4.6f, 1.4f, 0.75f), Skin[1]);
                break;
        }
    }
}

using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>A dressed person: puts the layers of its pieces on top of each other, in the order the client uses.</summary>
sealed record Figure(Build Build, IReadOnlyList<Piece> Pieces)
{
    public const int Cell = 64, PivotX = 32, PivotY = 54;

    /// <summary>Reads the build and the pieces that a line names after its first word.</summary>
    public static Figure Read(SourceLine line) => new(line.Choose<Build>(1), Piece.ReadAll(line, 2));

    /// <summary>A figure that code describes in the words of the sources: "male calm crop tunic".</summary>
    public static Figure Parse(string words) => Read(new(nameof(Figure), 0, [nameof(Figure), .. words.Split(' ')]));

    /// <summary>One layer alone, as it shows on the screen.</summary>
    public static Canvas PaintLayer(PieceSheet sheet, Dyes dyes, Build build, Pose pose)
    {
        // The dead lie on their back whichever way they faced; lit from the right, they are lit from above once toppled.
        var canvas = new Canvas(Cell, Cell, PivotX, PivotY) { LightSide = pose.Dead ? 1 : pose.LightSide };
        sheet.Paint(canvas, new Body(pose.Dead ? pose with { Facing = Facing.Down } : pose, build));
        canvas = dyes.Apply(canvas);
        return pose.Dead ? canvas.Toppled(22, -6) : pose.Facing == Facing.Left ? canvas.Mirrored() : canvas;
    }

    public Canvas Paint(Pose pose)
    {
        bool hatted = Pieces.Any(piece => piece.Layer == Layer.Hat);
        var layers =
            from piece in Pieces
            from sheet in piece.Sheets
            where (sheet.UnderHat ?? hatted) == hatted && !(pose.Dead && sheet.Layer >= Layer.Shield)
            orderby Order(sheet.Layer, pose)
            select PaintLayer(sheet, piece.Dyes, Build, pose);
        return layers.Aggregate(new Canvas(Cell, Cell, PivotX, PivotY), (figure, layer) => figure.Draw(layer));
    }

    /// <summary>Head and shoulders from the front, 32 pixels square.</summary>
    public Canvas Bust() => Paint(default).Cropped(new Rectangle(-16, -48, 32, 32));

    static int Order(Layer layer, Pose pose) => layer switch
    {
        Layer.Weapon when pose.Back => -2,
        Layer.Shield when !pose.Front => -1,
        _ => (int)layer,
    };
}

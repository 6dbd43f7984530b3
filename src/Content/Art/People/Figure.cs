namespace Orvane.Content.Art;

/// <summary>A dressed person: puts the layers of its pieces on top of each other, in the order the client uses.</summary>
sealed record Figure(Build Build, IReadOnlyList<Piece> Pieces)
{
    public const int Cell = 64, PivotX = 32, PivotY = 54;

    /// <summary>Of the drawings of gestures: they leap, and reach less far aside than weapons do.</summary>
    const int GestureWidth = 46, GestureHeight = 64, GestureGround = 60;

    /// <summary>Reads the build and the pieces that a line names after its first word.</summary>
    public static Figure Read(SourceLine line) => new(line.Choose<Build>(1), Piece.ReadAll(line, 2));

    /// <summary>A figure that code describes in the words of the sources: "male calm crop tunic".</summary>
    public static Figure Parse(string words) => Read(new(nameof(Figure), 0, [nameof(Figure), .. words.Split(' ')]));

    /// <summary>One layer alone, as it shows on the screen.</summary>
    public static Canvas PaintLayer(PieceSheet sheet, Dyes dyes, Build build, Pose pose)
    {
        if (pose.Key is { } key)
            pose = pose with { Facing = key.Turn };

        var canvas = Blank(pose);
        // The dead lie on their back whichever way they faced.
        var body = new Body(pose.Dead ? pose with { Facing = Facing.Down } : pose, build);
        bool isOnHead = sheet.Layer is Layer.Face or Layer.Hair or Layer.HairBack or Layer.Hat;
        sheet.Paint(canvas, isOnHead ? new Body(body.Pose.OfHead, build) : body);
        if (isOnHead && sheet.Layer != Layer.HairBack && pose.Key is { ArmsFirst: true })
            Array.ForEach(body.NearArms, hand => canvas.Fill(body.Arm(hand, 1, 0.9f) | body.Fist(hand), Palette.Clear));
        canvas = dyes.Apply(canvas);
        return pose.Dead ? canvas.Toppled(22, -6) : pose.Facing == Facing.Left ? canvas.Mirrored() : canvas;
    }

    public Canvas Paint(Pose pose)
    {
        bool hatted = Pieces.Any(piece => piece is { Layer: Layer.Hat, LeavesHair: false });
        var layers =
            from piece in Pieces
            from sheet in piece.Sheets
            where (sheet.UnderHat ?? hatted) == hatted && !((pose.Dead || pose.Key != null) && sheet.Layer >= Layer.Shield)
            orderby Order(sheet.Layer, pose)
            select PaintLayer(sheet, piece.Dyes, Build, pose);
        return layers.Aggregate(Blank(pose), (figure, layer) => figure.Draw(layer));
    }

    static Canvas Blank(Pose pose)
    {
        // Lit from the right, the dead are lit from above once toppled.
        int light = pose.Dead ? 1 : pose.LightSide;
        return pose.Key == null
            ? new(Cell, Cell, PivotX, PivotY) { LightSide = light }
            : new(GestureWidth, GestureHeight, GestureWidth / 2, GestureGround) { LightSide = light };
    }

    static int Order(Layer layer, Pose pose) => layer switch
    {
        Layer.Weapon when pose.Back => -2,
        Layer.Shield when !pose.Front => -1,
        _ => (int)layer,
    };
}

namespace Orvane;

/// <summary>A green ground with a camera over it, on which real units stand in rows without a map or a server.</summary>
sealed class UnitLineup
{
    public static readonly Vector2[] Facings = [-Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX, Vector2.UnitY];

    static readonly Color Grass = new(0.42f, 0.62f, 0.33f);

    readonly UnitObjectPooling pool = new SceneObject("Units").Add<UnitObjectPooling>();
    readonly Vector2 step, firstPlace;
    long lastID;

    /// <param name="zoom">Pixels for a unit of the world in a window 720 high.</param>
    public UnitLineup(int columns, int rows, Vector2 cell, int zoom = 2)
    {
        const float HalfWindow = 360, FeetBelowMiddle = 20;
        new SceneObject("Camera").Add(new Camera { OrthographicSize = HalfWindow / zoom, Background = Grass });
        step = cell with { Y = -cell.Y };
        firstPlace = -step * new Vector2(columns - 1, rows - 1) / 2 - new Vector2(0, FeetBelowMiddle);
    }

    public static TUnit RecordOf(Outfit outfit) =>
        new() { type = UnitType.PLAYER, skin_id = outfit.Body, clothes = outfit.Clothes() };

    public MovableUnit Add(TUnit record, int column, int row, Vector2 facing)
    {
        var place = Vector2.Round(firstPlace + step * new Vector2(column, row));
        record.id = ++lastID;
        record.moveEnabled = true;
        record.posX = place.X;
        record.posY = place.Y;
        record.dirX = (int)facing.X;
        record.dirY = (int)facing.Y;
        var unit = pool.GetUnitObject();
        unit.HandleTUnit(record, fixPosition: true);
        return unit;
    }
}
